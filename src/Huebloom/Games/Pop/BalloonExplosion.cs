using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A balloon that can be touched. The game says what comes of it: it wobbles, flies into the ring or bursts.</summary>
public sealed class BalloonExplosion : Component, IPress, IEachFrame
{
    /// <summary>A palm that rests on the lower edge of the screen touches nothing.</summary>
    private const float LowestTap = 35;

    /// <summary>From its middle to its rim, and to the end of its string.</summary>
    private const float Radius = 75, Length = 150;

    private const string Swaying = "sway";

    [Part("Image")] private Image picture = null!;
    private Tween? rise;
    private bool isBlasted;

    public BalloonLook Look
    {
        get;
        set
        {
            field = value;
            picture.Picture = value.Picture;
        }
    } = new("");

    /// <summary>It waits to be touched, which counts once.</summary>
    public bool IsDown { get; set; } = true;

    public bool IsSeen => MathF.Abs(Node.ScreenPosition.Y) < World.Root.Size.Y / 2 + Radius;

    /// <summary>It hangs in the air and only sways.</summary>
    public bool IsStill { set => rise?.Paused = value; }

    public static BalloonExplosion Create(Node parent) => Template.Create("Prefabs/GameplayPrefab/PopMode/Balloon", parent)!.Get<BalloonExplosion>()!;

    private BalloonAndShapePopMode? Game => Node.GetAbove<BalloonAndShapePopMode>();

    public void Rise(float to, float seconds)
    {
        rise = Node.LocalMoveYTo(to, seconds);
        Node.Turn = 4;
        Sway();
    }

    public void Sway()
    {
        Node.TurnTo(-4, 0.8f + 0.5f * World.Random.NextSingle()).Ease(Ease.InOutSine).Yoyo().Named(Swaying);
    }

    // Out of sight for good.
    public void EachFrame()
    {
        if (rise == null || Node.ScreenPosition.Y < World.Root.Size.Y / 2 + Length) return;
        if (IsDown) Game?.OnMissed(this);
        Node.Destroy();
    }

    void IPress.Press(Touch touch)
    {
        if (IsDown && InputController.canInput && touch.Position.Y > LowestTap - World.Root.Size.Y / 2) Game?.OnTouched(this);
    }

    /// <summary>Not this one: it shakes itself and rises on.</summary>
    public void Wobble()
    {
        IsDown = false;
        World.Tweens.Stop(Node, Swaying);
        Node.PunchTurn(26, 0.6f, swings: 8).WhenDone(Sway);
    }

    /// <summary>It stops, gives way under the finger and, a moment later, tells the game that it is done.</summary>
    public void Click()
    {
        IsDown = false;
        World.Tweens.Stop(Node);
        (rise, Node.Order) = (null, 7);
        Show("balloon_select_effect");
        Show("balloon blast confitte");
        Node.Play("Click");
    }

    private void AnimStarted()
    {
        if (!isBlasted) Game?.blastBalloon(this);
    }

    /// <summary>Bursts where it is.</summary>
    public void DistroyMe()
    {
        if (isBlasted) return;
        (isBlasted, IsDown, rise) = (true, false, null);
        World.Tweens.Stop(Node);
        if (IsSeen) Game?.playBastSound();
        picture.Node.Active = false;
        Show($"balloon_blast_{Look.Colour}");
        Show($"balloon_clr_splash_{Look.Colour}");
        Node.Destroy(1);
    }

    private void Show(string effect) => ParticleSpawner.Spawn(effect, Node);
}
