using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// What a friend does while nobody plays with it: it stands about, goes for a walk every now and then, and falls asleep when the child has gone.
public sealed partial class GardenFriend : IEachFrame
{
    private const string Idle = "Idle", Asleep = "Sleep", FallsAsleep = "Fall asleep", WakesUp = "Wake up";
    private const float IdleTime = 15, ShortTime = 2, SleepyAfter = 120, Walks = 65, Skips = 105, TurnsAt = 500, TurnsBeforeEnd = 200, Width = 110, Close = 85, HopSeconds = 0.3f;

    private double? idleSince;
    private float speed;
    private float? goal;
    private bool skips;

    /// <summary>It has come into the garden, and can be picked up.</summary>
    public bool IsReady { get; private set; }

    public bool IsIdle => Puppet.Routines.Current == Idle;

    public bool IsAsleep => Puppet.Routines.Current is Asleep or FallsAsleep;

    public bool IsWalking => speed != 0;

    internal void GetReady() => IsReady = true;

    public void EachFrame()
    {
        if (body.Enabled) Fly();
        else if (IsWalking) Walk();
        else if (idleSince is { } since && IsReady)
        {
            if (World.Input.SecondsUntouched >= SleepyAfter) Do(FallsAsleep);
            else if (!garden.IsHandShown) GetGoing(World.Clock.Now - since);
        }
        if (World.Input.SecondsUntouched == 0 && IsAsleep) Do(WakesUp);
        // It is there again when he has hopped down.
        shadow.Alpha = IsOnGrass ? shadow.Alpha + (float)World.Clock.Delta / HopSeconds : 0;
    }

    private bool IsOnGrass => !IsHeld && !IsInTheAir && (Node.Parent?.Get<Seat>() == null || Toy is { IsOnGrass: true });

    private void GetGoing(double waited)
    {
        bool toTheRight = Node.X < garden.Content.Size.X / 2;
        if (IsInTheWay(Place)) StepOutOf(Other.Toy!.Stage);
        else if (waited >= ShortTime && Hides() is { } x) GoForAWalk(toTheRight: Place.X >= x);
        // He would have to turn round at once before the one who plays.
        else if (waited >= IdleTime && !IsInTheWay(Place + new Vector2(toTheRight ? Skips : -Skips, 0))) GoForAWalk(toTheRight);
    }

    // Where there is something that nobody sees because of him: the other one, or what the child draws.
    private float? Hides()
    {
        if (!Other.IsHeld && !Other.IsWalking && Vector2.Distance(Place, Other.Place) < Close) return Other.Place.X;
        return garden.IsBeforeBoard(Place) ? (garden.BoardFrom + garden.BoardTo) / 2 : null;
    }

    internal GardenFriend Other => garden.Pipkin == this ? garden.Dabbet : garden.Pipkin;

    // The nearer way, unless that ends before the drawing board or where the land does.
    private void StepOutOf((float From, float To) stretch)
    {
        float left = stretch.From - Half, right = stretch.To + Half;
        bool toTheRight = !CanStandAt(left) || CanStandAt(right) && right - Place.X < Place.X - left;
        skips = true;
        GoForAWalk(toTheRight);
        float end = toTheRight ? right : left;
        while (IsFaceHidden(end)) end += toTheRight ? Half : -Half;
        goal = end;
    }

    // By what stands on the second strip, such as the balloons. Over the slide he is seen.
    private bool IsFaceHidden(float x) => Place.Y > garden.Bands[1].Height + 1 && garden.Bands[1].Hides(new Vector2(x, Place.Y + Height * 0.7f));

    private bool CanStandAt(float x) =>
        x > TurnsAt && x < garden.Content.Size.X - TurnsBeforeEnd && (x < garden.BoardFrom - Width || x > garden.BoardTo + Width);

    private void GoForAWalk(bool toTheRight)
    {
        Do((skips ? "Skip " : "Walk ") + (toTheRight ? "right" : "left"));
        skips = !skips;
    }

    private void Walk()
    {
        Node.X += speed * (float)World.Clock.Delta;
        var next = Place + new Vector2(speed, 0);
        // At an end of the land it turns round, and before it would go behind the drawing board.
        bool isAtAnEnd = speed < 0 ? Node.X < TurnsAt : Node.X > garden.Content.Size.X - TurnsBeforeEnd;
        // The other one began to play behind him just now.
        if (goal == null && IsInTheWay(Place)) StepOutOf(Other.Toy!.Stage);
        else if (goal is { } end ? (end - Node.X) * speed <= 0 : IsInTheWay(next)) Puppet.Routines.GoOn();
        else if (isAtAnEnd || garden.IsHidden(next)) GoForAWalk(toTheRight: speed < 0);
    }

    // In front of the toy on which the other one plays.
    private bool IsInTheWay(Vector2 place) => Other.Toy is { } toy && toy.IsHiddenFrom(place);

    private void OnBegan(string routine)
    {
        (speed, goal) = (0, null);
        if (routine != Idle) idleSince = null;
        else idleSince ??= World.Clock.Now;
    }

    private void OnReached(string cue)
    {
        if (cue == "Stand") speed = 0;
        else if (cue == "Go" && Puppet.Routines.Current is { } walk)
            speed = (walk.StartsWith("Skip", StringComparison.Ordinal) ? Skips : Walks) * (walk.EndsWith("right", StringComparison.Ordinal) ? 1 : -1);
    }
}
