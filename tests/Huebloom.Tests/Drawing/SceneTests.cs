using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Drawing;

public sealed class SceneTests : IDisposable
{
    private readonly Playground play = new();

    public void Dispose() => play.Dispose();

    [Theory]
    [InlineData("<image name='Red'/><image name='Blue'/>", "Blue")]
    [InlineData("<image name='Red' order='1'/><image name='Blue'/>", "Red")]
    [InlineData("<image name='Red' order='1'/><image name='Blue' order='2'/>", "Blue")]
    [InlineData("<image name='Red'/><image name='Blue' order='-1'/>", "Red")]
    [InlineData("<image name='Red' layer='UI'/><image name='Blue' order='9'/>", "Red")]
    [InlineData("<image name='Red' layer='ui'/><image name='Blue' layer='NewVx'/>", "Red")]
    [InlineData("<object order='3'><image name='Red'/></object><object order='1'><image name='Blue'/></object>", "Red")]
    [InlineData("<object order='3'><image name='Red' order='0'/></object><object><image name='Blue' order='1'/></object>", "Blue")]
    [InlineData("<image name='Red' order='1'/><image name='Blue' order='2' active='false'/>", "Red")]
    [InlineData("<image name='Red'/><image name='Blue' touchable='false'/>", "Blue", "Red")]
    [InlineData("<image name='Red'/><object touches='false'><image name='Blue'/></object>", "Blue", "Red")]
    [InlineData("<image name='Red'/><image name='Blue' at='60 0'/>", "Red")]
    [InlineData("<image name='Red'/><object size='40 40' at='60 0'><Mask/><image name='Blue' at='-60 0'/></object>", "Red")]
    public void One_order_holds_for_all_that_is_seen_and_touched(string xml, string seen, string? touched = null)
    {
        play.WriteContent("resources/Test.xml", $"<object fill='true'>{xml}</object>");
        var screen = Template.Create("Test")!;
        (screen.Below("Red")!.Get<Image>()!.Colour, screen.Below("Blue")!.Get<Image>()!.Colour) = (SKColors.Red, SKColors.Blue);
        play.World.Step();
        using var paper = new SKBitmap(1136, 640);
        using var canvas = new SKCanvas(paper);
        play.World.Draw(canvas);
        Assert.Equal(seen, paper.GetPixel(568, 320) == SKColors.Red ? "Red" : "Blue");
        Assert.Equal(touched ?? seen, play.World.Scene.Hit(Vector2.Zero)?.Name);
    }

    [Fact]
    public void Nothing_is_drawn_behind_a_curtain_and_all_of_it_is_there_when_that_opens()
    {
        play.WriteContent("pictures/ball.svg", "<svg viewBox='0 0 1136 640'><rect width='1136' height='640' fill='#F00'/></svg>");
        play.WriteContent("resources/Test.xml", "<object fill='true'><image picture='ball'/><object name='Leaves' order='2'><image size='40 40' colour='#00F'/></object></object>");
        var leaves = Template.Create("Test")!.Below("Leaves")!;
        using var paper = new SKBitmap(1136, 640);
        using var canvas = new SKCanvas(paper);
        foreach (var (curtain, beside) in new[] { (leaves, SKColors.Black), (null, SKColors.Red), (leaves, SKColors.Black) })
        {
            play.World.Scene.Curtain = curtain;
            play.World.Step();
            play.World.Draw(canvas);
            Assert.Equal((SKColors.Blue, beside), (paper.GetPixel(568, 320), paper.GetPixel(100, 100)));
        }
        // One that is gone hides nothing.
        leaves.Destroy();
        play.World.Step();
        play.World.Draw(canvas);
        Assert.Equal(SKColors.Red, paper.GetPixel(100, 100));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, 200)]
    [InlineData(3000, 60)]
    public void A_window_of_any_size_can_be_painted(int width, int height)
    {
        play.WriteContent("pictures/ball.svg", "<svg viewBox='0 0 100 100' data-slice='9 9 9 9'><circle cx='50' cy='50' r='50' fill='#F00'/></svg>");
        play.WriteContent("resources/Test.xml", """
            <object fill="true">
              <image fill="true" picture="ball"/><image picture="ball" mode="Sliced" size="200 200"/><image picture="ball" mode="Tiled" fill="true"/><raw-image picture="ball" fill="true" windowAt="0.3 0"/>
              <text text="Hello" size="300 90" bestFit="true"/><puppet character="nobody" size="90 90"/><scroll size="90 90"><column name="Content"><button/></column></scroll>
            </object>
            """);
        Template.Create("Test");
        play.World.Device.Resize(width, height);
        using var paper = new SKBitmap(width, height);
        using var canvas = new SKCanvas(paper);
        for (int frame = 0; frame < 30; frame++)
        {
            play.World.Input.Press(0, frame % width, frame % height);
            play.World.Input.Release(0);
            play.World.Step();
            play.World.Draw(canvas);
        }
        Assert.Equal(["There is no puppet 'nobody'"], play.World.Journal.Troubles.Select(trouble => trouble.Text));
    }
}
