using Huebloom.Engine;

namespace Huebloom;

/// <summary>The balloon stand: the friend pricks the first balloon with a pin and waits while the child taps the others, then he jumps for joy.</summary>
public sealed class BallonActivity : GardenToy
{
    [Part(".")] private SpawnPartilcleControl balloons = null!;

    public override bool IsactivityFree => base.IsactivityFree && balloons.IsWhole;

    protected override void OnStart() => balloons.AllGone += () => Friend?.Puppet.Routines.GoOn(atOnce: true);

    // A finger reaches them also where his paw is before them.
    protected override void Receive(GardenFriend friend)
    {
        base.Receive(friend);
        Node.Child("Balloons")!.BringToFront();
    }

    protected override void Reached(string cue)
    {
        if (cue == "Pin") balloons.FirstBallonpopupAnimation();
        else base.Reached(cue);
    }

    protected override void Left(GardenFriend friend) => balloons.PopBallonsInBetween();
}
