using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>A picture that a brush wipes away, dab by dab, so that what lies under it comes out.</summary>
public sealed class WipedImage : Graphic, INaturalSize
{
    // So near to the right and the upper edge the whole square goes, so that no rim is left.
    private const int RightMargin = 50, UpperMargin = 10;

    private readonly SKPaint whole = new(), remains = new() { BlendMode = SKBlendMode.DstIn };
    private Picture? picture;
    private SKBitmap? mask;
    private SKImage? seen;

    /// <summary>Another one is whole.</summary>
    public Picture? Picture
    {
        get => picture;
        set
        {
            picture = value;
            Renew();
        }
    }

    /// <summary>The side of a dab, which is round.</summary>
    public int Brush { get; set; } = 100;

    public Vector2? NaturalSize => picture == null ? null : new Vector2(picture.Width, picture.Height);

    /// <summary>The picture is whole again.</summary>
    public void Renew()
    {
        mask?.Dispose();
        mask = null;
        Forget();
    }

    /// <summary>Whether the picture is still there at a point of its own, from the lower left.</summary>
    public bool IsLeft(int x, int y) => mask == null || mask.GetPixel(x, mask.Height - 1 - y).Alpha > 0;

    /// <summary>One dab with the brush at a place on the screen.</summary>
    public void Wipe(Vector2 screen)
    {
        if (picture == null) return;
        mask ??= NewMask(picture);
        var at = (Node.FromScreen(screen) - Node.Corner) / Node.Size * new Vector2(mask.Width, mask.Height);
        if (float.IsNaN(at.X)) return;
        int left = (int)Math.Max(0, at.X) - Brush / 2, low = (int)Math.Max(0, at.Y) - Brush / 2;
        bool square = left < 0 || left > mask.Width - RightMargin || low < 0 || low > mask.Height - UpperMargin;
        left = Math.Max(0, Math.Min(Math.Max(0, left), mask.Width - Brush));
        low = Math.Max(0, Math.Min(Math.Max(0, low), mask.Height - Brush));
        Clear(mask, SKRect.Create(left, mask.Height - low - Brush, Brush, Brush), square);
        Forget();
    }

    protected override void Draw(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (picture == null) return;
        var box = SKRect.Create(size.X, size.Y);
        whole.Color = SKColors.White.WithAlpha((byte)(alpha * Colour.Alpha));
        if (mask == null)
        {
            picture.Draw(canvas, box, whole);
            return;
        }
        int saved = canvas.SaveLayer(box, whole);
        picture.Draw(canvas, box);
        canvas.DrawImage(seen ??= SKImage.FromBitmap(mask), box, new SKSamplingOptions(SKFilterMode.Linear), remains);
        canvas.RestoreToCount(saved);
    }

    private static SKBitmap NewMask(Picture picture)
    {
        var mask = new SKBitmap(new SKImageInfo((int)MathF.Ceiling(picture.Width), (int)MathF.Ceiling(picture.Height)));
        mask.Erase(SKColors.White);
        return mask;
    }

    private static void Clear(SKBitmap mask, SKRect dab, bool square)
    {
        using var canvas = new SKCanvas(mask);
        using var hole = new SKPaint { BlendMode = SKBlendMode.Clear };
        if (square) canvas.DrawRect(dab, hole);
        else canvas.DrawOval(dab, hole);
    }

    private void Forget()
    {
        seen?.Dispose();
        seen = null;
    }

    protected override void OnDestroy()
    {
        Renew();
        whole.Dispose();
        remains.Dispose();
    }
}
