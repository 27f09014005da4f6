using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// Pipkin runs out of his house into the garden and greets Dabbet; a new child is shown how he is carried.
public sealed partial class BackGroundMoving
{
    private const float RunSeconds = 1.5f, PassSeconds = 2.2f, Margin = 110;

    // How large he is on the rug, from where he runs to the door, in the doorway, and behind it.
    private const float Near = 1.25f, Far = 0.68f, Outdoors = 0.5f, DoorSeconds = 1.05f;
    private static readonly Vector2 Rug = new(298, -80);

    [Part("_Room")] private Node _Room = null!;
    [Part] private Node Doorway = null!;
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
        // He runs out of his room, and then into the land, which goes by under him: 0 is its beginning, and he ends at his place in it.
        var place = Pipkin.Place;
        Outside.Alpha = 0;
        CallLater(PaintAhead, 0.1f);
        EnableDisbaleScrollHandle(false, _Room);
        Dabbet.Do("Wait for Pipkin");
        Pipkin.Do("Run in", Pipkin.GetReady);
        RunToDoor();
        yield return Until(() => told == "Enter");

        Outside.Alpha = 1;
        BgmusicChange.instance?.startGamePlayMusic();
        HangInHand(place with { X = -Margin });
        _Room.Active = false;
        Pipkin.Node.MoveXTo(place.X - ComesBy, RunSeconds).Ease(Ease.OutQuad);
        yield return Until(() => told == "Garden");

        yield return GlideTo(ComesBy, PassSeconds);
        Pipkin.StandAt(place);
        EnableDisbaleScrollHandle(true, _Room);
        yield return Until(() => Pipkin.IsReady);
        // She has answered him, and they hop together.
        Dabbet.GetReady();
        while (IsHandShown = carrying.IsDue)
        {
            carrying.Carry(likeness, HandHelpEnd, on: Air);
            // It rests while he sleeps.
            yield return Until(() => !IsHandShown || Pipkin.IsAsleep);
            carrying.Hide();
            yield return Until(() => !Pipkin.IsAsleep);
        }
    }

    // While he is still in his room.
    private void PaintAhead() => Graphic.Prepare(Outside);

    private void RunToDoor()
    {
        Pipkin.Node.SetParent(Doorway);
        (Pipkin.Node.Position, Pipkin.Puppet.Mirrored) = (Rug, true);
        Tween.Value(0, 1, DoorSeconds, way =>
        {
            Pipkin.Node.Position = Rug * (1 - way);
            Pipkin.Node.Scale = new Vector2(float.Lerp(Near, Far, way));
        }).On(Pipkin.Node).After(0.2f).Ease(Ease.Linear).WhenDone(() => Pipkin.Node.ScaleTo(Outdoors, 0.2f));
    }

    private void HangInHand(Vector2 place)
    {
        Pipkin.Node.SetParent(Hand);
        (Pipkin.Node.Position, Pipkin.Node.Scale, Pipkin.Puppet.Mirrored) = (place, Vector2.One, false);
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
