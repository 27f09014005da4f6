namespace Huebloom.Engine;

// What is drawn over what, and what takes touches.
public sealed partial class Node
{
    private string? layer;
    private int? order;
    private bool takesTouches = true, lifted;

    /// <summary>
    /// A layer of its own, such as "UI" over "Default"; none: that of the parent.
    /// Objects with a layer or number are drawn in one order across the whole picture, their children along with them.
    /// </summary>
    public string? Layer
    {
        get => layer;
        set
        {
            if (layer == value) return;
            layer = value;
            Changes.Structure();
        }
    }

    /// <summary>The number within the layer; none: that of the parent.</summary>
    public int? Order
    {
        get => order;
        set
        {
            if (order == value) return;
            order = value;
            Changes.Structure();
        }
    }

    /// <summary>Switched off, neither the object nor anything below it is touched.</summary>
    public bool TakesTouches
    {
        get => takesTouches;
        set
        {
            if (takesTouches == value) return;
            takesTouches = value;
            Changes.Structure();
        }
    }

    /// <summary>Taken out of the list or window that it lies in: it is seen beyond their edges, too.</summary>
    public bool Lifted
    {
        get => lifted;
        set
        {
            if (lifted == value) return;
            lifted = value;
            Changes.Structure();
        }
    }

    /// <summary>Neither it nor anything above it is switched off for touches.</summary>
    internal bool IsTouchable => takesTouches && Parent is null or { IsTouchable: true };

    /// <summary>Draws the object in the same layer and order as another one, wherever that hangs.</summary>
    public void TakeOrderOf(Node other)
    {
        (string? ofLayer, int? ofOrder) = (null, null);
        for (Node? above = other; above != null; above = above.Parent)
        {
            ofLayer ??= above.Layer;
            ofOrder ??= above.Order;
        }
        (Layer, Order) = (ofLayer, ofOrder);
    }
}

internal static class Changes
{
    /// <summary>Something was added, removed, shown, hidden or put in another order: the list of what is drawn must be made anew.</summary>
    public static void Structure() => World.Current.Scene.Changed = true;
}
