using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>Ways to put a recorded drawing on a canvas in other colours than its own.</summary>
internal static class PictureInk
{
    /// <summary>How thick the ink lies for each darkness.</summary>
    private static readonly byte[] Coats = [.. Enumerable.Range(0, 256).Select(dark => (byte)(dark switch { < 36 => 0, < 60 => (dark - 36) * 7.5f, < 150 => 180, < 180 => 180 + (dark - 150) * 2.5f, _ => 255 }))];

    private static readonly byte[] Same = [.. Enumerable.Range(0, 256).Select(value => (byte)value)];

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
        int directions = edge.Width < 4 ? 8 : 24;
        var cast = new SKImageFilter[directions];
        for (int i = 0; i < directions; i++)
        {
            var (y, x) = MathF.SinCos(i * MathF.Tau / directions);
            cast[i] = SKImageFilter.CreateOffset(x * edge.Width, y * edge.Width);
        }
        using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(edge.Colour, SKBlendMode.SrcIn), ImageFilter = SKImageFilter.CreateMerge(cast) };
        canvas.DrawPicture(drawing, paint);
    }

    /// <summary>A sheet that repeats to all sides, cut out along the drawing.</summary>
    public static SKPicture Pattern(SKPicture drawing, SKPicture sheet, SKRect tile, float scale)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(drawing.CullRect);
        using var paint = new SKPaint
        {
            BlendMode = SKBlendMode.SrcIn,
            Shader = sheet.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, SKMatrix.CreateScale(scale, scale), tile),
        };
        canvas.SaveLayer();
        canvas.DrawPicture(drawing);
        canvas.DrawPaint(paint);
        canvas.Restore();
        return recorder.EndRecording();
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
        using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateColorMatrix([.. Row(.72f), .. Row(.69f), .. Row(.83f), 0, 0, 0, 1, 0]) };
        canvas.DrawPicture(drawing, paint);
    }

    /// <summary>The print of a stamp: paper where the drawing is light, a thin coat of ink on its colours, a thick one where it is dark.</summary>
    public static void Print(SKCanvas canvas, SKPicture drawing, SKColor ink)
    {
        using var paint = new SKPaint
        {
            ColorFilter = SKColorFilter.CreateCompose(
                SKColorFilter.CreateTable(Coats, Same, Same, Same),
                SKColorFilter.CreateColorMatrix(
                [
                    0, 0, 0, 0, ink.Red / 255f,
                    0, 0, 0, 0, ink.Green / 255f,
                    0, 0, 0, 0, ink.Blue / 255f,
                    -1 / 3f, -1 / 3f, -1 / 3f, 0, 1,
                ])),
        };
        // The filter also inks the empty sheet; only what lies under the drawing stays.
        using var keep = new SKPaint { BlendMode = SKBlendMode.DstIn };
        canvas.SaveLayer();
        canvas.DrawPicture(drawing, paint);
        canvas.DrawPicture(drawing, keep);
        canvas.Restore();
    }
}
