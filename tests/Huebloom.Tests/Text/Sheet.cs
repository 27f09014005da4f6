using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Text;

/// <summary>A sheet of paper for texts, to be measured by tests and looked at by people: it is kept as a PNG beside the tests.</summary>
internal sealed class Sheet : IDisposable
{
    [ThreadStatic] private static FontSet? fonts;

    private readonly SKBitmap pixels;
    private readonly SKCanvas canvas;

    public Sheet(int width, int height)
    {
        pixels = new SKBitmap(width, height);
        canvas = new SKCanvas(pixels);
        canvas.Clear(SKColors.White);
    }

    /// <summary>The game's typefaces, as brought by tools/fonts/fetch.</summary>
    public static FontSet Fonts => fonts ??= new FontSet(Path.Combine(Options.FindContent(), "fonts"));

    public TextLayout Write(string text, TextStyle style, SKRect box, SKColor colour, float outline = 0)
    {
        var layout = new TextLayout(Fonts, text, style, box.Size);
        canvas.Save();
        canvas.Translate(box.Left, box.Top);
        layout.Draw(canvas, colour, SKColors.MidnightBlue, outline);
        canvas.Restore();
        return layout;
    }

    /// <summary>How dark the sheet is in a rectangle, 0 to 1.</summary>
    public float Ink(SKRectI area)
    {
        long sum = 0;
        for (int y = area.Top; y < area.Bottom; y++)
            for (int x = area.Left; x < area.Right; x++)
                sum += Ink(x, y);
        return sum / 255f / (area.Width * area.Height);
    }

    /// <summary>How much two sheets differ, as a part of the ink on both.</summary>
    public float Difference(Sheet other)
    {
        float difference = 0, ink = 0;
        for (int y = 0; y < pixels.Height; y++)
            for (int x = 0; x < pixels.Width; x++)
            {
                difference += Math.Abs(Ink(x, y) - other.Ink(x, y));
                ink += Ink(x, y) + other.Ink(x, y);
            }
        return difference / ink;
    }

    private int Ink(int x, int y) => 255 - pixels.GetPixelSpan()[y * pixels.RowBytes + x * pixels.BytesPerPixel + 1];

    public void Keep(string name)
    {
        string folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "sheets")).FullName;
        using var file = File.Create(Path.Combine(folder, name + ".png"));
        pixels.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    public void Dispose()
    {
        canvas.Dispose();
        pixels.Dispose();
    }
}
