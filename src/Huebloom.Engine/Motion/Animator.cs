using System.Xml.Linq;

namespace Huebloom.Engine;

/// <summary>
/// Plays the named motions of an object and its parts: a head that shakes, a box that jumps, a hand that points.
/// One plays at a time; code names it, or sets a trigger, flag or number that a motion waits for.
/// Switched off, it leaves everything as it is.
/// </summary>
public sealed class Animator : Component, IAnimated, IFromTemplate
{
    private readonly List<FittedMotion> motions = [];
    private readonly List<MovedPart> parts = [];
    private readonly Dictionary<string, float> values = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> triggers = new(StringComparer.OrdinalIgnoreCase);
    private FittedMotion? current;
    private double time, told;
    private long begun;
    private bool ended;
    private int showing;

    /// <summary>1 is as written, 0 stands still.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The motion that plays or has played last, or none.</summary>
    public Motion? Playing => current?.Motion;

    public event Action<Motion>? Entered;

    /// <summary>At the end of a motion, and of every pass of one that goes round.</summary>
    public event Action<Motion>? Completed;

    public event Action<Motion>? Left;

    public void Read(XElement element, Action<XObject, string> complain)
    {
        foreach (var motion in element.Elements("motion"))
        {
            try { motions.Add(new FittedMotion(this, Motion.Read(motion))); }
            catch (Exception problem) when (problem is FormatException or ArgumentException)
            {
                complain(motion, problem.Message);
            }
        }
    }

    internal override void FindMethods() => motions.ForEach(static motion => motion.Resolve());

    public bool Has(string motion) => Find(motion) != null;

    /// <summary>Plays a motion from its start, or from a part of its time (0..1), whatever plays now.</summary>
    public void Play(string motion, float from = 0)
    {
        if (Find(motion) is { } found) Enter(found, from);
        else Log.Once($"{Node.Path} has no motion '{motion}'");
    }

    /// <summary>Starts the motion that waits for this trigger, now or as soon as one can. Hidden objects don't hear it.</summary>
    public void Trigger(string name)
    {
        if (!Node.Shown) return;
        if (!motions.Exists(motion => motion.Motion.On.Name.Equals(name, StringComparison.OrdinalIgnoreCase)))
        {
            Log.Once($"{Node.Path} has no motion for the trigger '{name}'");
            return;
        }
        triggers.Add(name);
        Set(name, 1);
    }

    public void Set(string name, bool flag) => Set(name, flag ? 1 : 0);

    public void Set(string name, float number)
    {
        values[name] = number;
        if (IsOn) Follow();
    }

    public float Get(string name) => values.GetValueOrDefault(name);

    /// <summary>Forgets triggers and begins again as if just shown.</summary>
    public void Restart()
    {
        foreach (string trigger in triggers) values.Remove(trigger);
        triggers.Clear();
        Enter(motions.Find(static motion => motion.Motion.IsFirst), 0);
        Follow();
    }

    protected internal override void OnEnable()
    {
        if (showing == Node.Showings) Follow();
        else Restart();
        showing = Node.Showings;
    }

    public void Animate(double seconds)
    {
        if (current is not { } playing || ended || begun == World.Clock.Frame) return;
        double length = playing.Motion.Length;
        time += seconds * Speed;
        bool complete = time >= length - Clock.Patience;
        double from = told;
        told = complete ? -1 : time;
        playing.Show(Math.Min(time, length));
        playing.Call(from, complete ? double.MaxValue : time);
        if (!complete || current != playing) return;
        if (playing.Motion.Loops) time = Math.Max(0, time - length);
        else ended = true;
        Completed?.Invoke(playing.Motion);
        if (!ended || current != playing) return;
        if (playing.Motion.Next is { } next) Play(next);
        Follow();
    }

    internal MovedPart Part(string name)
    {
        var node = (Node)Parts.Find(this, name, typeof(Node), optional: false)!;
        if (parts.Find(known => known.Node == node) is { } part) return part;
        parts.Add(part = new MovedPart(node));
        return part;
    }

    private FittedMotion? Find(string name)
    {
        foreach (var motion in motions)
            if (motion.Motion.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                return motion;
        return null;
    }

    // Enters the first motion whose condition is met; a trigger is used up by it.
    private void Follow()
    {
        foreach (var motion in motions)
        {
            var on = motion.Motion.On;
            if (!on.IsMet(Get(on.Name)) || (motion == current && !triggers.Contains(on.Name))) continue;
            if (motion.Motion.From is { } from && !from.Equals(Playing?.Name, StringComparison.OrdinalIgnoreCase)) continue;
            if (triggers.Remove(on.Name)) values.Remove(on.Name);
            Enter(motion, 0);
            return;
        }
    }

    // A motion that is broken off leaves its parts as they are at its end.
    private void Enter(FittedMotion? motion, float from)
    {
        var last = current;
        if (last != null && !ended && IsOn) last.Show(last.Motion.Length);
        (current, time, ended, begun) = (motion, from * (motion?.Motion.Length ?? 0), false, World.Clock.Frame);
        told = from == 0 ? -1 : time;
        if (IsOn) motion?.Show(time);
        if (last != null) Left?.Invoke(last.Motion);
        if (motion != null) Entered?.Invoke(motion.Motion);
    }
}

public static class PlayingMotions
{
    /// <summary>Plays a motion or tween that the object's template tells: <c>board.Play("Sad")</c>.</summary>
    public static void Play(this Node node, string name)
    {
        bool found = false;
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is TweenTo tween && tween.Id.Equals(name, StringComparison.OrdinalIgnoreCase))
            {
                tween.Play();
                found = true;
            }
        if (found || node.Gone) return;
        if (node.Get<Animator>() is { } animator) animator.Play(name);
        else Log.Once($"{node.Path} has no motion '{name}'");
    }
}
