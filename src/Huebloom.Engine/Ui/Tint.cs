using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>The paint for one picture on the screen: white shows it as it was drawn, other colours are multiplied with it.</summary>
internal sealed class Tint
{
    [ThreadStatic] private static SKPaint? brush;
    private SKColor mixed = SKColors.White;
    private SKColorFilter? filter;

    public SKPaint Paint(SKColor colour, float alpha, bool multiply)
    {
        brush ??= new SKPaint { IsAntialias = true };
        byte cover = (byte)MathF.Round(colour.Alpha * Math.Clamp(alpha, 0, 1));
        brush.Color = multiply ? SKColors.White.WithAlpha(cover) : colour.WithAlpha(cover);
        brush.ColorFilter = multiply ? Filter(colour.WithAlpha(255)) : null;
        return brush;
    }

    private SKColorFilter? Filter(SKColor colour)
    {
        if (colour == mixed) return filter;
        mixed = colour;
        filter = colour == SKColors.White ? null : SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
        return filter;
    }
}
