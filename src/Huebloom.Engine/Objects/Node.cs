namespace Huebloom.Engine;

/// <summary>
/// An object of the game: a name, a place, children and components. Child order is draw order.
/// </summary>
public sealed partial class Node
{
    private static readonly List<Node> NoChildren = [];

    private List<Node> children = NoChildren;
    private readonly List<Component> components = [];
    private bool active = true;

    public Node(string name = "")
    {
        Name = name;
    }

    /// <summary>Stands where a part is missing: it is never shown, and whatever is done to it has no effect.</summary>
    public static Node Nothing { get; } = new("nothing") { Gone = true };

    /// <summary>Names are data: objects are renamed while running and found by name.</summary>
    public string Name { get; set; }

    public Node? Parent { get; private set; }

    public IReadOnlyList<Node> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>Its own switch; see <see cref="Shown"/>.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || this == Nothing) return;
            active = value;
            Lifecycle.Update(this);
        }
    }

    /// <summary>Active, and so are all its parents, in a running game.</summary>
    public bool Shown { get; internal set; }

    /// <summary>How often it was shown: what plays begins anew each time.</summary>
    internal int Showings { get; set; }

    public bool Gone { get; internal set; }

    internal bool IsRoot { get; init; }

    public string Path => Parent == null || Parent.IsRoot ? Name : $"{Parent.Path}/{Name}";

    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null) return;
            var siblings = Parent.children;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Changes.Structure();
        }
    }

    /// <summary>The object is another one or hangs below it.</summary>
    public bool IsIn(Node other) => this == other || Parent?.IsIn(other) == true;

    public void BringToFront() => Index = int.MaxValue;

    /// <summary>Hangs the object under another one, in front of its siblings, keeping its anchored place or its place on the screen.</summary>
    public void SetParent(Node? parent, bool keepScreenPlace = false)
    {
        if (this == Nothing || Gone || parent is { Gone: true }) return;
        parent ??= World.Current.Root;
        if (parent.IsIn(this)) throw new InvalidOperationException($"{Name} can't hang under itself");
        if (keepScreenPlace) HangInPlace(parent);
        else Hang(parent);
        Lifecycle.Update(this);
    }

    private void Hang(Node parent)
    {
        Parent?.children.Remove(this);
        Parent = parent;
        if (parent.children == NoChildren) parent.children = [];
        parent.children.Add(this);
        Moved();
        Changes.Structure();
    }

    /// <summary>A second object like this one, with all below it, in front of its siblings or under another parent.</summary>
    public Node Copy(Node? parent = null)
    {
        if (this == Nothing) return this;
        var copy = NodeCopy.Of(this);
        copy.SetParent(parent ?? Parent);
        return copy;
    }

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        component.Node = this;
        if (this == Nothing) return component;
        components.Add(component);
        Changes.Structure();
        if (Shown) Lifecycle.Begin(component);
        return component;
    }

    /// <summary>The first component of this kind, or none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found)
                return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of this kind here or further up.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The first component of this kind here or further down, hidden ones too.</summary>
    public T? GetBelow<T>() where T : class => Get<T>() ?? children.Select(child => child.GetBelow<T>()).FirstOrDefault(found => found != null);

    /// <summary>Every component of this kind here and further down, in child order.</summary>
    public IEnumerable<T> AllBelow<T>(bool hiddenToo = true) where T : class
    {
        if (!hiddenToo && !Shown) yield break;
        foreach (var component in components.ToArray())
            if (component is T found)
                yield return found;
        foreach (var child in children.ToArray())
            foreach (var found in child.AllBelow<T>(hiddenToo))
                yield return found;
    }

    public void Remove(Component component)
    {
        if (!components.Contains(component) || component.Removed) return;
        component.Removed = true;
        Changes.Structure();
        Lifecycle.End(component);
        components.Remove(component);
    }

    /// <summary>Counts as gone and leaves its parent at once; the rest happens at the end of the frame.</summary>
    public void Destroy()
    {
        if (Gone) return;
        MarkGone();
        Parent?.children.Remove(this);
        Parent = null;
        Changes.Structure();
        World.Current.Doomed.Add(this);
    }

    public void Destroy(float afterSeconds)
    {
        if (Gone) return;
        Tween.Wait(afterSeconds).WhenDone(Destroy);
    }

    private void MarkGone()
    {
        Gone = true;
        foreach (var child in children) child.MarkGone();
    }

    internal void ForgetChildren() => children = NoChildren;

    public override string ToString() => Path;
}
