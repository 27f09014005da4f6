/*
 * Runs the friends' room on top of CharacterManager, with Wenlo sometimes missing. Enter tosses a
 * coin for his place, and his X alone then decides the introduction and whether he slides in
 * afterwards. When time is to be passed, Pipkin dances if he can take the hold, and lets go of it
 * at the end.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Dabbet, Fennett and Wenlo, who is late now and then. Left alone, they all dance.</summary>
public sealed class FreindsRoomAnimations : CharacterManager
{
    private const float SecondsToSlide = 0.3f;

    [Part] private Skeleton Wenlo = null!;
    private float WenlomovingPosition;

    /// <summary>How far from the middle of the room Wenlo waits until he is missed.</summary>
    public float WenloWaitsAt { get; set; } = 1200;

    /// <summary>
    /// Exact equality works because Enter assigns this very value; once the slide has moved him it
    /// is false.
    /// </summary>
    private bool WenloIsOutSideScreen => Wenlo.Node.X == WenloWaitsAt;

    protected override string Role => "friends";

    protected override string Introduction => WenloIsOutSideScreen ? "Friends story introduction without Wenlo"
        : World.Random.Next(2) == 0 ? "Friends naming introduction" : "Friends story introduction";

    protected override void OnStart()
    {
        base.OnStart();
        WenlomovingPosition = Wenlo.Node.X;
        Wenlo.Player.Reached += OnReached;
    }

    public override void Enter(float seconds)
    {
        // A slide still running would carry him off the place set next.
        World.Tweens.Stop(Wenlo.Node);
        Wenlo.Node.X = World.Random.Next(2) == 0 ? WenlomovingPosition : WenloWaitsAt;
        base.Enter(seconds);
    }

    protected override void AfterIntroduction()
    {
        if (WenloIsOutSideScreen) SlideIn();
        WaitFor(1);
    }

    protected override void PassTime()
    {
        if (!Pipkin.Hold(RoomHolder.Dance)) WaitFor(0);
        else Pipkin.Body.Do("HipMove | Penguin | Jump", EndDance);
    }

    private void EndDance()
    {
        Pipkin.LetGo(RoomHolder.Dance);
        WaitFor(10);
    }

    private void OnReached(PlayingAnimation playing, string cue)
    {
        if (cue == "Slide in") SlideIn();
    }

    private void SlideIn() => Wenlo.Node.MoveXTo(WenlomovingPosition, SecondsToSlide).Ease(Ease.Linear);
}
