using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The car and the scooter: the friend rides on a twin of the toy that stays on the screen while the whole garden goes by under it, along the
/// front edge of the lawn, where nothing is in the way. Then he hops off, the twin vanishes in a puff, and the toy stands in its place again.
/// </summary>
public sealed class GardenRide : GardenToy
{
    private const float Centres = 0.5f, SetsOff = 0.3f, Steers = 1, TwinGoes = 0.3f, StandsAgain = 0.7f, ComesBack = 0.3f, RoomAtEnd = 310;

    [Part] public Clip? Car_Change;
    private Node? twin;
    private Vector2 arrives;
    private double lockedUntil;

    /// <summary>Where in the land it comes to stand; else as near to the far end as it gets.</summary>
    public float RidesTo { get; set; } = float.MaxValue;

    public float RideSeconds { get; set; } = 8;

    /// <summary>So long no finger is heard, unless he has hopped off before.</summary>
    public float LocksFor { get; set; } = 15;

    public override bool IsactivityFree => base.IsactivityFree && twin == null;

    protected override bool ComesIntoSight => false;

    protected override Vector2 Place => arrives;

    protected override Seat? Seat => twin?.Get<Seat>();

    protected override Vector2 Ground => garden.InLand(twin!.ScreenPosition);

    protected override void Receive(GardenFriend friend)
    {
        InputController.Instance.DisableInputForDelay(LocksFor);
        lockedUntil = World.Clock.Real + LocksFor;
        twin = Node.Copy(garden.Hand);
        twin.Remove(twin.Get<GardenRide>()!);
        Follow();
        (Node.Alpha, arrives) = (0, Node.Position);
        base.Receive(friend);
        RunAnew(Ride(), nameof(Ride));
    }

    private void Follow() => (twin!.ScreenPosition, twin.Scale) = (Node.ScreenPosition, Node.Scale);

    private IEnumerator<Wait> Ride()
    {
        garden.EnableDisbaleScrollHandle(false, this);
        var twin = this.twin!;
        yield return garden.Centre(Node, Centres).EachStep(Follow);
        // At the edge of the window nobody would see him hop off: there is the arrow that leads to the other one.
        float side = garden.Hand.Size.X / 2, place = Math.Min(twin.ScreenPosition.X, side - RoomAtEnd);
        twin.ScreenMoveXTo(place, RideSeconds / 2);
        var edge = garden.Bands[^1];
        twin.MoveYTo(edge.Height, Steers).Ease(Ease.InOutQuad);
        twin.ScaleTo(Node.Scale * (GardenBand.SizeAt(edge.Height) / GardenBand.SizeAt(Node.Y)), Steers).Ease(Ease.InOutQuad);
        yield return SetsOff;
        float end = garden.Clamped(RidesTo - side - place);
        arrives = new Vector2(end + side + place, edge.Height);
        yield return garden.GlideTo(end, RideSeconds).Ease(Ease.InOutQuad);
        // It stands on the grass now, and whoever hops off comes in front of it.
        edge.Take(twin, Ground);
    }

    protected override void Reached(string cue)
    {
        base.Reached(cue);
        if (cue == "Off") CallLater(EndLock, LandsIn);
    }

    // Another lock may have come since.
    private void EndLock()
    {
        if (World.Clock.Real < lockedUntil) InputController.Instance.EnableInput();
    }

    protected override void Left(GardenFriend friend)
    {
        StopTask(nameof(Ride));
        garden.EnableDisbaleScrollHandle(true, this);
        Run(Vanish());
    }

    private IEnumerator<Wait> Vanish()
    {
        ParticleSpawner.Spawn($"TransitionParticle_{Node.Name}", garden.Air).ScreenPosition = twin!.Centre;
        AudioManager.Play(Car_Change);
        yield return TwinGoes;
        twin.Destroy();
        yield return StandsAgain;
        (Node.Alpha, Node.Scale) = (1, Vector2.Zero);
        yield return Node.ScaleTo(1, ComesBack).Ease(Ease.OutBack);
        twin = null;
    }
}
