using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Text;

/// <summary>Texts as part of a screen.</summary>
public class LabelTests
{
    [Fact]
    public void ALabelFollowsItsTextAndBoxAndIdlesForFree()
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
        for (int i = 0; i < 100; i++) play.World.Draw(surface.Canvas);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++) play.World.Draw(surface.Canvas);
        // One object a frame would be 24,000 bytes; a collection in between counts as up to 8,000.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 9_999);
        Assert.Empty(play.World.Journal.Troubles);
    }
}
