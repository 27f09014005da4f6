using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>Ways to put a recorded drawing on a canvas in other colours than its own.</summary>
internal static class PictureInk
{
    private const float Red = .30f, Green = .59f, Blue = .11f;

    /// <summary>A silhouette of one colour.</summary>
    public static void Fill(SKCanvas canvas, SKPicture drawing, SKColor colour)
    {
        using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn) };
        canvas.DrawPicture(drawing, paint);
    }

    /// <summary>A silhouette that is wider to all sides: the drawing's shadow, cast once to each direction.</summary>
    public static void Edge(SKCanvas canvas, SKPicture drawing, PictureEdge edge)
    {
        const int directions = 24;
        var cast = new SKImageFilter[directions];
        for (int i = 0; i < directions; i++)
        {
            var (y, x) = MathF.SinCos(i * MathF.Tau / directions);
            cast[i] = SKImageFilter.CreateOffset(x * edge.Width, y * edge.Width);
        }
        using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(edge.Colour, SKBlendMode.SrcIn), ImageFilter = SKImageFilter.CreateMerge(cast) };
        canvas.DrawPicture(drawing, paint);
    }

    /// <summary>Takes away what lies under the drawing.</summary>
    public static void Erase(SKCanvas canvas, SKPicture drawing)
    {
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstOut };
        canvas.DrawPicture(drawing, paint);
    }

    /// <summary>Everything nearly white, dark parts a soft lilac grey.</summary>
    public static void Whiten(SKCanvas canvas, SKPicture drawing)
    {
        float[] Row(float least) => [Red * (1 - least), Green * (1 - least), Blue * (1 - least), 0, least];
        using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateColorMatrix([.. Row(.80f), .. Row(.78f), .. Row(.87f), 0, 0, 0, 1, 0]) };
        canvas.DrawPicture(drawing, paint);
    }

    /// <summary>Ink where the drawing is dark, paper where it is light, and little in between.</summary>
    public static void Print(SKCanvas canvas, SKPicture drawing, SKColor ink)
    {
        const float steep = 7, lightest = .74f;
        using var paint = new SKPaint
        {
            ColorFilter = SKColorFilter.CreateColorMatrix(
            [
                0, 0, 0, 0, ink.Red / 255f,
                0, 0, 0, 0, ink.Green / 255f,
                0, 0, 0, 0, ink.Blue / 255f,
                -Red * steep, -Green * steep, -Blue * steep, steep, steep * (lightest - 1),
            ]),
        };
        canvas.DrawPicture(drawing, paint);
    }
}
