using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>
/// A picture and the ink that a brush lays on it like coloured glass: white glass changes nothing, on white every other colour shows,
/// and where there is no glass the picture is gone. Where white is to be coloured, lines and colours of the picture lie above the glass.
/// Only the part that a stroke touched is put together anew.
/// </summary>
internal sealed class PaintedSheet : IDisposable
{
    /// <summary>No sheet has more pixels to one side; on huge screens it is drawn a little larger.</summary>
    private const float MostPixels = 1100;

    /// <summary>Every third point in both directions is enough to know how much is left.</summary>
    private const int Grain = 3;

    private const byte White = 242;

    private const uint Untouched = uint.MaxValue;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKPaint glass = new() { BlendMode = SKBlendMode.Modulate }, anew = new() { BlendMode = SKBlendMode.Src };
    private readonly List<int> work = [];
    private bool? worksOnWhite;
    private readonly SKBitmap ink, together;
    private readonly SKBitmap? picture;
    private SKBitmap? above;
    private readonly float scale;
    private SKImage? seen;
    private float? left;

    /// <summary>May be made on any thread.</summary>
    /// <param name="colours">The work is to colour what is white, not to wipe away all that there is.</param>
    public PaintedSheet(Picture? picture, Vector2 size, float pixelsPerUnit, bool colours)
    {
        scale = Math.Min(pixelsPerUnit, MostPixels / Math.Max(size.X, size.Y));
        ink = new SKBitmap(new SKImageInfo(Math.Max(1, (int)MathF.Ceiling(size.X * scale)), Math.Max(1, (int)MathF.Ceiling(size.Y * scale))));
        this.picture = picture?.Copy(ink.Width, ink.Height);
        together = this.picture == null ? ink : new SKBitmap(ink.Info);
        Size = size;
        if (this.picture != null) FindWork(this.picture, colours);
        Clean();
    }

    public Vector2 Size { get; }

    public bool HasWork => work.Count > 0;

    /// <summary>The part of the work that is not done yet; 1 where there is none to do.</summary>
    public float Left => left ??= work.Count == 0 ? 1 : CountLeft() / (float)work.Count;

    /// <summary>Lets something be painted that lies inside a rectangle.</summary>
    /// <param name="colours">The work is to colour what is white, not to wipe away all that there is.</param>
    public void Paint(SKRect inside, bool colours, Action<SKCanvas> paint)
    {
        if (picture != null && worksOnWhite != colours) FindWork(picture, colours);
        using (var canvas = new SKCanvas(ink))
        {
            canvas.Scale(scale);
            paint(canvas);
        }
        Forget();
        var part = SKRectI.Ceiling(new SKRect(inside.Left * scale - 1, inside.Top * scale - 1, inside.Right * scale + 1, inside.Bottom * scale + 1));
        if (picture != null && part.IntersectsWith(ink.Info.Rect)) PutTogether(SKRectI.Intersect(part, ink.Info.Rect));
    }

    public void Draw(SKCanvas canvas, SKRect into, SKPaint paint, bool atRest)
    {
        seen ??= Look(together, together.Info.Rect);
        if (atRest && Picture.WholePixels(canvas.TotalMatrix, into, seen) is { } corner)
        {
            canvas.ResetMatrix();
            canvas.DrawImage(seen, corner, SKSamplingOptions.Default, paint);
        }
        else canvas.DrawImage(seen, into, Smooth, paint);
    }

    public bool IsLeft(float x, float y) => ink.GetPixel((int)(x * scale), (int)(y * scale)) == SKColors.White;

    public byte[] Save()
    {
        using var file = ink.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    private void PutTogether(SKRectI part)
    {
        using var canvas = new SKCanvas(together);
        Lay(picture!, anew);
        Lay(ink, glass);
        if (above != null) Lay(above, null);

        void Lay(SKBitmap layer, SKPaint? paint)
        {
            using var seen = Look(layer, part);
            canvas.DrawImage(seen, part.Left, part.Top, SKSamplingOptions.Default, paint);
        }
    }

    // No copy: it shows what is in the bitmap as long as that lives.
    private static SKImage Look(SKBitmap bitmap, SKRectI part)
    {
        using var all = bitmap.PeekPixels();
        using var pixels = all.ExtractSubset(part);
        return SKImage.FromPixels(pixels);
    }

    private void FindWork(SKBitmap picture, bool isWhite)
    {
        worksOnWhite = isWhite;
        above?.Dispose();
        above = isWhite ? WithoutWhite(picture) : null;
        work.Clear();
        var points = Points(picture);
        for (int y = Grain / 2; y < picture.Height; y += Grain)
            for (int x = Grain / 2; x < picture.Width; x += Grain)
            {
                int point = y * picture.Width + x;
                if (isWhite ? IsWhite(points[point]) : points[point] != 0) work.Add(point);
            }
    }

    // Edges are soft: what touches the white goes with it, and shines through the glass.
    private static SKBitmap WithoutWhite(SKBitmap picture)
    {
        var rest = picture.Copy();
        Span<uint> points = Points(picture), left = Points(rest);
        int row = picture.Width;
        ReadOnlySpan<int> near = [0, -1, 1, -2, 2, -row, row, -2 * row, 2 * row];
        for (int point = 2 * row; point < points.Length - 2 * row; point++)
            if (IsWhite(points[point]))
                foreach (int step in near)
                    left[point + step] = 0;
        return rest;
    }

    private static Span<uint> Points(SKBitmap bitmap) => MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());

    // Three colours and alpha, in whatever order.
    private static bool IsWhite(uint point) => (byte)point > White && (byte)(point >> 8) > White && (byte)(point >> 16) > White && point >> 24 > White;

    private int CountLeft()
    {
        var points = Points(ink);
        int count = 0;
        foreach (int point in work)
            if (points[point] == Untouched)
                count++;
        return count;
    }

    /// <summary>The ink is gone, the picture is whole.</summary>
    public void Clean()
    {
        ink.Erase(SKColors.White);
        if (picture != null) PutTogether(ink.Info.Rect);
        Forget();
    }

    private void Forget()
    {
        seen?.Dispose();
        (seen, left) = (null, null);
    }

    public void Dispose()
    {
        Forget();
        ink.Dispose();
        together.Dispose();
        picture?.Dispose();
        above?.Dispose();
        glass.Dispose();
        anew.Dispose();
    }
}
