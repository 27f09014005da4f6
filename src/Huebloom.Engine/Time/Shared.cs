namespace Huebloom.Engine;

/// <summary>
/// A value that code reaches like a static field, but that belongs to the running game:
/// the next game started in the same process begins with the first value again.
/// </summary>
public sealed class Shared<T>
{
    private readonly int slot = SharedSlots.Next();
    private readonly Func<T> first;

    public Shared(T first) => this.first = () => first;

    public Shared(Func<T> first) => this.first = first;

    public T Value
    {
        get => Held().Value;
        set => Held().Value = value;
    }

    public static implicit operator T(Shared<T> shared) => shared.Value;

    private Box Held()
    {
        ref object? place = ref World.Current.SharedSlot(slot);
        return (Box)(place ??= new Box { Value = first() });
    }

    private sealed class Box
    {
        public required T Value;
    }
}

/// <summary>An event that code reaches like a static one; its listeners go with the running game. Called in order of adding.</summary>
public sealed class SharedEvent
{
    private readonly Shared<Action?> listeners = new((Action?)null);

    public bool HasListeners => listeners.Value != null;

    public void Add(Action listener) => listeners.Value += listener;

    public void Remove(Action listener) => listeners.Value -= listener;

    public void Raise() => Listeners.Call(listeners.Value, each => ((Action)each)());
}

/// <inheritdoc cref="SharedEvent"/>
public sealed class SharedEvent<T>
{
    private readonly Shared<Action<T>?> listeners = new((Action<T>?)null);

    public bool HasListeners => listeners.Value != null;

    public void Add(Action<T> listener) => listeners.Value += listener;

    public void Remove(Action<T> listener) => listeners.Value -= listener;

    public void Raise(T value) => Listeners.Call(listeners.Value, value);
}

/// <inheritdoc cref="SharedEvent"/>
public sealed class SharedEvent<T1, T2>
{
    private readonly Shared<Action<T1, T2>?> listeners = new((Action<T1, T2>?)null);

    public bool HasListeners => listeners.Value != null;

    public void Add(Action<T1, T2> listener) => listeners.Value += listener;

    public void Remove(Action<T1, T2> listener) => listeners.Value -= listener;

    public void Raise(T1 first, T2 second) => Listeners.Call(listeners.Value, each => ((Action<T1, T2>)each)(first, second));
}

/// <summary>Calls every listener of a delegate, so that one that fails does not silence the rest.</summary>
public static class Listeners
{
    public static void Call<T>(Action<T>? listeners, T value) => Call(listeners, each => ((Action<T>)each)(value));

    public static void Call(Delegate? listeners, Action<Delegate> call)
    {
        if (listeners == null) return;
        foreach (Delegate each in listeners.GetInvocationList())
        {
            try { call(each); }
            catch (Exception problem) { Log.Problem(problem, each.Method.Name); }
        }
    }
}

internal static class SharedSlots
{
    private static int last = -1;

    public static int Next() => Interlocked.Increment(ref last);
}
