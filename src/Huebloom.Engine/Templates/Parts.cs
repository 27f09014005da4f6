namespace Huebloom.Engine;

/// <summary>Finds the parts that a component asks for among the objects of its screen, and its sounds.</summary>
public static class Parts
{
    /// <summary>Fills the fields marked <see cref="PartAttribute"/> that are still empty.</summary>
    public static void Bind(Component component)
    {
        if (component.Bound) return;
        component.Bound = true;
        var members = Members.Of(component.GetType());
        foreach (var (field, name) in component.PartNames ?? [])
            members.Find(field)!.Set(component, Find(component, name, members.Find(field)!.Type, optional: false));
        foreach (var member in members.Parts)
            if (component.PartNames?.ContainsKey(member.Name) != true && member.Get(component) is null or Array { Length: 0 })
                member.Set(component, Find(component, member.Part!.Name ?? member.Name, member.Type, member.Part.Optional));
    }

    /// <summary>An object, component or array of them for a field of this type; a missing one stands in as an object that does nothing.</summary>
    internal static object? Find(Component asker, string name, Type type, bool optional)
    {
        if (type == typeof(Clip)) return World.Current.Clips.For(asker.GetType().Name, name);
        if (type == typeof(Clip[])) return World.Current.Clips.AllFor(asker.GetType().Name, name);
        if (type.IsArray) return FindAll(asker, name, type.GetElementType()!);
        var node = name is "" or "." ? asker.Node : Look(asker.Node, name);
        object? found = node == null ? null : type == typeof(Node) ? node : node.Components.FirstOrDefault(type.IsInstanceOfType);
        if (found != null || optional) return found;
        Log.Once($"{Screen(asker.Node).Name}: there is no {type.Name} '{name}' for {asker.GetType().Name}");
        return type == typeof(Node) ? Node.Nothing : type.IsAbstract ? null : Activator.CreateInstance(type);
    }

    private static Array FindAll(Component asker, string names, Type type)
    {
        var found = new List<object>();
        foreach (string name in names.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (!name.EndsWith("/*", StringComparison.Ordinal)) found.Add(Find(asker, name, type, optional: false)!);
            else if (Look(asker.Node, name[..^2]) is { } parent)
                found.AddRange(parent.Children.Select(child => type == typeof(Node) ? child : (object?)child.Components.FirstOrDefault(type.IsInstanceOfType)).OfType<object>());
            else Log.Once($"{Screen(asker.Node).Name}: there is no '{name}' for {asker.GetType().Name}");
        }
        var array = Array.CreateInstance(type, found.Count);
        for (int i = 0; i < found.Count; i++) array.SetValue(found[i], i);
        return array;
    }

    // Below the component's own object first, then around it, up to the whole screen.
    private static Node? Look(Node from, string name)
    {
        for (Node? around = from; around is { IsRoot: false }; around = around.Parent)
        {
            if (around.Below(name) is { } found) return found;
            if (around.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) return around;
        }
        return null;
    }

    private static Node Screen(Node node)
    {
        while (node.Parent is { IsRoot: false } parent) node = parent;
        return node;
    }
}
