/*
 * Runs an iterator from one yielded wait to the next. Step advances it and notes the wait, the
 * frame and the time at which it is due; TaskList asks IsDue before it calls Step again. A task
 * ends when the iterator finishes, throws or is stopped, and the iterator is then disposed, which
 * runs its open finally blocks.
 */
namespace Huebloom.Engine;

/// <summary>A sequence that plays over time, told as an iterator; it lives as long as its owner is shown.</summary>
public sealed class TimedTask
{
    private readonly World world;
    private readonly Component owner;
    private readonly IEnumerator<Wait> steps;
    private Wait wait;
    private double due;
    private long since;
    private bool stepping;

    internal TimedTask(World world, Component owner, IEnumerator<Wait> steps, string name)
    {
        (this.world, this.owner, this.steps, Name) = (world, owner, steps, name);
    }

    public string Name { get; }

    public bool Ended { get; private set; }

    /// <summary>
    /// Hiding the owner's node is enough: TaskList then stops the task for good, and showing the
    /// node again does not resume it.
    /// </summary>
    internal bool Orphaned => owner.Gone || !owner.Node.Shown;

    internal bool IsOwnedBy(Component component) => owner == component;

    /// <summary>Takes effect at the next wait when the task stops itself.</summary>
    public void Stop()
    {
        if (Ended) return;
        Ended = true;
        // While the iterator is running, disposing is left to Step, which sees Ended once MoveNext
        // returns.
        if (!stepping) steps.Dispose();
    }

    internal bool IsDue(bool endOfFrame)
    {
        // Each task is due in only one of the two passes of a frame, depending on its wait.
        if (endOfFrame != (wait.What == Wait.Kind.EndOfFrame)) return false;
        if (endOfFrame) return true;
        if (world.Clock.Frame <= since) return false;
        return wait.What switch
        {
            Wait.Kind.Seconds => world.Clock.Now >= due - Clock.Patience,
            Wait.Kind.RealSeconds => world.Clock.Real >= due - Clock.Patience,
            Wait.Kind.Condition => wait.Condition!(),
            Wait.Kind.Task => wait.Other!.Ended,
            _ => true,
        };
    }

    internal void Step()
    {
        stepping = true;
        bool more = false;
        try
        {
            more = steps.MoveNext();
        }
        catch (Exception problem)
        {
            Log.Problem(problem, $"{owner.GetType().Name}.{(Name == "" ? "task" : Name)}");
        }
        stepping = false;
        // After an exception, more is still false, so a failed task ends here too.
        if (!more || Ended)
        {
            Ended = true;
            steps.Dispose();
            return;
        }
        wait = steps.Current;
        since = world.Clock.Frame;
        // A wait of 1.5 seconds noted at 2.0 is due at 3.5, 90 frames later at normal speed.
        due = wait.Length + (wait.What == Wait.Kind.RealSeconds ? world.Clock.Real : world.Clock.Now);
    }
}
