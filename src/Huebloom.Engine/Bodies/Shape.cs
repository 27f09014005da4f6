using System.Numerics;

namespace Huebloom.Engine;

/// <summary>
/// The form by which an object is found under a point and against other shapes, whatever its picture.
/// Switched off, it can't be found.
/// </summary>
public abstract class Shape : Component
{
    /// <summary>From the middle of the object's rectangle.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>Two solid shapes can't pass each other: a moving body lands on what is solid. Others pass and are only told.</summary>
    public bool Solid { get; set; }

    internal abstract Outline Outline { get; }

    /// <summary>Layer, order in it, and turn: the place in the order of drawing.</summary>
    internal (int, int, int) Place { get; set; }

    /// <summary>The window that it is seen through, or none.</summary>
    internal Mask? Mask { get; set; }

    internal bool Touchable { get; set; }

    protected Vector2 Middle => Node.Corner + Node.Size / 2 + Offset;

    /// <summary>The topmost shape at a point of the screen, or none.</summary>
    public static Shape? At(Vector2 point)
    {
        var shapes = World.Scene.Shapes;
        for (int i = shapes.Count - 1; i >= 0; i--)
            if (shapes[i].Contains(point))
                return shapes[i];
        return null;
    }

    /// <summary>
    /// The topmost shape that a finger reaches at a point of the screen, or none. What lies under a button or a popup, behind the edge
    /// of a list, or takes no touches is not reached.
    /// </summary>
    public static Shape? Reached(Vector2 point) => World.Scene.Reached(point);

    /// <summary>Of all components of a kind that have a shape at one of the points, the one whose shape's middle is nearest to the first point.</summary>
    /// <param name="except">An object that doesn't count, such as the one that lies there.</param>
    public static T? Nearest<T>(Node? except, params ReadOnlySpan<Vector2> points) where T : class
    {
        (T? nearest, float least) = (null, float.MaxValue);
        foreach (var shape in World.Scene.Shapes)
        {
            float distance = Vector2.Distance(shape.Outline.Centre, points[0]);
            if (distance >= least || except != null && shape.Node.IsIn(except) || !shape.ContainsAny(points)) continue;
            if (shape.Node.GetAbove<T>() is { } found) (nearest, least) = (found, distance);
        }
        return nearest;
    }

    private bool ContainsAny(ReadOnlySpan<Vector2> points)
    {
        foreach (var point in points)
            if (Contains(point))
                return true;
        return false;
    }

    public virtual bool Contains(Vector2 point) => Outline.Contains(point);

    protected internal override void OnEnable() => Changes.Structure();

    protected internal override void OnDisable() => Changes.Structure();
}

/// <summary>A rectangle; as large as its object where no size is given.</summary>
public sealed class BoxShape : Shape
{
    public Vector2? Size { get; set; }

    /// <summary>A finger finds it only where its picture has colour, as with pieces that lie close together.</summary>
    public bool Inked { get; set; }

    internal override Outline Outline
    {
        get
        {
            var (matrix, half) = (Node.Matrix, (Size ?? Node.Size) / 2);
            return new Outline(Vector2.Transform(Middle, matrix), Vector2.TransformNormal(new(half.X, 0), matrix), Vector2.TransformNormal(new(0, half.Y), matrix), 0);
        }
    }

    public override bool Contains(Vector2 point)
    {
        if (!base.Contains(point)) return false;
        if (!Inked || Node.GetBelow<Image>() is not { Picture: { } picture } image) return true;
        var part = (image.Node.FromScreen(point) - image.Node.Corner) / image.Node.Size;
        return picture.IsInked(part.X, 1 - part.Y);
    }
}

/// <summary>A circle; it fits into its object's rectangle where no radius is given.</summary>
public sealed class CircleShape : Shape
{
    public float? Radius { get; set; }

    internal override Outline Outline
    {
        get
        {
            var matrix = Node.Matrix;
            float radius = Radius ?? Math.Min(Node.Size.X, Node.Size.Y) / 2;
            return new Outline(Vector2.Transform(Middle, matrix), default, default, radius * MathF.Sqrt(MathF.Abs(matrix.GetDeterminant())));
        }
    }
}
