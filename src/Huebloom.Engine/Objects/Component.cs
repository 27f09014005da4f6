using System.Runtime.CompilerServices;

namespace Huebloom.Engine;

/// <summary>
/// A behaviour on an object. Created, then enabled, inside the call that makes or shows the object;
/// started later, before the object's first frame.
/// </summary>
public abstract class Component
{
    private bool enabled = true;

    /// <summary>The object that carries this component.</summary>
    public Node Node { get; internal set; } = Node.Nothing;

    protected static World World => World.Current;

    /// <summary>Switched off alone, a component gets no frames and no events, but its timed tasks run on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Created && Node.Shown) Lifecycle.Switch(this, value);
        }
    }

    /// <summary>True once the object was destroyed.</summary>
    public bool Gone => Node.Gone || Removed;

    /// <summary>Enabled on an object that is shown.</summary>
    public bool IsOn { get; internal set; }

    internal bool Bound { get; set; }

    /// <summary>Names of parts that the template gives for fields of this component.</summary>
    internal Dictionary<string, string>? PartNames { get; private set; }

    internal void AddPartName(string field, string part) => (PartNames ??= [])[field] = part;

    /// <summary>The template's elements, where the component has read them.</summary>
    internal List<System.Xml.Linq.XElement>? ReadFrom { get; set; }

    internal Action? StopHearing { get; set; }

    internal bool Created { get; set; }
    internal bool Started { get; set; }
    internal bool Removed { get; set; }

    /// <summary>Its template hangs in its screen, where the methods are that it will call: a missing one is told now, not when it is wanted.</summary>
    internal virtual void FindMethods()
    {
        foreach (var member in Members.Of(GetType()).Handlers) ((Handler?)member.Get(this))?.Resolve();
    }

    protected internal virtual void OnCreate() { }

    protected internal virtual void OnEnable() { }

    /// <summary>The last moment for an opener to have set fields; runs before the first frame.</summary>
    protected internal virtual void OnStart() { }

    protected internal virtual void OnDisable() { }

    protected internal virtual void OnDestroy() { }

    /// <summary>Starts a timed task owned by this component. Its first step runs at once, up to the first wait.</summary>
    public TimedTask Run(IEnumerator<Wait> steps, string name = "") => World.Tasks.Start(this, steps, name);

    /// <summary>As <see cref="Run"/>, in the place of the tasks that run under this name.</summary>
    public TimedTask RunAnew(IEnumerator<Wait> steps, string name)
    {
        StopTask(name);
        return Run(steps, name);
    }

    /// <summary>Ends every running copy of the tasks that were started under this name.</summary>
    public void StopTask(string name) => World.Tasks.Stop(this, name);

    public void StopAllTasks() => World.Tasks.Stop(this, null);

    /// <summary>Calls a method once, later; zero seconds mean the next frame. Goes on while the object is hidden.</summary>
    public void CallLater(Action what, float seconds, [CallerArgumentExpression(nameof(what))] string name = "") =>
        World.Tasks.Call(this, what, name, seconds, 0);

    /// <summary>As <see cref="CallLater"/>, in the place of a call of this name that is still to come.</summary>
    public void CallAnew(Action what, float seconds, [CallerArgumentExpression(nameof(what))] string name = "")
    {
        CancelCall(name);
        CallLater(what, seconds, name);
    }

    public void CallRepeatedly(Action what, float first, float every, [CallerArgumentExpression(nameof(what))] string name = "") =>
        World.Tasks.Call(this, what, name, first, every);

    public void CancelCall(string name) => World.Tasks.Cancel(this, name);

    public void CancelAllCalls() => World.Tasks.Cancel(this, null);

    public bool IsCallPending(string name) => World.Tasks.IsPending(this, name);

    /// <summary>Listens to an event from <see cref="OnEnable"/> on, for as long as the component is on.</summary>
    protected void Hear(SharedEvent what, Action listener)
    {
        what.Add(listener);
        StopHearing += () => what.Remove(listener);
    }

    /// <inheritdoc cref="Hear(SharedEvent, Action)"/>
    protected void Hear<T>(SharedEvent<T> what, Action<T> listener)
    {
        what.Add(listener);
        StopHearing += () => what.Remove(listener);
    }

    /// <inheritdoc cref="Hear(SharedEvent, Action)"/>
    protected void Hear<T1, T2>(SharedEvent<T1, T2> what, Action<T1, T2> listener)
    {
        what.Add(listener);
        StopHearing += () => what.Remove(listener);
    }

    protected static Wait Until(Func<bool> condition) => Wait.Until(condition);

    public override string ToString() => $"{GetType().Name} on {Node.Path}";
}

/// <summary>A component with a step of its own in every frame.</summary>
public interface IEachFrame
{
    void EachFrame();
}

/// <summary>A component that moves along with game time: puppets, animators, effects. Their callbacks come before tweens and tasks.</summary>
public interface IAnimated
{
    void Animate(double seconds);
}

/// <summary>A component that puts the children of its object in their places, at the end of each frame or when it is asked to.</summary>
public interface ILayout
{
    /// <summary>True when something had to move; the layouts around it are asked again then.</summary>
    bool Arrange();
}

/// <summary>A component that wants to know when its object's rectangle has another size.</summary>
public interface IResized
{
    void Resized();
}

/// <summary>A component that can say in words what it shows, such as its picture or text.</summary>
public interface ITellsItself
{
    string Tell();
}

/// <summary>A component that hears when the window is minimised and restored, gains and loses focus, and when the program ends.</summary>
public interface IAppEvents
{
    void Paused(bool paused) { }

    void Focused(bool focused) { }

    void Quitting() { }
}

public static class Existence
{
    /// <summary>False for none and for what was destroyed.</summary>
    public static bool Alive([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this Component? component) => component is { Gone: false };

    /// <inheritdoc cref="Alive(Component)"/>
    public static bool Alive([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this Node? node) => node is { Gone: false };
}
