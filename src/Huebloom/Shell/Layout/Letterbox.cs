using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>Calm bars above and below a picture that would be too square, beside one that would be too long.</summary>
public static class Letterbox
{
    private const float MostSquare = 1.4f, Longest = 2.6f;

    private static readonly SKColor Bars = new(0x2A, 0x10, 0x30);

    public static void Fit()
    {
        World.Current.Scene.Background = Bars;
        var device = World.Current.Device;
        float aspect = (float)device.Width / device.Height;
        float height = aspect <= (device.IsMultiWindow ? 1.2f : 1.05f) ? aspect / MostSquare : 1;
        float width = aspect > 2.85f ? Longest / aspect : 1;
        device.SetViewport((1 - width) / 2, (1 - height) / 2, width, height);
    }
}
