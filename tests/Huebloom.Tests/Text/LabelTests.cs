using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Text;

/// <summary>Texts as part of a screen.</summary>
public class LabelTests
{
    [Fact]
    public void A_label_follows_its_text_and_box_and_idles_for_free()
    {
        using var play = new Playground();
        play.WriteContent("resources/Sign.xml", "<text name='Sign' size='300 60' text='Ice Cream' fontSize='40' align='UpperLeft' colour='#FF0000' outline='3' outlineColour='#0000FF' />");
        var label = Template.Create("Sign")!.Get<Label>()!;
        Assert.Single(label.Lines);
        label.Node.Size = new Vector2(150, 120);
        Assert.Equal(["Ice", "Cream"], label.Lines.Select(line => line.Text));
        label.Text = RightToLeft.ShapeRightToLeft("Ann ٣", DigitStyle.Latin);
        Assert.EndsWith("Ann 3", label.Lines.Single().Text);

        using var surface = SKSurface.Create(new SKImageInfo(1136, 640));
        Assert.Equal(0, Memory.TakenBy(() =>
        {
            for (int i = 0; i < 100; i++) play.World.Draw(surface.Canvas);
        }));
        Assert.Empty(play.World.Journal.Troubles);
    }
}
