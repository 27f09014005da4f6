using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>A drawing's parts as pictures of one size, each made when it is first needed.</summary>
internal sealed class PuppetPictures(float scale, int looks) : IDisposable
{
    private readonly Raster?[] made = new Raster?[looks];

    /// <summary>Pixels for each unit of the drawing.</summary>
    public float Scale => scale;

    public long Bytes => made.Sum(raster => raster?.Bytes ?? 0);

    /// <summary>Drawn since it was last asked whether anybody needs it.</summary>
    public bool IsNeeded { get; set; } = true;

    /// <summary>Sizes go in steps of half an octave, always somewhat larger than shown: that keeps turned parts crisp.</summary>
    public static float SizeFor(float shown) => MathF.Pow(2, MathF.Ceiling(MathF.Log2(Math.Clamp(shown, 0.02f, 4) * 1.1f) * 2) / 2);

    /// <summary>The picture of a look, or none when nothing is drawn in it.</summary>
    public Raster? Get(PuppetLook look) => look.IsEmpty ? null : made[look.Number] ?? Paint(look);

    private Raster? Paint(PuppetLook look)
    {
        if (Raster.Paint(look.Picture.CullRect, 0, 0, scale, canvas => canvas.DrawPicture(look.Picture)) is not { } raster) return null;
        if (Interlocked.CompareExchange(ref made[look.Number], raster, null) is not { } earlier) return raster;
        raster.Dispose();
        return earlier;
    }

    public void Dispose()
    {
        foreach (var raster in made) raster?.Dispose();
        Array.Clear(made);
    }
}
