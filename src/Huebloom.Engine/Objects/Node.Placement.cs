using System.Numerics;

namespace Huebloom.Engine;

// Where an object is. Units are those of the canvas (1136 x 640), y up. The rectangle hangs on its parent's by anchors.
public sealed partial class Node
{
    private Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), position, sizeDelta = new(100), scale = Vector2.One, squash = Vector2.One;
    private float turn, alpha = 1;
    private bool stale = true, isReversed, isFlipped;
    private Matrix3x2 matrix;
    private Vector2 size, local;
    private float shownAlpha;

    /// <summary>Lower left anchor as a fraction of the parent's rectangle.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    /// <summary>Upper right anchor; where it differs from the lower left one the rectangle stretches with its parent.</summary>
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>The point of the own rectangle (0..1) that is placed, turned about and scaled about.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>The anchored position: from the anchors to the pivot.</summary>
    public Vector2 Position { get => position; set => Set(ref position, value); }

    public float X { get => position.X; set => Position = new Vector2(value, position.Y); }

    public float Y { get => position.Y; set => Position = new Vector2(position.X, value); }

    /// <summary>The size, less the distance of the anchors.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    public Vector2 Scale { get => scale; set => Set(ref scale, value); }

    /// <summary>How a control gives way under a finger, standing on its lower edge. It comes on top of <see cref="Scale"/>, which belongs to the game.</summary>
    internal Vector2 Squash { get => squash; set => Set(ref squash, value); }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Turn { get => turn; set => Set(ref turn, value); }

    /// <summary>
    /// Its children stand from right to left: what hung on the left edge hangs on the right one. Each of them stays the right way round,
    /// and all numbers in templates and code go on meaning the usual order.
    /// </summary>
    public bool IsReversed
    {
        get => isReversed;
        set
        {
            if (isReversed == value) return;
            isReversed = value;
            foreach (var child in children) child.Moved();
        }
    }

    /// <summary>It is seen as in a mirror, in its place and with all below it, as an arrow that points to the other side.</summary>
    public bool IsFlipped { get => isFlipped; set => Set(ref isFlipped, value); }

    /// <summary>Fades the object with all its children.</summary>
    public float Alpha { get => alpha; set => Set(ref alpha, value); }

    /// <summary>The rectangle's size now.</summary>
    public Vector2 Size
    {
        get { Refresh(); return size; }
        set => SizeDelta = value - (anchorMax - anchorMin) * ParentSize;
    }

    /// <summary>From the parent's pivot to the own pivot.</summary>
    public Vector2 LocalPosition
    {
        get { Refresh(); return local; }
        set => Position = value - AnchorPoint;
    }

    /// <summary>Where the pivot is on the screen: canvas units from the middle. 64 of them are one world unit.</summary>
    public Vector2 ScreenPosition
    {
        get => Matrix.Translation;
        set
        {
            // Below an object of no size every place is the same one.
            var place = Parent?.FromScreen(value) ?? value;
            if (!float.IsNaN(place.X)) LocalPosition = OnItsSide(place);
        }
    }

    /// <summary>From own units, measured from the pivot, to the screen.</summary>
    public Matrix3x2 Matrix
    {
        get { Refresh(); return matrix; }
    }

    /// <summary>The own alpha times those of all parents.</summary>
    public float ShownAlpha
    {
        get { Refresh(); return shownAlpha; }
    }

    /// <summary>The lower left corner of the rectangle, measured from the pivot.</summary>
    public Vector2 Corner => -pivot * Size;

    /// <summary>The middle of the rectangle on the screen.</summary>
    public Vector2 Centre => ToScreen(Corner + Size / 2);

    public Vector2 ToScreen(Vector2 own) => Vector2.Transform(own, Matrix);

    /// <summary>A point of the screen in own units, measured from the pivot.</summary>
    public Vector2 FromScreen(Vector2 screen) =>
        Matrix3x2.Invert(Matrix, out var back) ? Vector2.Transform(screen, back) : new Vector2(float.NaN);

    public bool Contains(Vector2 screen)
    {
        var from = FromScreen(screen) - Corner;
        return from.X >= 0 && from.Y >= 0 && from.X <= Size.X && from.Y <= Size.Y;
    }

    /// <summary>Fills the parent's rectangle, whatever its size.</summary>
    public void Stretch()
    {
        (AnchorMin, AnchorMax, Position, SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
    }

    private Vector2 ParentSize => Parent?.Size ?? Vector2.Zero;

    private Vector2 AnchorPoint => (anchorMin + (anchorMax - anchorMin) * pivot - (Parent?.pivot ?? Vector2.Zero)) * ParentSize;

    // The same rectangle as seen in a mirror in the middle of the parent; seen twice, it is the first one.
    private Vector2 OnItsSide(Vector2 place) => Parent is { IsReversed: true } around
        ? place with { X = (1 - 2 * around.pivot.X) * around.Size.X - (1 - 2 * pivot.X) * size.X * scale.X - place.X }
        : place;

    private void HangInPlace(Node parent)
    {
        Squash = Vector2.One;
        var (place, whole) = (ScreenPosition, Matrix);
        Hang(parent);
        if (!Matrix3x2.Invert(parent.Matrix, out var back)) return;
        var own = whole * back;
        // What is mirrored is so from left to right, and not upside down and turned.
        float side = own.GetDeterminant() < 0 ? -1 : 1, width = new Vector2(own.M11, own.M12).Length();
        Scale = new Vector2(width * side, own.GetDeterminant() * side / Math.Max(width, 1e-6f));
        Turn = MathF.Atan2(own.M12 * side, own.M11 * side) * 180 / MathF.PI;
        ScreenPosition = place;
    }

    private void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value) || this == Nothing) return;
        field = value;
        Moved();
    }

    // An object that is stale has only stale ones below it.
    internal void Moved()
    {
        if (stale) return;
        stale = true;
        foreach (var child in children) child.Moved();
    }

    private void Refresh()
    {
        if (!stale) return;
        var above = ParentSize;
        size = (anchorMax - anchorMin) * above + sizeDelta;
        local = AnchorPoint + position;
        matrix = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(OnItsSide(local));
        if (isFlipped) matrix = Matrix3x2.CreateScale(-1, 1, (new Vector2(0.5f) - pivot) * size) * matrix;
        if (squash != Vector2.One) matrix = Matrix3x2.CreateScale(squash, new Vector2(0.5f, 0) * size - pivot * size) * matrix;
        if (Parent != null) matrix *= Parent.Matrix;
        shownAlpha = alpha * (Parent?.ShownAlpha ?? 1);
        stale = false;
    }
}
