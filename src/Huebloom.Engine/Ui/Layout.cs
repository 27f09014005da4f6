using System.Numerics;
using System.Runtime.CompilerServices;

namespace Huebloom.Engine;

public enum Fit { None, Width, Height, Both }

/// <summary>
/// Puts the shown children of its object in order. It does so when children come, go or change their size;
/// in between the game may move them about.
/// </summary>
public abstract class Layout : Component, ILayout
{
    private readonly List<Node> items = [];
    private int arranged;

    /// <summary>Free space inside the edges: left, top, right, bottom.</summary>
    public Vector4 Padding { get; set; }

    /// <summary>Where the children stand in the space that is left over: 0 1 is the upper left, 0.5 0.5 the middle.</summary>
    public Vector2 Align { get; set; } = new(0, 1);

    /// <summary>Lets the object become as wide or high as its children need.</summary>
    public Fit Fit { get; set; }

    /// <summary>The children that take part, in order.</summary>
    protected IReadOnlyList<Node> Items => items;

    /// <summary>The space between the padding.</summary>
    protected Vector2 Inside => Node.Size - new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);

    protected internal override void OnEnable() => arranged = 0;

    public bool Arrange()
    {
        items.Clear();
        for (int i = 0; i < Node.Children.Count; i++)
            if (Node.Children[i].Active)
                items.Add(Node.Children[i]);
        if (State() == arranged) return false;
        var needed = Measure();
        var wanted = needed + new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
        if (Fit is Fit.Width or Fit.Both) Node.Size = Node.Size with { X = wanted.X };
        if (Fit is Fit.Height or Fit.Both) Node.Size = Node.Size with { Y = wanted.Y };
        var free = Inside - needed;
        Place(new Vector2(Padding.X + free.X * Align.X, Padding.Y + free.Y * (1 - Align.Y)));
        arranged = State();
        return true;
    }

    /// <summary>The size of all children in their order; may give them another size first.</summary>
    protected abstract Vector2 Measure();

    /// <summary>Puts the children in their places, the first one at this point from the upper left corner.</summary>
    protected abstract void Place(Vector2 start);

    /// <summary>The settings of this kind of layout.</summary>
    protected abstract int Settings();

    /// <summary>Puts one child at a point from the upper left corner, y down.</summary>
    protected void Put(Node child, float left, float top)
    {
        var size = child.Size;
        var corner = new Vector2(left, Node.Size.Y - top - size.Y);
        child.LocalPosition = Node.Corner + corner + child.Pivot * size;
    }

    private int State()
    {
        var state = new HashCode();
        state.Add(HashCode.Combine(Padding, Align, Fit, Node.Size, Settings()));
        foreach (var item in items)
        {
            state.Add(RuntimeHelpers.GetHashCode(item));
            state.Add(item.Size);
        }
        return state.ToHashCode();
    }
}
