using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>A thick line with round ends. It grows with a finger, or holds on to two objects wherever they go. It takes no touches.</summary>
public sealed class Line : Graphic
{
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, Style = SKPaintStyle.Stroke };
    private readonly List<Vector2> points = [];
    private Node? from, to;

    public float Width { get; set; } = 16;

    /// <summary>Of a shining stripe along the line; none: it is flat.</summary>
    public SKColor? Light { get; set; }

    /// <summary>Nothing is left of it.</summary>
    public void Clear()
    {
        points.Clear();
        from = to = null;
    }

    /// <summary>Grows to a place on the screen.</summary>
    public void Add(Vector2 screen) => points.Add(Node.FromScreen(screen));

    /// <summary>Leads from the middle of an object to a place on the screen, such as that of the finger.</summary>
    public void Reach(Node from, Vector2 screen)
    {
        Clear();
        this.from = from;
        Add(screen);
    }

    /// <summary>Joins the middles of two objects.</summary>
    public void Join(Node from, Node to)
    {
        Clear();
        (this.from, this.to) = (from, to);
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 size, float alpha)
    {
        using var way = Way(size);
        if (way.IsEmpty) return;
        Draw(Colour, Width, Vector2.Zero);
        if (Light is { } light) Draw(light, Width * 0.25f, new Vector2(-Width, -Width) * 0.16f);

        void Draw(SKColor colour, float width, Vector2 shift)
        {
            (paint.Color, paint.StrokeWidth) = (colour.WithAlpha((byte)(colour.Alpha * alpha)), width);
            canvas.Translate(shift.X, shift.Y);
            canvas.DrawPath(way, paint);
        }
    }

    protected internal override bool Covers(Vector2 point, Vector2 size) => false;

    protected internal override void OnDestroy() => paint.Dispose();

    private SKPath Way(Vector2 size)
    {
        using var way = new SKPathBuilder();
        bool begun = false;
        if (from.Alive()) Go(Node.FromScreen(from.Centre));
        foreach (var point in points) Go(point);
        if (to.Alive()) Go(Node.FromScreen(to.Centre));
        return way.Detach();

        // Drawings have y down and begin at the top left.
        void Go(Vector2 own)
        {
            var at = own - Node.Corner;
            if (begun) way.LineTo(at.X, size.Y - at.Y);
            else way.MoveTo(at.X, size.Y - at.Y);
            begun = true;
        }
    }
}
