/*
 * Walks an SVG element tree and records it as an SKPicture. Record starts Draw, which calls itself
 * for the children of g and svg and hands other elements to DrawShape; that takes the outline from
 * Shape and the paints from SvgStyle. Style goes down the tree as a value, while transform and
 * opacity act on the canvas between a save and a restore. Bad numbers, transforms, colours and
 * shapes leave Record as an XmlException that names the element at fault. No state is kept between
 * calls.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>
/// Turns the SVG our artists draw into Skia pictures: groups, paths, circles, ellipses, boxes, plain colours and fades.
/// It is small so that the first picture of the game is there at once: a whole character takes a millisecond.
/// </summary>
public static class SvgReader
{
    /// <summary>
    /// Only the bounds for recording, a square from -100000 to 100000; a drawing has to lie within
    /// it.
    /// </summary>
    private static readonly SKRect Everywhere = new(-1e5f, -1e5f, 1e5f, 1e5f);

    /// <summary>
    /// Records an element with all that is in it. The picture's cull rectangle is what it covers.
    /// Elements that <paramref name="shown"/> says no to are left out.
    /// </summary>
    /// <exception cref="XmlException">Something in the drawing can't be understood; the message tells the line.</exception>
    public static SKPicture Record(XElement element, Func<XElement, bool>? shown = null)
    {
        using var recorder = new SKPictureRecorder();
        // The R-tree lets the recorder shrink the cull rectangle to what was drawn. Without it the
        // picture would claim the whole of Everywhere.
        Draw(recorder.BeginRecording(Everywhere, useRTree: true), element, new SvgStyle(), shown);
        return recorder.EndRecording();
    }

    /// <summary>The sheet that a drawing lies on.</summary>
    /// <exception cref="FormatException">Its viewBox does not tell one.</exception>
    public static SKRect Sheet(XElement drawing) =>
        Numbers(drawing.Attribute("viewBox")?.Value ?? "") is [var left, var top, > 0 and var width, > 0 and var height]
            ? SKRect.Create(left, top, width, height)
            : throw new FormatException("viewBox should be four numbers: left, top, width and height");

    /// <summary>The numbers of a list such as "0 0 600 800".</summary>
    public static float[] Numbers(string text) =>
        Array.ConvertAll(text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), number => float.Parse(number, CultureInfo.InvariantCulture));

    private static void Draw(SKCanvas canvas, XElement element, SvgStyle above, Func<XElement, bool>? shown)
    {
        // What lies in defs is not painted where it stands; SvgStyle looks its fades up by id. An
        // element that is left out takes its children with it, as they are not visited.
        if (element.Name.LocalName == "defs" || shown != null && !shown(element)) return;
        // Save gives the count from before it, so the one RestoreToCount below undoes both this
        // save and the layer for opacity, if there is one.
        int before = canvas.Save();
        try
        {
            var style = above.With(element);
            if (element.Attribute("transform") is { } transform) canvas.Concat(Transform(transform.Value));
            if (element.Attribute("opacity") is { } opacity)
            {
                // The layer fades the element as a whole, so shapes that overlap in a half-clear
                // group don't show through each other. That is why opacity is not part of
                // SvgStyle, where each child would apply it again.
                using var layer = new SKPaint { ColorF = new SKColorF(0, 0, 0, Numbers(opacity.Value)[0]) };
                canvas.SaveLayer(layer);
            }
            if (element.Name.LocalName is "g" or "svg")
                foreach (var child in element.Elements())
                    Draw(canvas, child, style, shown);
            else DrawShape(canvas, element, style);
        }
        catch (Exception problem) when (problem is FormatException or IndexOutOfRangeException or ArgumentException)
        {
            // The filter above does not take XmlException, so one thrown for a child passes its
            // parents unchanged and keeps the child's place. The line is 0 unless the XML was
            // loaded with line information.
            var place = (IXmlLineInfo)element;
            throw new XmlException($"<{element.Name.LocalName}> can't be drawn: {problem.Message}.", problem, place.LineNumber, place.LinePosition);
        }
        canvas.RestoreToCount(before);
    }

    private static void DrawShape(SKCanvas canvas, XElement element, SvgStyle style)
    {
        using var path = Shape(element);
        path.FillType = style.EvenOdd ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
        // The fill comes first, so that the inner half of the stroke lies over it. The bounds are
        // those of the path before the canvas transform, and a fade is stretched over them.
        using (var fill = style.Fill(element, path.Bounds))
            if (fill != null)
                canvas.DrawPath(path, fill);
        using (var stroke = style.Stroke())
            if (stroke != null)
                canvas.DrawPath(path, stroke);
    }

    private static SKPath Shape(XElement element)
    {
        float Number(string name, float otherwise = 0) => element.Attribute(name) is { } set ? Numbers(set.Value)[0] : otherwise;
        using var shape = new SKPathBuilder();
        switch (element.Name.LocalName)
        {
            case "path":
                return SKPath.ParseSvgPathData(element.Attribute("d")?.Value ?? "") ?? throw new FormatException("bad path");
            case "circle":
                shape.AddCircle(Number("cx"), Number("cy"), Number("r"));
                break;
            case "ellipse":
                float rx = Number("rx"), ry = Number("ry");
                shape.AddOval(SKRect.Create(Number("cx") - rx, Number("cy") - ry, rx * 2, ry * 2));
                break;
            case "rect":
                var box = SKRect.Create(Number("x"), Number("y"), Number("width"), Number("height"));
                // Each radius stands in for the other when only one is set, and neither may pass
                // half its side: rx 10 alone on a box of 30 by 12 gives 10 across and 6 down.
                float corner = Number("rx", Number("ry"));
                shape.AddRoundRect(box, Math.Min(corner, box.Width / 2), Math.Min(Number("ry", corner), box.Height / 2));
                break;
            default:
                throw new FormatException("not a shape that our drawings use");
        }
        return shape.Detach();
    }

    private static SKMatrix Transform(string text)
    {
        // Steps are joined with PreConcat, so the last one written meets a point first. In
        // "translate(10 20) scale(2)" the point (1, 1) becomes (2, 2) and then (12, 22).
        var whole = SKMatrix.Identity;
        foreach (string step in text.Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            // Splitting at ")" leaves steps such as "scale(2". Too few numbers for a step run past
            // the end of n, which Draw reports as an error of the element.
            int open = step.IndexOf('(');
            float[] n = Numbers(step[(open + 1)..]);
            whole = whole.PreConcat(step[..open].Trim(' ', ',') switch
            {
                "translate" => SKMatrix.CreateTranslation(n[0], n.Length > 1 ? n[1] : 0),
                "scale" => SKMatrix.CreateScale(n[0], n.Length > 1 ? n[1] : n[0]),
                "rotate" when n.Length > 1 => SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]),
                "rotate" => SKMatrix.CreateRotationDegrees(n[0]),
                "matrix" => new SKMatrix(n[0], n[2], n[4], n[1], n[3], n[5], 0, 0, 1),
                var other => throw new FormatException($"unknown transform {other}"),
            });
        }
        return whole;
    }
}
