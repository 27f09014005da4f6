using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>A component that can be seen. It draws into its object's rectangle: x to the right, y down, (0, 0) at the top left.</summary>
public abstract class Graphic : Component
{
    private bool touchable = true;

    public SKColor Colour { get; set; } = SKColors.White;

    /// <summary>The own alpha, 0..1, without that of the object and its parents.</summary>
    public float Alpha
    {
        get => Colour.Alpha / 255f;
        set => Colour = Colour.WithAlpha((byte)Math.Clamp(MathF.Round(value * 255), 0, 255));
    }

    /// <summary>Switched off, touches go through to what lies below.</summary>
    public bool Touchable
    {
        get => touchable;
        set => touchable = value;
    }

    /// <summary>Where frames are seen, other threads begin to paint what this needs to appear at once.</summary>
    public virtual void Prepare() { }

    /// <summary>The same for what is drawn in this very frame, and for no more.</summary>
    protected internal virtual void PrepareNow(SKCanvas canvas, Vector2 size) => Prepare();

    /// <summary>The same for all that will be seen when a hidden object is shown.</summary>
    public static void Prepare(Node hidden) => Prepare(hidden, static child => child.Active);

    /// <summary>The same for all that is shown now or later.</summary>
    public static void PrepareAll(Node node) => Prepare(node, static _ => true);

    private static void Prepare(Node node, Func<Node, bool> wanted)
    {
        foreach (var component in node.Components) (component as Graphic)?.Prepare();
        foreach (var child in node.Children)
            if (wanted(child))
                Prepare(child, wanted);
    }

    /// <summary>Paints the picture of this moment and changes nothing that is played. <paramref name="alpha"/> is that of the object and its parents.</summary>
    protected internal abstract void Draw(SKCanvas canvas, Vector2 size, float alpha);

    /// <summary>Whether a point in drawing units (y down from the top left) belongs to the picture.</summary>
    protected internal virtual bool Covers(Vector2 point, Vector2 size) => point.X >= 0 && point.Y >= 0 && point.X <= size.X && point.Y <= size.Y;
}

/// <summary>Shows what lies below its object only inside its rectangle (or its rounded corners).</summary>
public sealed class Mask : Component
{
    public float Corner { get; set; }

    protected internal override void OnEnable() => Changes.Structure();

    protected internal override void OnDisable() => Changes.Structure();
}
