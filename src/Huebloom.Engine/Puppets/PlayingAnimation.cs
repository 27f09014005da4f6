namespace Huebloom.Engine;

/// <summary>An animation that a puppet plays or will play, as its callbacks are told.</summary>
public sealed class PlayingAnimation
{
    private readonly double speed;
    private IReadOnlyList<PuppetEvent> events;
    private int nextEvent;

    internal PlayingAnimation(PuppetAnimation animation, Move move, bool loop, double? clip)
    {
        (Animation, Move, Loop) = (animation, move, loop);
        events = animation.Events;
        double own = move.Length;
        Length = Math.Max(clip ?? animation.Length ?? own, Clock.FrameTime);
        // Along a clip a move that can go round does so whole times; others are stretched.
        double rounds = clip != null && move.Loops ? Math.Max(1, Math.Round(Length / own)) : 1;
        speed = rounds * own / Length;
    }

    /// <summary>The name as the game asked for it.</summary>
    public string Name => Animation.Name;

    public bool Loop { get; }

    /// <summary>Seconds of one pass.</summary>
    public double Length { get; }

    /// <summary>Played to its end and holding the last pose.</summary>
    public bool Ended { get; internal set; }

    /// <summary>Seconds since this pass began.</summary>
    public double Time { get; internal set; }

    internal PuppetAnimation Animation { get; }
    internal Move Move { get; }

    /// <summary>For one that waits: seconds after the beginning of the one before it, or 0 for its end.</summary>
    internal double Delay { get; set; }

    /// <summary>The puppet's own time when this one began.</summary>
    internal double Began { get; set; }

    internal bool IsOver => Time >= Length - Clock.Patience;

    internal float MoveTime => IsOver ? Move.Length : (float)(Time * speed % Move.Length);

    /// <summary>More moments to tell of, at seconds of this animation.</summary>
    internal void Add(IReadOnlyList<PuppetEvent> cues)
    {
        if (cues.Count > 0) events = [.. events.Concat(cues.Select(cue => cue with { At = cue.At * speed })).OrderBy(moment => moment.At)];
    }

    internal void BeginPass(double late)
    {
        Time = Math.Max(0, late);
        nextEvent = 0;
    }

    /// <summary>The next event that time has come to, once.</summary>
    internal string? TakeEvent()
    {
        return nextEvent < events.Count && events[nextEvent].At / speed <= Time + Clock.Patience ? events[nextEvent++].Name : null;
    }
}
