/*
 * Holds the inherited paint settings of an SVG element and makes Skia paints from them. SvgReader
 * starts with the defaults, calls With on the way down for each element, and asks Fill and Stroke
 * for paints when it reaches a shape. As a value that is copied on each change, a style set on one
 * element can't leak to its siblings. Names of colours and fades are kept as text and are only
 * resolved when a paint is made, so a bad one is reported at the shape that uses it.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>How a shape of an SVG drawing is painted; a group's style holds for all in it.</summary>
internal readonly record struct SvgStyle()
{
    /// <summary>
    /// These defaults are set by new SvgStyle(); default(SvgStyle) would skip them and leave the
    /// names and Dashes null.
    /// </summary>
    private string FillName { get; init; } = "#000";
    private string StrokeName { get; init; } = "none";
    private float FillOpacity { get; init; } = 1;
    private float StrokeOpacity { get; init; } = 1;
    private float StrokeWidth { get; init; } = 1;
    private SKStrokeCap Cap { get; init; }
    private SKStrokeJoin Join { get; init; }
    private float[] Dashes { get; init; } = [];
    private float DashOffset { get; init; }
    public bool EvenOdd { get; private init; }

    public SvgStyle With(XElement element)
    {
        // Starts from the parent's values, so whatever the element does not set is inherited.
        // Attributes not listed here are passed over without an error.
        var style = this;
        foreach (var attribute in element.Attributes())
        {
            string value = attribute.Value;
            style = attribute.Name.LocalName switch
            {
                "fill" => style with { FillName = value },
                "fill-opacity" => style with { FillOpacity = SvgReader.Numbers(value)[0] },
                "fill-rule" => style with { EvenOdd = value == "evenodd" },
                "stroke" => style with { StrokeName = value },
                "stroke-opacity" => style with { StrokeOpacity = SvgReader.Numbers(value)[0] },
                "stroke-width" => style with { StrokeWidth = SvgReader.Numbers(value)[0] },
                "stroke-linecap" => style with { Cap = value switch { "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, _ => SKStrokeCap.Butt } },
                "stroke-linejoin" => style with { Join = value switch { "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, _ => SKStrokeJoin.Miter } },
                "stroke-dasharray" => style with { Dashes = value == "none" ? [] : SvgReader.Numbers(value) },
                "stroke-dashoffset" => style with { DashOffset = SvgReader.Numbers(value)[0] },
                _ => style,
            };
        }
        return style;
    }

    /// <summary>The paint of the inside, or none.</summary>
    public SKPaint? Fill(XElement element, SKRect bounds)
    {
        // The caller owns the paint and disposes it.
        if (FillName == "none") return null;
        var paint = new SKPaint { IsAntialias = true };
        if (FillName.StartsWith("url(#", StringComparison.Ordinal))
        {
            // With a shader only the alpha of the paint's colour counts, so the black is not seen
            // and fill-opacity fades the whole gradient.
            paint.ColorF = new SKColorF(0, 0, 0, FillOpacity);
            paint.Shader = Fade(element, FillName[5..^1], bounds);
        }
        else paint.Color = Colour(FillName, FillOpacity);
        return paint;
    }

    /// <summary>The paint of the line, or none.</summary>
    public SKPaint? Stroke()
    {
        // Skia draws a line of width 0 as a hairline, so such a stroke must give no paint at all.
        if (StrokeName == "none" || StrokeWidth <= 0) return null;
        var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            Color = Colour(StrokeName, StrokeOpacity),
            StrokeWidth = StrokeWidth,
            StrokeCap = Cap,
            StrokeJoin = Join,
        };
        // Skia wants an even number of dash lengths, on and off in turn. An odd list is doubled: 5
        // 3 2 becomes 5 3 2 5 3 2.
        if (Dashes.Length > 0) paint.PathEffect = SKPathEffect.CreateDash(Dashes.Length % 2 == 0 ? Dashes : [.. Dashes, .. Dashes], DashOffset);
        return paint;
    }

    // x1, y1, x2 and y2 are fractions of the shape's box.
    private static SKShader Fade(XElement element, string id, SKRect box)
    {
        // The search begins at the root of the tree that the element hangs in, so a fade is found
        // even when only a part of the drawing is recorded.
        var fade = element.AncestorsAndSelf().Last().Descendants().FirstOrDefault(e => e.Attribute("id")?.Value == id)
            ?? throw new FormatException($"there is no fade {id}");
        float Number(XElement of, string name, float otherwise) => of.Attribute(name) is { } set ? SvgReader.Numbers(set.Value)[0] : otherwise;
        // For a box that starts at 100 and is 200 wide, x 0.25 lands at 150. Without any of the
        // four numbers the fade runs from left to right along the top.
        SKPoint Point(float x, float y) => new(box.Left + x * box.Width, box.Top + y * box.Height);
        var stops = fade.Elements().ToList();
        return SKShader.CreateLinearGradient(
            Point(Number(fade, "x1", 0), Number(fade, "y1", 0)),
            Point(Number(fade, "x2", 1), Number(fade, "y2", 0)),
            stops.Select(stop => Colour(stop.Attribute("stop-color")?.Value ?? "#000", Number(stop, "stop-opacity", 1))).ToArray(),
            stops.Select(stop => Number(stop, "offset", 0)).ToArray(),
            SKShaderTileMode.Clamp);
    }

    /// <summary>
    /// TryParse reads hex colours only, so a word such as "red" is refused. The opacity multiplies
    /// the colour's own alpha: 0.5 on 255 gives 128.
    /// </summary>
    private static SKColor Colour(string name, float opacity) =>
        SKColor.TryParse(name, out var colour)
            ? colour.WithAlpha((byte)MathF.Round(colour.Alpha * opacity))
            : throw new FormatException($"unknown colour {name}");
}
