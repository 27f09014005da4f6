namespace Huebloom.Engine;

/// <summary>
/// Plays a character's animations by name, one after another, and tells the game when they begin, come to something and end.
/// </summary>
/// <param name="frame">The number of the present frame: what is set in a frame moves from the next one on.</param>
public sealed class PuppetPlayer(PuppetCast cast, PuppetFigure figure, Func<long> frame)
{
    private readonly List<PlayingAnimation> waiting = [];
    private double now;
    private long setIn = -1;

    /// <summary>Raised inside the call that sets an animation, or when a waiting one has its turn.</summary>
    public event Action<PlayingAnimation>? Started;

    /// <summary>The end of a pass, also of a loop. The normal place to set the next animation.</summary>
    public event Action<PlayingAnimation>? Completed;

    /// <summary>Another animation was set over this one. Clearing first avoids it.</summary>
    public event Action<PlayingAnimation>? Interrupted;

    /// <summary>A named moment of an animation, such as a landing or a word.</summary>
    public event Action<PlayingAnimation, string>? Reached;

    /// <summary>Which names the character knows; see <see cref="AnimationTable"/>. Without one it knows the moves by their own names.</summary>
    public string Role { get; set; } = "";

    /// <summary>The body that moves. Another one goes on where this one was.</summary>
    public PuppetFigure Figure
    {
        get => figure;
        set
        {
            figure = value;
            if (Current is { } playing) figure.Begin(playing.Move);
        }
    }

    /// <summary>What is played, or was played last and holds its last pose; none when cleared.</summary>
    public PlayingAnimation? Current { get; private set; }

    /// <summary>2 plays twice as fast.</summary>
    public double TimeScale { get; set; } = 1;

    public bool Has(string name) => cast.Has(Role, name);

    /// <summary>Seconds of one pass.</summary>
    public double LengthOf(string name) => Make(name).Length;

    /// <summary>Plays an animation now and forgets those that wait.</summary>
    /// <param name="clip">The length of what is spoken along, if the animation should last as long.</param>
    public PlayingAnimation Set(string name, bool loop = false, double? clip = null) => Set(Make(name, loop, clip));

    /// <summary>Plays what another puppet has just begun: a swing moves with its rider, who alone tells what happens on the way.</summary>
    internal void Join(PlayingAnimation other) => Set(new PlayingAnimation(other.Animation with { Events = [] }, other.Move, other.Loop, other.Length));

    /// <summary>Plays an animation now, and tells of moments that it doesn't have by itself.</summary>
    internal PlayingAnimation Set(string name, IReadOnlyList<PuppetEvent> cues)
    {
        var next = Make(name);
        next.Add(cues);
        return Set(next);
    }

    private PlayingAnimation Set(PlayingAnimation next)
    {
        var before = Current;
        waiting.Clear();
        setIn = frame();
        Begin(next);
        if (before != null) Tell(Interrupted, before);
        if (Current == next) Tell(Started, next);
        return next;
    }

    /// <summary>
    /// Plays an animation after those that were set or queued: when the last of them ends its pass,
    /// or <paramref name="delay"/> seconds after that one began.
    /// </summary>
    public PlayingAnimation Queue(string name, bool loop = false, double delay = 0, double? clip = null)
    {
        if (waiting.Count == 0 && delay <= 0 && Current is null or { Ended: true })
        {
            Current = null;
            return Set(name, loop, clip);
        }
        var next = Make(name, loop, clip);
        (next.Delay, next.Began) = (delay, now);
        waiting.Add(next);
        return next;
    }

    /// <summary>Plays nothing more. The puppet stays as it stands; see <see cref="PuppetFigure.StandAsDrawn"/>.</summary>
    public void Clear()
    {
        Current = null;
        waiting.Clear();
    }

    /// <summary>Moves on by some game time, once a frame.</summary>
    public void Advance(double seconds)
    {
        if (setIn == frame()) return;
        seconds *= TimeScale;
        now += seconds;
        if (Current is { } playing)
        {
            if (!playing.Ended) playing.Time += seconds;
            figure.Show(playing.MoveTime, (float)seconds);
        }
        while (IsNextDue(out double late) ? BeginNext(late) : FinishPass()) { }
    }

    // Tells what happened on the way and at the end. True if more may have to be done in this frame.
    private bool FinishPass()
    {
        if (Current is not { Ended: false } playing) return false;
        while (playing.TakeEvent() is { } name)
        {
            Tell(Reached, playing, name);
            if (Current != playing) return false;
        }
        if (!playing.IsOver) return false;
        playing.Ended = !playing.Loop;
        Tell(Completed, playing);
        if (Current != playing) return false;
        if (playing.Loop && waiting is not [{ Delay: <= 0 }, ..]) Begin(playing, playing.Time - playing.Length);
        else playing.Ended = true;
        return true;
    }

    private bool IsNextDue(out double late)
    {
        late = 0;
        if (waiting is not [var next, ..]) return false;
        late = next.Delay > 0 ? now - (Current ?? next).Began - next.Delay : Current == null ? 0 : Current.Time - Current.Length;
        return next.Delay > 0 ? late >= -Clock.Patience : Current is null or { Ended: true };
    }

    private bool BeginNext(double late)
    {
        var next = waiting[0];
        waiting.RemoveAt(0);
        Begin(next, late);
        Tell(Started, next);
        return setIn != frame();
    }

    private void Begin(PlayingAnimation next, double late = 0)
    {
        if (next != Current) next.Began = now - late;
        Current = next;
        next.BeginPass(late);
        figure.Begin(next.Move);
        if (late > 0) figure.Show(next.MoveTime, (float)late);
    }

    internal PlayingAnimation Make(string name, bool loop = false, double? clip = null)
    {
        var animation = cast.Animation(Role, name);
        if (clip == null && animation.Voice != null && cast.ClipLength(animation.Voice) is var spoken and > 0) clip = spoken;
        return new PlayingAnimation(animation, cast.Moves.Find(animation.Move) ?? Move.Rest, loop, clip);
    }

    private static void Tell(Action<PlayingAnimation>? listeners, PlayingAnimation about)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(about); }
            catch (Exception problem) { Log.Problem(problem, $"{listener.Method.Name}, told of '{about.Name}'"); }
        }
    }

    private static void Tell(Action<PlayingAnimation, string>? listeners, PlayingAnimation about, string what)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(about, what); }
            catch (Exception problem) { Log.Problem(problem, $"{listener.Method.Name}, told of '{what}' in '{about.Name}'"); }
        }
    }
}
