using System.Numerics;

namespace Huebloom.Engine;

/// <summary>
/// A change over time: <c>node.MoveTo(target, 0.4f).After(0.1f).Ease(Ease.OutBack).WhenDone(...)</c>.
/// It ends silently with its object and runs on while that is hidden.
/// </summary>
public sealed class Tween
{
    private readonly Action<float> apply;
    private readonly Action? begin;
    private Node? target;
    private float delay;
    private Ease ease;
    private int loops = 1;
    private bool yoyo, snaps;
    private double elapsed;
    private bool begun;
    private int pass;
    private Action? stepped, done;

    /// <param name="begin">Reads the start value; called when the change first runs, after the delay.</param>
    /// <param name="apply">Writes the value for a part of the way, 0..1.</param>
    internal Tween(float seconds, Action? begin, Action<float> apply)
    {
        (Seconds, this.begin, this.apply) = (seconds, begin, apply);
        BornIn = World.Current.Clock.Frame;
        World.Current.Tweens.Add(this);
    }

    public float Seconds { get; }

    public bool Ended { get; private set; }

    public bool Paused
    {
        get;
        set
        {
            field = value;
            Inner?.Paused = value;
        }
    }

    /// <summary>A name to stop it by.</summary>
    public string Name { get; private set; } = "";

    internal Node? Target => target;

    internal long BornIn { get; }

    /// <summary>The step of a sequence that runs now; it stops together with the sequence.</summary>
    internal Tween? Inner { get; set; }

    /// <summary>Changes nothing, takes its time.</summary>
    public static Tween Wait(float seconds) => new(seconds, null, static _ => { });

    /// <summary>Any value: called with every step between two numbers.</summary>
    public static Tween Value(float from, float to, float seconds, Action<float> set) => new(seconds, null, t => set(from + (to - from) * t));

    public Tween On(Node? node)
    {
        target = node;
        return this;
    }

    public Tween After(float seconds)
    {
        delay = seconds;
        return this;
    }

    public Tween Ease(Ease kind)
    {
        ease = kind;
        return this;
    }

    /// <summary>Goes in whole units.</summary>
    public Tween Snap()
    {
        snaps = true;
        return this;
    }

    /// <summary>Runs several times, each from the start again; -1 is for ever.</summary>
    public Tween Loop(int times = -1)
    {
        loops = times;
        return this;
    }

    /// <summary>Runs several times, there and back in turn; -1 is for ever.</summary>
    public Tween Yoyo(int times = -1)
    {
        (loops, yoyo) = (times, true);
        return this;
    }

    public Tween Named(string name)
    {
        Name = name;
        return this;
    }

    public Tween EachStep(Action call)
    {
        stepped += call;
        return this;
    }

    public Tween WhenDone(Action call)
    {
        done += call;
        return this;
    }

    /// <summary>Ends it where it is, or at its end with its last callback.</summary>
    public void Stop(bool complete = false)
    {
        if (Ended) return;
        if (complete && Inner is { Ended: false } step)
        {
            // A sequence comes to its end through all its steps, unless one has lost its object.
            step.Stop(complete: true);
            Stop(complete: Inner != step);
            return;
        }
        Ended = true;
        Inner?.Stop();
        if (!complete || target is { Gone: true }) return;
        Begin();
        apply(yoyo && loops % 2 == 0 ? 0 : ease.At(1));
        done?.Invoke();
    }

    internal float Snapped(float value) => snaps ? MathF.Round(value) : value;

    internal Vector2 Snapped(Vector2 value) => snaps ? Vector2.Round(value) : value;

    internal void Step(double seconds)
    {
        if (target is { Gone: true } || Inner is { Ended: true })
        {
            Ended = true;
            return;
        }
        if (Paused) return;
        elapsed += seconds;
        if (elapsed < delay - Clock.Patience) return;
        Begin();
        if (Ended) return;
        double time = elapsed - delay;
        while (time >= Seconds * (pass + 1) - Clock.Patience)
        {
            pass++;
            if (loops >= 0 && pass >= loops)
            {
                Ended = true;
                apply(yoyo && loops % 2 == 0 ? 0 : ease.At(1));
                stepped?.Invoke();
                done?.Invoke();
                return;
            }
            if (Seconds <= 0) break;
        }
        float part = Seconds <= 0 ? 1 : Math.Clamp((float)(time / Seconds - pass), 0, 1);
        apply(ease.At(yoyo && pass % 2 == 1 ? 1 - part : part));
        stepped?.Invoke();
    }

    private void Begin()
    {
        if (begun) return;
        begun = true;
        begin?.Invoke();
    }

    public static implicit operator Wait(Tween tween) => Engine.Wait.Until(() => tween.Ended);
}

/// <summary>All changes under way. The later-made one wins where two write the same value.</summary>
public sealed class TweenList
{
    private readonly List<Tween> tweens = [];

    internal void Add(Tween tween) => tweens.Add(tween);

    public int Count => tweens.Count;

    /// <summary>Stops every change of an object, of one name where one is given.</summary>
    public void Stop(Node target, string? name = null, bool complete = false)
    {
        for (int i = 0, count = tweens.Count; i < count; i++)
            if (tweens[i].Target == target && (name == null || tweens[i].Name == name))
                tweens[i].Stop(complete);
    }

    public void Stop(string name, bool complete = false)
    {
        for (int i = 0, count = tweens.Count; i < count; i++)
            if (tweens[i].Name == name)
                tweens[i].Stop(complete);
    }

    public bool Any(Node target)
    {
        foreach (var tween in tweens)
            if (tween.Target == target && !tween.Ended)
                return true;
        return false;
    }

    internal void Step(double seconds)
    {
        long frame = World.Current.Clock.Frame;
        for (int i = 0, count = tweens.Count; i < count; i++)
        {
            var tween = tweens[i];
            if (tween.Ended || tween.BornIn == frame) continue;
            try { tween.Step(seconds); }
            catch (Exception problem)
            {
                Log.Problem(problem, $"a change of {tween.Target?.Name ?? tween.Name}");
                tween.Stop();
            }
        }
        tweens.RemoveAll(static tween => tween.Ended);
    }
}
