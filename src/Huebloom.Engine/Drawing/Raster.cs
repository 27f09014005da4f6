using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>A picture painted once at one size, to be drawn as an image from then on.</summary>
internal sealed class Raster : IDisposable
{
    /// <summary>No image is larger than this to one side; on huge screens a background is drawn a little larger than painted.</summary>
    private const float MostPixels = 2800;

    /// <summary>Several cores share the work on a large picture, each at least this much.</summary>
    private const int PixelsOfBand = 200_000;

    private bool isOnCard;

    private Raster(SKImage image, SKRect area, float scale, bool endsSoftly) => (Image, Area, Scale, EndsSoftly) = (image, area, scale, endsSoftly);

    public SKImage Image { get; private set; }

    /// <summary>Where the image lies, in the picture's units; an empty margin is not kept.</summary>
    public SKRect Area { get; }

    /// <summary>Pixels a unit, as they were asked for.</summary>
    public float Scale { get; }

    /// <summary>A clear pixel runs all around it: turned, or between two pixels, it ends softly by itself, in half the time that soft edges take.</summary>
    public bool EndsSoftly { get; }

    /// <summary>The last frame in which it was drawn.</summary>
    public int LastFrame { get; set; }

    public long Bytes => (long)Image.Width * Image.Height * 4;

    /// <summary>Paints the inked part of a picture of that size; none when nothing is inked.</summary>
    public static Raster? Paint(SKRect inked, float width, float height, float scale, Action<SKCanvas> paint)
    {
        if (inked.Width <= 0 || inked.Height <= 0) return null;
        float asked = scale;
        scale = Math.Min(scale, MostPixels / Math.Max(inked.Width, inked.Height));
        bool isFull = IsFull(inked.Left, inked.Right, width, scale), isHigh = IsFull(inked.Top, inked.Bottom, height, scale);
        var (left, right, wide) = Fit(inked.Left, inked.Right, isFull ? width : null, scale);
        var (top, bottom, high) = Fit(inked.Top, inked.Bottom, isHigh ? height : null, scale);
        var info = new SKImageInfo(wide, high);
        IntPtr pixels = PixelRoom.Take(info.BytesSize, out var room);
        int bands = Math.Clamp(wide * high / PixelsOfBand, 1, Environment.ProcessorCount);
        if (bands == 1) PaintBand(0);
        else Parallel.For(0, bands, PaintBand);
        using var painted = new SKPixmap(info, pixels);
        var image = SKImage.FromPixels(painted, static (_, room) => PixelRoom.Give((IntPtr)room), room);
        return new Raster(image, new SKRect(left, top, right, bottom), asked, endsSoftly: !isFull && !isHigh);

        void PaintBand(int number)
        {
            int from = high * number / bands, to = high * (number + 1) / bands;
            using var band = SKSurface.Create(info.WithSize(wide, to - from), pixels + from * info.RowBytes, info.RowBytes);
            band.Canvas.Clear();
            band.Canvas.Translate(0, -from);
            band.Canvas.Scale(wide / (right - left), high / (bottom - top));
            band.Canvas.Translate(-left, -top);
            paint(band.Canvas);
        }
    }

    /// <summary>Moves the image to the graphics card that a canvas paints with, if any; two copies would take twice the memory.</summary>
    public void GoTo(SKCanvas canvas)
    {
        if (isOnCard || canvas.Context is not GRContext card || Image.ToTextureImage(card) is not { } moved) return;
        Dispose();
        (Image, isOnCard) = (moved, true);
    }

    public void Dispose() => Image.Dispose();

    private static bool IsFull(float from, float to, float size, float scale) => MathF.Abs(from * scale) < 0.5f && MathF.Abs((to - size) * scale) < 0.5f;

    // Whole pixels around the ink, and a clear one. What is inked from side to side ends exactly there, so that it joins its neighbour.
    private static (float From, float To, int Pixels) Fit(float from, float to, float? full, float scale)
    {
        if (full is { } size) return (0, size, Math.Max(1, (int)MathF.Ceiling(size * scale - 0.01f)));
        float first = MathF.Floor(from * scale) - 1, last = MathF.Max(first + 2, MathF.Ceiling(to * scale)) + 1;
        return (first / scale, last / scale, (int)(last - first));
    }
}
