using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>A drawing's parts as pictures of one size, each made when it is first needed.</summary>
internal sealed class PuppetPictures(float scale, int looks) : IDisposable
{
    private readonly Lazy<Raster?>?[] made = new Lazy<Raster?>?[looks];

    /// <summary>Pixels for each unit of the drawing.</summary>
    public float Scale => scale;

    public long Bytes => made.Sum(picture => picture is { IsValueCreated: true, Value: { } raster } ? raster.Bytes : 0);

    /// <summary>Drawn since it was last asked whether anybody needs it.</summary>
    public bool IsNeeded { get; set; } = true;

    /// <summary>Sizes go in steps of half an octave, always somewhat larger than shown: that keeps turned parts crisp.</summary>
    public static float SizeFor(float shown) => MathF.Pow(2, MathF.Ceiling(MathF.Log2(Math.Clamp(shown, 0.02f, 4) * 1.1f) * 2) / 2);

    /// <summary>Still to be painted.</summary>
    public bool Misses(PuppetLook look) => !look.IsEmpty && made[look.Number] == null;

    /// <summary>The picture of a look, or none when nothing is drawn in it. Who asks while another thread paints it waits for that.</summary>
    public Raster? Get(PuppetLook look) => look.IsEmpty ? null : (made[look.Number] ?? Begin(look)).Value;

    private Lazy<Raster?> Begin(PuppetLook look)
    {
        var picture = new Lazy<Raster?>(() => Raster.Paint(look.Picture.CullRect, 0, 0, scale, canvas => canvas.DrawPicture(look.Picture)));
        return Interlocked.CompareExchange(ref made[look.Number], picture, null) ?? picture;
    }

    public void Dispose()
    {
        foreach (var picture in made)
            if (picture is { IsValueCreated: true })
                picture.Value?.Dispose();
        Array.Clear(made);
    }
}
