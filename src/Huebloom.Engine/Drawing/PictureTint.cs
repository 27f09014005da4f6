using System.Xml.Linq;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>A family of three tones of one colour, for drawings that can take any.</summary>
internal sealed record PictureTint(string Main, string Dark, string Light)
{
    /// <summary>A copy of the drawing in these tones; the drawing says with data-tint which shape takes which.</summary>
    public XElement On(XElement drawing)
    {
        var copy = new XElement(drawing);
        foreach (var element in copy.Descendants())
        {
            if (element.Attribute("data-tint") is not { } part) continue;
            string tone = part.Value switch { "dark" => Dark, "light" => Light, _ => Main };
            foreach (string paint in (string[])["fill", "stroke"])
                if (element.Attribute(paint) is { Value: not "none" } colour)
                    colour.Value = tone;
        }
        return copy;
    }
}
