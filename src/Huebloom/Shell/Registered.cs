using Huebloom.Engine;

namespace Huebloom;

/// <summary>The first living one of a kind of which others ask whether it is there: a game that is open, the lion beside the board.</summary>
public sealed class Registered<T> where T : Component
{
    private readonly Shared<T?> first = new((T?)null);

    /// <summary>None when there is none, or when it was destroyed.</summary>
    public T? Value => first.Value.Alive() ? first.Value : null;

    public void Register(T created)
    {
        if (Value == null) first.Value = created;
    }
}
