using System.Collections;

namespace Huebloom.Engine;

/// <summary>Makes a second object like an existing one, with all below it: the next row of a list, the twin of a toy.</summary>
internal sealed class NodeCopy
{
    private readonly Dictionary<object, object> twins = [];

    public static Node Of(Node original)
    {
        var copying = new NodeCopy();
        var copy = copying.Grow(original);
        copying.Fill(original);
        return copy;
    }

    private Node Grow(Node original)
    {
        var copy = new Node(original.Name)
        {
            Active = original.Active,
            AnchorMin = original.AnchorMin,
            AnchorMax = original.AnchorMax,
            Pivot = original.Pivot,
            Position = original.Position,
            SizeDelta = original.SizeDelta,
            Scale = original.Scale,
            Turn = original.Turn,
            IsReversed = original.IsReversed,
            IsFlipped = original.IsFlipped,
            Alpha = original.Alpha,
            Layer = original.Layer,
            Order = original.Order,
            TakesTouches = original.TakesTouches,
        };
        twins[original] = copy;
        foreach (var component in original.Components)
        {
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            twins[component] = twin;
            copy.Add(twin);
        }
        foreach (var child in original.Children) Grow(child).SetParent(copy);
        return copy;
    }

    // After all are there, since fields may hold any of them.
    private void Fill(Node original)
    {
        foreach (var component in original.Components)
        {
            var twin = (Component)twins[component];
            foreach (var member in Members.Of(component.GetType()).All)
            {
                object? value = member.Get(component);
                if (value is IEnumerable and not (IList or string)) continue;
                object? own = Own(value, twin);
                if (!Equals(member.Get(twin), own)) member.Set(twin, own);
            }
            foreach (var element in (twin.ReadFrom = component.ReadFrom) ?? []) ((IFromTemplate)twin).Read(element, static (_, _) => { });
            twin.Enabled = component.Enabled;
            twin.Bound = component.Bound;
        }
        foreach (var child in original.Children) Fill(child);
    }

    // What lies inside the copied object is replaced by its twin; lists are not shared.
    private object? Own(object? value, Component twin)
    {
        if (value == null) return null;
        if (twins.TryGetValue(value, out object? other)) return other;
        if (value is Handler handler) return handler.For(twin);
        if (value is not IList list) return value;
        var items = (IList)(value is Array array ? array.Clone() : Activator.CreateInstance(value.GetType())!);
        for (int i = 0; i < list.Count; i++)
            if (items.IsFixedSize) items[i] = Own(list[i], twin);
            else items.Add(Own(list[i], twin));
        return items;
    }
}
