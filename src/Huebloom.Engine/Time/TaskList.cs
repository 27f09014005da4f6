/*
 * Steps timed tasks and delayed calls by the frame and time of the world's clock. World.Step calls
 * Step after the tweens, and StepEndOfFrame once layouts are arranged and sizes noticed. Stopping
 * or cancelling only marks an entry; marked ones leave the lists after a pass, so tasks and calls
 * may start or stop others while a pass is running.
 */
namespace Huebloom.Engine;

/// <summary>All timed tasks and delayed calls of the running game, in order of starting.</summary>
internal sealed class TaskList(World world)
{
    private readonly List<TimedTask> tasks = [];
    private readonly List<DelayedCall> calls = [];

    /// <summary>
    /// The first step runs at once, inside this call. If the owner is gone or hidden, no step runs
    /// and the task comes back already ended.
    /// </summary>
    public TimedTask Start(Component owner, IEnumerator<Wait> steps, string name)
    {
        var task = new TimedTask(world, owner, steps, name);
        if (task.Orphaned)
        {
            task.Stop();
            return task;
        }
        // Added before its first step, so that a Stop by owner from within that step finds it.
        tasks.Add(task);
        task.Step();
        return task;
    }

    /// <summary>
    /// Without a name, it stops all tasks of the owner.
    /// </summary>
    public void Stop(Component owner, string? name)
    {
        for (int i = 0; i < tasks.Count; i++)
            if (tasks[i].IsOwnedBy(owner) && (name == null || tasks[i].Name == name))
                tasks[i].Stop();
    }

    public void Call(Component owner, Action what, string name, float delay, float every) =>
        calls.Add(new DelayedCall(owner, what, name, every)
        {
            Due = world.Clock.Now + delay,
            Since = world.Clock.Frame,
        });

    public void Cancel(Component owner, string? name)
    {
        foreach (var call in calls)
            if (call.Owner == owner && (name == null || call.Name == name))
                call.Cancelled = true;
    }

    public bool IsPending(Component owner, string name)
    {
        foreach (var call in calls)
            if (call.Owner == owner && call.Name == name && !call.Cancelled)
                return true;
        return false;
    }

    public void Step()
    {
        StepTasks(endOfFrame: false);
        StepCalls();
    }

    public void StepEndOfFrame() => StepTasks(endOfFrame: true);

    private void StepTasks(bool endOfFrame)
    {
        // A task that waited for another goes on in the same frame as that one ends, whichever stands first in the list.
        for (bool again = true; again;)
        {
            again = false;
            for (int i = 0, count = tasks.Count; i < count; i++)
            {
                var task = tasks[i];
                if (task.Ended) continue;
                if (task.Orphaned) task.Stop();
                else if (IsDue(task, endOfFrame)) task.Step();
                // Ended tasks are passed over in the next round, so rounds repeat only while
                // further tasks end. A task that has stepped in this frame is not due again, as
                // its wait began in it.
                again |= task.Ended && !endOfFrame;
            }
        }
        tasks.RemoveAll(static task => task.Ended);
    }

    /// <summary>
    /// A condition that throws ends its task, or it would fail again every frame.
    /// </summary>
    private static bool IsDue(TimedTask task, bool endOfFrame)
    {
        try
        {
            return task.IsDue(endOfFrame);
        }
        catch (Exception problem)
        {
            Log.Problem(problem, $"the condition of task {task.Name}");
            task.Stop();
            return false;
        }
    }

    private void StepCalls()
    {
        for (int i = 0, count = calls.Count; i < count; i++)
        {
            var call = calls[i];
            if (call.Owner.Gone) call.Cancelled = true;
            // The patience lets a call due at 0.5 run on frame 30 even if rounding leaves Now
            // slightly below it.
            if (call.Cancelled || world.Clock.Frame <= call.Since || world.Clock.Now < call.Due - Clock.Patience) continue;
            // Counted from the planned time, not from Now, so lateness does not add up: 0.5, 1.0,
            // 1.5. A single call is marked before it runs, so IsPending is already false inside it
            // and it may plan itself anew.
            if (call.Every > 0) call.Due += call.Every;
            else call.Cancelled = true;
            try { call.What(); }
            catch (Exception problem) { Log.Problem(problem, $"{call.Owner.GetType().Name}.{call.Name}"); }
        }
        calls.RemoveAll(static call => call.Cancelled);
    }

    private sealed class DelayedCall(Component owner, Action what, string name, float every)
    {
        public readonly Component Owner = owner;
        public readonly Action What = what;
        public readonly string Name = name;
        public readonly float Every = every;
        public double Due;
        public long Since;
        public bool Cancelled;
    }
}
