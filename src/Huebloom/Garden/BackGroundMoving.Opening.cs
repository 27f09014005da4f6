using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// Pipkin runs out of his house into the garden and greets Dabbet; a new child is shown how he is carried.
public sealed partial class BackGroundMoving
{
    private const float RunSeconds = 1.5f, PassSeconds = 2.2f, Margin = 110;

    [Part("_Room")] private Node _Room = null!;
    [Part] private Node Outside = null!;
    [Part] private Image Whitetransition = null!;
    [Part("Pipkin/Likeness")] private Image likeness = null!;
    [Part] private Node HandHelpEnd = null!;
    private readonly FirstTime carrying = new("IsIntroHandhelp", ofComputer: true);
    private string told = "";

    /// <summary>The hand shows how Pipkin is carried; until a child does it he doesn't walk away.</summary>
    public bool IsHandShown { get; private set; }

    protected override void OnStart()
    {
        Whitetransition.FadeTo(0, 1.5f).After(0.2f).WhenDone(() => Whitetransition.Node.Active = false);
        Pipkin.Puppet.Player.Reached += (_, cue) => told = cue;
        Run(Open());
    }

    private IEnumerator<Wait> Open()
    {
        // He runs through the room, and then into the land, which goes by under him: 0 is its beginning, and he ends at his place in it.
        var place = Pipkin.Place;
        Outside.Alpha = 0;
        CallLater(PaintAhead, 0.1f);
        EnableDisbaleScrollHandle(false, _Room);
        Dabbet.Do("Wait for Pipkin");
        Pipkin.Do("Run in", Pipkin.GetReady);
        HangInHand(place with { X = Hand.Size.X / 3 });
        Pipkin.Node.MoveXTo(Hand.Size.X + Margin, RunSeconds).After(0.2f).Ease(Ease.Linear);
        yield return Until(() => told == "Enter");

        _Room.Active = false;
        Outside.Alpha = 1;
        BgmusicChange.instance?.startGamePlayMusic();
        HangInHand(place with { X = -Margin });
        Pipkin.Node.MoveXTo(place.X - ComesBy, RunSeconds).Ease(Ease.OutQuad);
        yield return Until(() => told == "Garden");

        yield return GlideTo(ComesBy, PassSeconds);
        Pipkin.StandAt(place);
        EnableDisbaleScrollHandle(true, _Room);
        yield return Until(() => Pipkin.IsReady);
        // She has answered him, and they hop together.
        Dabbet.GetReady();
        if (IsHandShown = carrying.IsDue) carrying.Carry(likeness, HandHelpEnd, on: Air);
    }

    // While he is still in his room.
    private void PaintAhead() => Graphic.Prepare(Outside);

    private void HangInHand(Vector2 place)
    {
        Pipkin.Node.SetParent(Hand);
        Pipkin.Node.Position = place;
    }

    /// <summary>How far the land has gone by when Pipkin has arrived.</summary>
    public float ComesBy { get; set; } = 250;

    /// <summary>A child has picked up a friend.</summary>
    internal void EndHandHelp()
    {
        carrying.Done();
        IsHandShown = false;
    }
}
