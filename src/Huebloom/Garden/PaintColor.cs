using SkiaSharp;

namespace Huebloom;

/// <summary>What a child can paint with on the drawing board.</summary>
public enum PaintColor { Red, SkyBlue, Green, Yellow, Purple, Black, White, Orange, Pink, Brown, Gray, Blue }

public static class PaintColors
{
    private static readonly SKColor[] colorMap =
    [
        new(255, 0, 0), new(76, 204, 255), new(0, 255, 0), new(255, 255, 0), new(178, 51, 178), new(0, 0, 0),
        new(255, 255, 255), new(255, 128, 0), new(255, 191, 204), new(128, 64, 0), new(128, 128, 128), new(0, 0, 255),
    ];

    public static SKColor Ink(this PaintColor colour) => colorMap[(int)colour];
}
