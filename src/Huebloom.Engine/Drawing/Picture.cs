using System.Numerics;
using System.Xml.Linq;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>A picture as the game shows it: found by its path, measured in units of the layout, crisp at every size.</summary>
public sealed class Picture
{
    /// <summary>Part of its size at rest up to which a picture may still be missing.</summary>
    private const float Tiny = 0.2f;

    private const string Noted = "data-";

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly PictureStore store;
    private readonly Recipe recipe;
    private readonly SKRect box;
    private readonly float unit;
    private readonly bool isCut;
    private readonly Dictionary<string, string> notes;
    private SKPicture? recorded;

    /// <exception cref="FormatException">The drawing does not say how large it is.</exception>
    internal Picture(PictureStore store, Recipe recipe, XElement drawing)
    {
        this.store = store;
        this.recipe = recipe;
        Path = recipe.Path;
        Name = Path[(Path.LastIndexOf('/') + 1)..];
        box = recipe.Box ?? SvgReader.Sheet(drawing);
        unit = recipe.Size == 0 ? 1 : recipe.Size / Math.Max(box.Width, box.Height);
        isCut = drawing.Attribute("overflow")?.Value == "hidden";
        Width = box.Width * unit;
        Height = box.Height * unit;
        Slice = PictureSlice.Read(drawing.Attribute("data-slice")?.Value) * unit;
        notes = drawing.Attributes().Where(attribute => attribute.Name.LocalName.StartsWith(Noted, StringComparison.Ordinal)).ToDictionary(note => note.Name.LocalName, note => note.Value);
        Shelf = new RasterShelf(this, store);
    }

    /// <summary>The path by which code and templates ask for it.</summary>
    public string Path { get; }

    /// <summary>The last part of the path.</summary>
    public string Name { get; }

    public float Width { get; }
    public float Height { get; }

    /// <summary>The borders that keep their size when the picture is stretched; none for most pictures.</summary>
    public PictureSlice Slice { get; }

    /// <summary>What the drawing says of itself for the game, in an attribute "data-" and this name; none when it says nothing.</summary>
    public string? Note(string name) => notes.GetValueOrDefault(Noted + name);

    internal RasterShelf Shelf { get; }

    /// <summary>What it draws is known. It isn't when nobody has asked yet, or when its drawing could not be read.</summary>
    internal bool IsRead => recorded != null;

    /// <summary>Where frames are seen, another thread begins to paint it for this size.</summary>
    internal void Prepare(Vector2 size)
    {
        if (store.Frame > 0) Shelf.Begin(Stretch(size.X, size.Y) * store.Scale);
    }

    /// <summary>
    /// Draws the whole picture into a rectangle, in coordinates that run down. At rest it lies on whole pixels: that is
    /// crisp, and several times quicker where no graphics card paints. What moves would tremble there.
    /// </summary>
    public void Draw(SKCanvas canvas, SKRect into, SKPaint? paint = null, bool atRest = false)
    {
        // Nobody waits for what is still beyond the window's edge.
        if (Shelf.IsComing && canvas.QuickReject(into)) return;
        float x = into.Width / Width, y = into.Height / Height;
        if (Raster(canvas, Stretch(into.Width, into.Height), atRest) is not { } raster) return;
        var area = raster.Area;
        var place = SKRect.Create(into.Left + area.Left * x, into.Top + area.Top * y, area.Width * x, area.Height * y);
        if (atRest && WholePixels(canvas.TotalMatrix, place, raster.Image) is { } corner)
        {
            int saved = canvas.Save();
            canvas.ResetMatrix();
            canvas.DrawImage(raster.Image, corner, SKSamplingOptions.Default, paint);
            canvas.RestoreToCount(saved);
        }
        else
        {
            bool soft = paint?.IsAntialias == true;
            if (soft && raster.EndsSoftly) paint!.IsAntialias = false;
            canvas.DrawImage(raster.Image, place, Smooth, paint);
            if (soft) paint!.IsAntialias = true;
        }
    }

    /// <summary>The pixel for an image's corner; none when it is turned, mirrored or stretched, or too small for its place, where a gap would show.</summary>
    internal static SKPoint? WholePixels(SKMatrix m, SKRect place, SKImage image)
    {
        if (m is not { SkewX: 0, SkewY: 0, ScaleX: > 0, ScaleY: > 0 }) return null;
        var pixels = m.MapRect(place);
        if (image.Width - pixels.Width is < -0.02f or > 1 || image.Height - pixels.Height is < -0.02f or > 1) return null;
        return new SKPoint(MathF.Floor(pixels.Left + 0.5f), MathF.Floor(pixels.Top + 0.5f));
    }

    /// <summary>Draws it stretched in its middle only: corners keep their size, sides their thickness.</summary>
    public void DrawSliced(SKCanvas canvas, SKRect into, SKPaint? paint = null)
    {
        if (Slice.IsEmpty)
        {
            Draw(canvas, into, paint);
            return;
        }
        if (Raster(canvas, 1) is not { } raster) return;
        var (area, image) = (raster.Area, raster.Image);
        float x = image.Width / area.Width, y = image.Height / area.Height;
        var middle = new SKRectI(
            (int)((Slice.Left - area.Left) * x), (int)((Slice.Top - area.Top) * y),
            (int)((Width - Slice.Right - area.Left) * x), (int)((Height - Slice.Bottom - area.Top) * y));
        int saved = canvas.Save();
        canvas.Translate(into.Left + area.Left, into.Top + area.Top);
        canvas.Scale(1 / x, 1 / y);
        canvas.DrawImageNinePatch(image, middle, new SKRect(0, 0, (into.Width - Width + area.Width) * x, (into.Height - Height + area.Height) * y), SKFilterMode.Linear, paint);
        canvas.RestoreToCount(saved);
    }

    /// <summary>Fills a rectangle with the picture again and again at its own size, from the upper left.</summary>
    public void DrawTiled(SKCanvas canvas, SKRect into, SKPaint paint) =>
        DrawWindow(canvas, into, new SKRect(0, 0, into.Width / Width, into.Height / Height), paint);

    /// <summary>
    /// Fills a rectangle with what a window over the endlessly repeated picture shows; the window is told in parts of
    /// the picture, so (0, 0, 1, 1) is the whole and (0.5, 0, 1.5, 1) starts in its middle.
    /// </summary>
    public void DrawWindow(SKCanvas canvas, SKRect into, SKRect window, SKPaint paint, bool atRest = false)
    {
        float width = into.Width / window.Width, height = into.Height / window.Height;
        int saved = canvas.Save();
        canvas.ClipRect(into);
        // Soft edges would let what lies behind shine through where two images meet.
        bool soft = paint.IsAntialias;
        paint.IsAntialias = false;
        // A few whole images are painted many times quicker than an endless one.
        for (float row = MathF.Floor(window.Top); row < window.Bottom; row++)
            for (float column = MathF.Floor(window.Left); column < window.Right; column++)
                Draw(canvas, SKRect.Create(into.Left + (column - window.Left) * width, into.Top + (row - window.Top) * height, width, height), paint, atRest);
        paint.IsAntialias = soft;
        canvas.RestoreToCount(saved);
    }

    /// <summary>Whether the picture has colour at a point told in parts of its size, from the upper left.</summary>
    public bool IsInked(float x, float y)
    {
        if (Shelf.For(store.Scale, store.Scale, rests: false) is not { } raster) return false;
        var (area, image) = (raster.Area, raster.Image);
        int left = (int)((x * Width - area.Left) * image.Width / area.Width), top = (int)((y * Height - area.Top) * image.Height / area.Height);
        using var spot = new SKBitmap(new SKImageInfo(1, 1));
        using var pixel = spot.PeekPixels();
        return image.ReadPixels(pixel, left, top) && pixel.GetPixelColor(0, 0).Alpha > 25;
    }

    /// <summary>Paints the picture into a bitmap of this size, to be looked at or painted on; safe on any thread.</summary>
    public SKBitmap Copy(int width, int height)
    {
        var copy = new SKBitmap(new SKImageInfo(width, height));
        copy.Erase(SKColors.Transparent);
        using var painted = Paint(width / Width);
        if (painted == null) return copy;
        using var canvas = new SKCanvas(copy);
        canvas.Scale(width / Width, height / Height);
        canvas.DrawImage(painted.Image, painted.Area, Smooth);
        return copy;
    }

    /// <summary>Paints the picture at so many pixels a unit; safe on any thread.</summary>
    internal Raster? Paint(float scale)
    {
        if (Recorded() is not { } drawing) return null;
        var inked = drawing.CullRect;
        if (isCut) inked = SKRect.Intersect(inked, box);
        var area = new SKRect((inked.Left - box.Left) * unit, (inked.Top - box.Top) * unit, (inked.Right - box.Left) * unit, (inked.Bottom - box.Top) * unit);
        return Engine.Raster.Paint(area, Width, Height, scale, canvas =>
        {
            canvas.Scale(unit);
            canvas.Translate(-box.Left, -box.Top);
            canvas.DrawPicture(drawing);
        });
    }

    /// <summary>Lets go of everything that was not drawn since a frame.</summary>
    internal void Forget(int since)
    {
        Shelf.Forget(since);
        if (Shelf is { Bytes: 0, IsBlank: false }) recorded = null;
    }

    private float Stretch(float width, float height) => MathF.Sqrt(Math.Abs(width / Width * height / Height));

    private SKPicture? Recorded()
    {
        lock (Shelf) return recorded ??= store.Record(recipe);
    }

    /// <summary>The image to draw with on this canvas, where it is stretched by so much.</summary>
    internal Raster? Raster(SKCanvas canvas, float stretch, bool atRest = false)
    {
        var m = canvas.TotalMatrix;
        float scale = stretch * MathF.Sqrt(MathF.Abs(m.ScaleX * m.ScaleY - m.SkewX * m.SkewY));
        float whole = stretch * store.Scale;
        // What appears by growing is not missed while it is tiny.
        if (scale <= 0 || Shelf.IsComing && scale < whole * Tiny) return null;
        var raster = Shelf.For(scale, whole, atRest);
        raster?.GoTo(canvas);
        return raster;
    }
}
