namespace Huebloom.Engine;

public sealed partial class Node
{
    /// <summary>The child at a path such as "Board/Slot 1", hidden ones too; letter case counts for nothing.</summary>
    public Node? Child(string path)
    {
        int slash = path.IndexOf('/');
        string first = slash < 0 ? path : path[..slash];
        foreach (var child in children)
        {
            if (!child.Name.Equals(first, StringComparison.OrdinalIgnoreCase)) continue;
            if (slash < 0) return child;
            if (child.Child(path[(slash + 1)..]) is { } found) return found;
        }
        return null;
    }

    /// <summary>The nearest object of this name or path further down, hidden ones too.</summary>
    public Node? Below(string path)
    {
        if (Child(path) is { } near) return near;
        foreach (var child in children)
            if (child.Below(path) is { } found)
                return found;
        return null;
    }

    /// <summary>The first object of this name in the running game that is shown.</summary>
    public static Node? FindShown(string name) => World.Current.Root.ShownBelow(name);

    private Node? ShownBelow(string name)
    {
        foreach (var child in children)
        {
            if (!child.Shown) continue;
            if (child.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) return child;
            if (child.ShownBelow(name) is { } found) return found;
        }
        return null;
    }

    /// <summary>The first component of this kind in the running game whose object is shown.</summary>
    public static T? FindShown<T>() where T : class => World.Current.Root.ShownBelow<T>();

    private T? ShownBelow<T>() where T : class
    {
        foreach (var child in children)
        {
            if (!child.Shown) continue;
            if (child.Get<T>() is { } here) return here;
            if (child.ShownBelow<T>() is { } found) return found;
        }
        return null;
    }
}
