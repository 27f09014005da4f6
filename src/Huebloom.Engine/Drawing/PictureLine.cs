using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>An edge around a picture, as wide as told in the drawing's units.</summary>
internal sealed record PictureEdge(SKColor Colour, float Width);

/// <summary>A broad line along the outlines of a drawing; with a border told, only the two sides of that line show.</summary>
internal sealed record PictureLine(string Colour, float Width, float Border)
{
    public SKPicture Record(XElement drawing)
    {
        var line = Along(drawing, Width);
        if (Border == 0) return line;
        using var inside = Along(drawing, Width - 2 * Border);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(line.CullRect);
        canvas.SaveLayer();
        canvas.DrawPicture(line);
        PictureInk.Erase(canvas, inside);
        canvas.Restore();
        return recorder.EndRecording();
    }

    private SKPicture Along(XElement drawing, float width)
    {
        var copy = new XElement(drawing);
        foreach (var shape in copy.Descendants().Where(e => !e.HasElements))
        {
            shape.SetAttributeValue("fill", "none");
            shape.SetAttributeValue("stroke", Colour);
            shape.SetAttributeValue("stroke-width", width.ToString(CultureInfo.InvariantCulture));
            shape.SetAttributeValue("stroke-linejoin", "round");
        }
        return SvgReader.Record(copy);
    }
}
