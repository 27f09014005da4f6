using System.Xml;
using System.Xml.Linq;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Drawing;

public class SvgReaderTests
{
    [Theory]
    [InlineData("<rect x='2' y='2' width='6' height='6' fill='#F8443F'/>", 5, 5, "#F8443F")]
    [InlineData("<g fill='#14AFC0'><circle cx='5' cy='5' r='4'/></g>", 5, 5, "#14AFC0")]
    [InlineData("<g transform='translate(10) scale(-1 1)'><rect width='3' height='10' fill='#48B957'/></g>", 8, 5, "#48B957")]
    [InlineData("<path d='M0 5 H10' fill='none' stroke='#2F9BF0' stroke-width='4'/>", 5, 6, "#2F9BF0")]
    [InlineData("<path d='M0 0H10V10H0Z M2 2H8V8H2Z' fill-rule='evenodd' fill='#000'/>", 5, 5, "#FFFFFF")]
    [InlineData("<g opacity='.5'><rect width='10' height='10' fill='#000'/><rect width='10' height='10' fill='#000'/></g>", 5, 5, "#7E7E7E")]
    [InlineData("<g data-pose='other'><rect width='10' height='10' fill='#000'/></g>", 5, 5, "#FFFFFF")]
    [InlineData("<defs><linearGradient id='sky' x2='0' y2='1'><stop stop-color='#FF0000'/><stop offset='.1' stop-color='#0000FF'/></linearGradient></defs><rect width='10' height='10' fill='url(#sky)'/>", 5, 5, "#0000FF")]
    public void Shapes_are_painted_as_drawn(string shapes, int x, int y, string colour)
    {
        using var picture = SvgReader.Record(XElement.Parse($"<svg>{shapes}</svg>"), e => e.Attribute("data-pose") == null);
        using var bitmap = new SKBitmap(10, 10);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.White);
        canvas.DrawPicture(picture);
        Assert.Equal(SKColor.Parse(colour), bitmap.GetPixel(x, y));
    }

    [Fact]
    public void A_broken_drawing_tells_the_line()
    {
        var drawing = XElement.Parse("<svg>\n<g>\n<path d='M0 0 L ?'/></g></svg>", LoadOptions.SetLineInfo);
        Assert.Contains("Line 3", Assert.Throws<XmlException>(() => SvgReader.Record(drawing)).Message);
    }
}
