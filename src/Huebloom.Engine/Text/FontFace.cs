using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Huebloom.Engine;

/// <summary>One typeface, ready to turn letters into glyphs and to draw them.</summary>
internal sealed class FontFace
{
    // The many strokes of a small Chinese letter would run together.
    private const float SmallestThickened = 26;

    private readonly SKTypeface typeface;
    private readonly Font shaper;
    private readonly float size;
    private readonly bool thicken;
    private readonly Dictionary<uint, (float Top, float Bottom)> ink = [];

    public FontFace(SKTypeface typeface, Blob data, int index, float size, bool thicken = false)
    {
        this.typeface = typeface;
        this.size = size;
        this.thicken = thicken;
        using var face = new Face(data, index);
        shaper = new Font(face);
        shaper.SetFunctionsOpenType();
        Unit = size / face.UnitsPerEm;
    }

    /// <summary>How much of a text's size one unit of the typeface is.</summary>
    public float Unit { get; }

    public bool Has(int letter) => shaper.TryGetNominalGlyph(letter, out _);

    public void Shape(Buffer letters) => shaper.Shape(letters);

    /// <summary>How far a glyph reaches above and below the line it stands on, at size 1.</summary>
    public (float Top, float Bottom) Ink(uint glyph)
    {
        if (ink.TryGetValue(glyph, out var found)) return found;
        if (shaper.TryGetGlyphExtents(glyph, out var box)) found = (box.YBearing * Unit, -(box.YBearing + box.Height) * Unit);
        return ink[glyph] = found;
    }

    public SKFont At(float textSize) => new(typeface, textSize * size)
    {
        Subpixel = true,
        LinearMetrics = true,
        BaselineSnap = false,
        Hinting = SKFontHinting.None,
        Embolden = thicken && textSize >= SmallestThickened,
        Edging = SKFontEdging.Antialias,
    };
}
