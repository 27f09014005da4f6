using Huebloom.Engine;

namespace Huebloom;

/// <summary>A manager of which the running game has one, reached from everywhere through <see cref="Instance"/>.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private static readonly Shared<T?> instance = new((T?)null);

    /// <summary>The registered object, else the first one that is shown, else a new one.</summary>
    public static T Instance
    {
        get
        {
            if (Present is { } present) return present;
            var node = new Node(typeof(T).Name);
            instance.Value = node.Add<T>();
            node.SetParent(null);
            return instance.Value;
        }
    }

    /// <summary>The registered object or the first one that is shown; none when there is none. Makes nothing.</summary>
    public static T? Present
    {
        get
        {
            if (!instance.Value.Alive()) instance.Value = Node.FindShown<T>();
            return instance.Value;
        }
    }

    /// <summary>The first one stays: a second copy destroys itself.</summary>
    protected override void OnCreate()
    {
        if (instance.Value.Alive() && instance.Value != this) Node.Destroy();
        else instance.Value = (T)this;
    }
}
