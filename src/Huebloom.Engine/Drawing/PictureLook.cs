using System.Xml.Linq;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>What is done to a drawing to make a picture of it; nothing by default.</summary>
internal sealed record PictureLook
{
    /// <summary>Shadows and glows are thinner than this; silhouettes and edges leave them out.</summary>
    private const float Thin = 0.6f;

    /// <summary>The layers that show, by name; all when none is named.</summary>
    public IReadOnlyList<string> Layers { get; init; } = [];

    /// <summary>Layers that don't show.</summary>
    public IReadOnlyList<string> Without { get; init; } = [];

    /// <summary>The looks that parts wear, such as "happy"; a part that knows none of them wears its first.</summary>
    public IReadOnlyList<string> Poses { get; init; } = [];

    /// <summary>Other colours for what the drawing marks as main, dark and light.</summary>
    public PictureTint? Tint { get; init; }

    /// <summary>One colour for everything: a silhouette.</summary>
    public SKColor? Colour { get; init; }

    /// <summary>The drawing's outlines as a broad line, as on a road to trace.</summary>
    public PictureLine? Line { get; init; }

    /// <summary>An edge around the whole, as on a sticker.</summary>
    public PictureEdge? Edge { get; init; }

    /// <summary>Whether only the edge is left, a line around an empty middle.</summary>
    public bool IsHollow { get; init; }

    /// <summary>A white copy with a breath of its shading, waiting to be painted.</summary>
    public bool IsWhite { get; init; }

    /// <summary>The print of a rubber stamp in this ink: dark parts print, light ones stay paper.</summary>
    public SKColor? Print { get; init; }

    /// <summary>Records the drawing with this look, in the drawing's own units.</summary>
    public SKPicture Record(XElement drawing)
    {
        if (Tint != null) drawing = Tint.On(drawing);
        if (Line != null) return Line.Record(drawing);
        var full = SvgReader.Record(drawing, Shows);
        if (Colour == null && Edge == null && !IsWhite && Print == null) return full;

        using var solid = SvgReader.Record(drawing, e => Shows(e) && IsSolid(e));
        using var recorder = new SKPictureRecorder();
        var bounds = full.CullRect;
        if (Edge != null) bounds.Inflate(Edge.Width, Edge.Width);
        var canvas = recorder.BeginRecording(bounds);
        canvas.SaveLayer();
        if (Edge != null) PictureInk.Edge(canvas, solid, Edge);
        if (IsHollow) PictureInk.Erase(canvas, solid);
        else if (Colour != null) PictureInk.Fill(canvas, solid, Colour.Value);
        else if (Print != null) PictureInk.Print(canvas, full, Print.Value);
        else if (IsWhite) PictureInk.Whiten(canvas, full);
        else canvas.DrawPicture(full);
        canvas.Restore();
        return recorder.EndRecording();
    }

    private bool Shows(XElement element)
    {
        string? name = element.Attribute("id")?.Value;
        if (element.Attribute("data-pose") != null) return element == Worn(element.Parent!);
        if (element.Parent is not { Parent: null }) return true;
        return (Layers.Count == 0 || Has(Layers, name)) && !Has(Without, name);
    }

    private static bool IsSolid(XElement element) =>
        !IsThin(element.Attribute("opacity")) && !IsThin(element.Attribute("fill-opacity"));

    private static bool IsThin(XAttribute? opacity) => opacity != null && SvgReader.Numbers(opacity.Value)[0] < Thin;

    private XElement Worn(XElement part)
    {
        var looks = part.Elements().Where(e => e.Attribute("data-pose") != null);
        return looks.FirstOrDefault(e => Has(Poses, e.Attribute("data-pose")!.Value)) ?? looks.First();
    }

    private static bool Has(IReadOnlyList<string> names, string? name) => name != null && names.Contains(name, StringComparer.OrdinalIgnoreCase);
}
