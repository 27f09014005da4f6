using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Ui;

public sealed class ImageTests : IDisposable
{
    private readonly Playground play = new();
    private readonly SKBitmap paper = new(1136, 640);

    public ImageTests()
    {
        play.WriteContent("pictures/half.svg", "<svg viewBox='0 0 100 100' overflow='hidden'><rect width='50' height='100' fill='#FF0000'/><rect x='50' width='50' height='100' fill='#FFFFFF'/></svg>");
        play.WriteContent("pictures/pill.svg", "<svg viewBox='0 0 40 100' data-slice='10 0 10 0'><rect width='10' height='100' fill='#FF0000'/><rect x='10' width='20' height='100' fill='#FFFFFF'/><rect x='30' width='10' height='100' fill='#0000FF'/></svg>");
    }

    public void Dispose()
    {
        paper.Dispose();
        play.Dispose();
    }

    private Node Make(string xml)
    {
        play.WriteContent("resources/Image.xml", xml);
        return Template.Create("Image")!;
    }

    // The colours at places in the middle row of the window, from its middle: black, white, red, blue, other.
    private string Seen(params (int X, int Y)[] places)
    {
        play.World.Step();
        using var canvas = new SKCanvas(paper);
        play.World.Draw(canvas);
        return string.Concat(places.Select(place => paper.GetPixel(568 + place.X, 320 - place.Y) switch
        {
            { Red: < 9, Green: < 9, Blue: < 9 } => 'k',
            { Red: > 246, Green: > 246, Blue: > 246 } => 'w',
            { Red: > 246, Green: < 9, Blue: < 9 } => 'r',
            { Red: < 9, Green: < 9, Blue: > 246 } => 'b',
            _ => '?',
        }));
    }

    [Theory]
    [InlineData("<image size='200 100' colour='#FF0000'/>", "rrrrr")]
    [InlineData("<image size='200 100' colour='#FFFFFF 0.5'/>", "?????")]
    [InlineData("<image size='200 100' picture='half'/>", "rrwww")]
    [InlineData("<image size='200 100' picture='half' colour='#0000FF'/>", "kkbbb")]
    [InlineData("<image size='200 100' picture='half' mode='Tiled'/>", "rwrrw")]
    [InlineData("<image size='200 100' picture='half' mode='Bar' amount='0.7'/>", "rrwwk")]
    [InlineData("<image size='200 100' picture='half' mode='Bar' amount='0.7' grows='Left'/>", "krwww")]
    [InlineData("<image size='200 100' picture='half' mode='Bar' amount='0'/>", "kkkkk")]
    [InlineData("<image size='200 100' picture='half' mode='Ring' amount='0.5'/>", "kkwww")]
    [InlineData("<image size='200 100' picture='pill' mode='Sliced'/>", "rwwwb")]
    [InlineData("<image size='200 100' picture='pill' mode='Bar' amount='0.5'/>", "rwb k")]
    [InlineData("<image size='200 100' picture='missing'/>", "kkkkk")]
    [InlineData("<raw-image size='200 100' picture='half' windowAt='0.5 0'/>", "wwrrr")]
    public void An_image_shows_its_picture_in_many_ways(string xml, string seen)
    {
        Make(xml);
        // The third place lies just right of the middle, but for the pill, whose rounded end stands there, left of it.
        if (seen.Contains(' ')) Assert.Equal(seen.Replace(" ", ""), Seen((-95, 0), (-50, 0), (-5, 0), (95, 0)));
        else Assert.Equal(seen, Seen((-95, 0), (-20, 0), (5, 0), (30, 0), (95, 0)));
    }

    [Fact]
    public void An_image_takes_the_size_of_its_picture()
    {
        var image = Make("<image picture='PILL'/>").Get<Image>()!;
        Assert.Equal(new Vector2(40, 100), image.Node.Size);
        image.Picture = play.World.Pictures.Get("half");
        image.TakeNaturalSize();
        Assert.Equal(new Vector2(100, 100), image.Node.Size);
        image.Picture = null;
        Assert.Equal("k", Seen((0, 0)));
    }

    [Fact]
    public void A_screen_at_rest_allocates_nothing()
    {
        Make("""
            <object fill="true">
              <image picture="half" colour="#8888FF"/><image picture="pill" mode="Sliced"/><image picture="half" mode="Ring" amount="0.3"/><raw-image picture="half"/>
              <button picture="half"/><toggle><image name="On"/></toggle><slider><object><image name="Handle"/></object></slider><text text="Hello"/>
              <scroll><column name="Content" fit="Height"><image size="90 90"/><row fit="Both"><image/><image/></row><grid><image/><image/></grid></column></scroll>
              <field><text name="Text"/></field>
            </object>
            """);
        using var canvas = new SKCanvas(paper);
        for (int i = 0; i < 200; i++) Frame();
        Assert.Equal(0, Memory.TakenBy(() =>
        {
            for (int i = 0; i < 100; i++) Frame();
        }));

        void Frame()
        {
            play.World.Step();
            play.World.Draw(canvas);
        }
    }
}
