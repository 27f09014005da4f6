using System.Xml.Linq;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Drawing;

public sealed class PictureTests : IDisposable
{
    private const string Red = "#F8443F", Blue = "#2F9BF0", White = "#FFFFFF", Clear = "#00000000";

    private readonly Playground play = new(width: 1136, height: 640);
    private readonly SKBitmap sheet = new(200, 100);
    private readonly SKCanvas canvas;
    private readonly SKPaint paint = new();

    public PictureTests()
    {
        canvas = new SKCanvas(sheet);
        Draw("ui/half", $"<rect width='20' height='20' fill='{Red}'/><rect x='10' width='10' height='20' fill='{Blue}'/>");
    }

    private PictureStore Pictures => play.World.Pictures;

    public void Dispose()
    {
        canvas.Dispose();
        sheet.Dispose();
        play.Dispose();
    }

    [Fact]
    public void A_picture_is_found_in_any_letter_case_and_knows_its_name_and_size()
    {
        Draw("ui/Big-Button", "<g id='face'><rect width='20' height='20'/></g>", "viewBox='10 10 60 40'");
        var picture = Pictures.Get("UI/big-button")!;
        Assert.Equal(("Big-Button", 60, 40), (picture.Name, picture.Width, picture.Height));
        Assert.Same(picture, Pictures.Get("ui/Big-Button"));
        Assert.NotNull(Pictures.Get("ui/big-button/FACE"));
    }

    [Fact]
    public void What_is_missing_or_broken_is_named_once_and_the_rest_is_there()
    {
        Draw("ui/torn", "\n<g><path d='M0 0 L ?'/></g>");
        play.WriteContent("pictures/recipes.xml", "<recipes>\n<picture path='a'/>\n<picture path='b' from='ui/half' tint='Pink'/>\n<picture path='c' from='ui/half'/></recipes>");
        for (int time = 0; time < 2; time++)
        {
            Assert.Null(Pictures.Get("ui/absent"));
            Pictures.Get("ui/torn")!.Draw(canvas, SKRect.Create(20, 20));
        }
        Assert.NotNull(Pictures.Get("c"));
        string[] troubles = [.. play.World.Journal.Troubles.Select(t => t.Text)];
        Assert.Equal(4, troubles.Length);
        Assert.Contains("recipes.xml(2)", troubles[0]);
        Assert.Contains("recipes.xml(3)", troubles[1]);
        Assert.Contains("ui/absent", troubles[2]);
        Assert.Matches(@"torn\.svg.*Line 2|line 2", troubles[3]);
    }

    [Theory]
    [InlineData("colour='#2F9BF0'", Clear, Blue, Blue)]
    [InlineData("tint='some/Sea'", Clear, Blue, White)]
    [InlineData("layers='face'", Clear, Clear, White)]
    [InlineData("without='face'", Clear, Red, Red)]
    [InlineData("layers='face' poses='sad'", Clear, Clear, Blue)]
    [InlineData("edge='#2F9BF0 4'", Blue, Red, White)]
    [InlineData("edge='#2F9BF0 4' hollow='yes'", Blue, Clear, Clear)]
    [InlineData("print='#00FF00'", Clear, "#00FF00", Clear)]
    [InlineData("behind='ui/half'", Red, Red, White)]
    public void A_recipe_makes_another_picture_of_a_drawing(string recipe, string left, string body, string middle)
    {
        Draw("toys/Ball", $"""
            <g id='body'><rect x='5' y='5' width='10' height='10' fill='{Red}' data-tint='main'/></g>
            <g id='face'><g data-pose='glad'><rect x='8' y='8' width='4' height='4' fill='{White}'/></g><g data-pose='sad'><rect x='8' y='8' width='4' height='4' fill='{Blue}'/></g></g>
            """);
        play.WriteContent("pictures/recipes.xml", $"<recipes><tints name='some'><tint name='Sea' main='{Blue}' dark='#000' light='#000'/></tints><picture path='Textures/{{toy}}/1' from='toys/{{toy}}' {recipe}/></recipes>");
        var picture = Pictures.Get("textures/ball/1")!;
        Show(() => picture.Draw(canvas, SKRect.Create(100, 100)));
        Assert.Equal([left, body, middle], [Seen(15, 50), Seen(32, 50), Seen(50, 50)]);
    }

    [Fact]
    public void One_line_makes_a_picture_for_each_colour_mood_or_drawing_in_its_list()
    {
        Draw("toys/Ball", "");
        Draw("toys/Kite", "");
        play.WriteContent("pictures/recipes.xml", """
            <recipes>
              <tints name='things'><tint name='Red' main='#F00' dark='#F00' light='#F00'/><tint name='Blue' main='#00F' dark='#00F' light='#00F'/></tints>
              <picture path='{toy}_{colour}_U' from='toys/{toy}' tint='things/*'/>
              <picture path='moods/{toy}_{look}' from='toys/{toy}' only='Kite' poses='glad|sad'/>
              <list name='gifts'>
                toys/Kite
                toys/Ball
              </list>
              <picture path='gifts/{n}' list='gifts' size='50'/>
            </recipes>
            """);
        Assert.Equal(
            ["Ball_Blue_U", "Ball_Red_U", "gifts/1", "gifts/2", "Kite_Blue_U", "Kite_Red_U", "moods/Kite_1", "moods/Kite_2", "toys/Ball", "toys/Kite", "ui/half"],
            Pictures.Paths);
        Assert.Equal(50, Pictures.Get("gifts/2")!.Width);
    }

    [Fact]
    public void At_rest_a_picture_lies_on_whole_pixels_and_on_its_way_it_does_not()
    {
        var place = SKRect.Create(5.4f, 5, 20, 20);
        Show(() => Pictures.Get("ui/half")!.Draw(canvas, place, atRest: true));
        Assert.Equal((Clear, Red, Red, Blue), (Seen(4, 10), Seen(5, 10), Seen(14, 10), Seen(15, 10)));
        Show(() => Pictures.Get("ui/half")!.Draw(canvas, place));
        Assert.False(Seen(15, 10) is Red or Blue);
    }

    [Fact]
    public void What_rests_becomes_sharp_at_any_size_and_what_moves_makes_do()
    {
        Draw("ui/large", $"<rect width='20' height='40' fill='{Red}'/><rect x='20' width='20' height='40' fill='{Blue}'/>", "viewBox='0 0 40 40'");
        var picture = Pictures.Get("ui/large")!;
        Show(() => picture.Draw(canvas, SKRect.Create(40, 40)));
        long first = Pictures.Bytes;
        for (int frame = 0; frame < 60; frame++) Show(() => picture.Draw(canvas, SKRect.Create(frame % 2, 0, 42, 42)));
        Assert.Equal(first, Pictures.Bytes);
        Assert.NotEqual((Red, Blue), (Seen(21, 9), Seen(22, 9)));
        for (int frame = 0; frame < 60; frame++) Show(() => picture.Draw(canvas, SKRect.Create(1, 0, 42, 42), atRest: true));
        Assert.Equal((Red, Blue), (Seen(21, 9), Seen(22, 9)));
    }

    [Fact]
    public void Borders_keep_their_size_when_a_picture_is_stretched()
    {
        Draw("ui/board", $"<rect width='20' height='20' fill='{Red}'/><rect x='4' y='4' width='12' height='12' fill='{Blue}'/>", "viewBox='0 0 20 20' data-slice='5 5 5 5'");
        Show(() => Pictures.Get("ui/board")!.DrawSliced(canvas, SKRect.Create(200, 100)));
        Assert.Equal([Red, Blue, Blue, Red], [Seen(2, 50), Seen(6, 50), Seen(193, 93), Seen(198, 50)]);
    }

    [Fact]
    public void A_large_picture_that_several_cores_paint_has_no_seam()
    {
        const int Side = 1200;
        string wheel = $"<g opacity='.8'><circle cx='10' cy='10' r='9' fill='{Red}'/><path d='M0 3L20 17' stroke='{Blue}' stroke-width='3'/></g>";
        Draw("ui/wheel", wheel);
        using SKBitmap shared = new(Side, Side), alone = new(Side, Side);
        shared.Erase(SKColors.White);
        alone.Erase(SKColors.White);
        using (var several = new SKCanvas(shared)) Pictures.Get("ui/wheel")!.Draw(several, SKRect.Create(Side, Side), atRest: true);
        using (var one = new SKCanvas(alone))
        {
            one.Scale(Side / 20);
            one.DrawPicture(SvgReader.Record(XElement.Parse(wheel)));
        }
        // Soft edges come out a shade darker or lighter.
        Assert.InRange(alone.Bytes.Zip(shared.Bytes, (one, other) => Math.Abs(one - other)).Max(), 0, 60);
    }

    [Fact]
    public void A_moving_window_shows_the_picture_without_end_or_seam()
    {
        Draw("ui/tile", $"<rect width='20' height='20' fill='{Red}'/>");
        var picture = Pictures.Get("ui/half")!;
        Show(() => picture.DrawWindow(canvas, SKRect.Create(200, 100), new SKRect(-0.25f, 0, 1.75f, 1), paint));
        Assert.Equal([Blue, Red, Blue, Red, Red], [Seen(10, 50), Seen(40, 50), Seen(110, 50), Seen(130, 50), Seen(170, 50)]);
        for (float place = 0; place < 1; place += 0.037f)
            foreach (bool atRest in (bool[])[false, true])
            {
                Show(() => Pictures.Get("ui/tile")!.DrawWindow(canvas, SKRect.Create(200, 100), SKRect.Create(place, place, 10 - place, 5 - place / 2), paint, atRest));
                Assert.DoesNotContain(sheet.Pixels, pixel => pixel.Alpha < 255);
            }
    }

    [Fact]
    public void A_larger_window_makes_pictures_sharp_again_and_a_squash_does_not_paint_them_anew()
    {
        var picture = Pictures.Get("ui/half")!;
        Play(1);
        Assert.Equal(1, EdgeWidth());
        long before = Pictures.Bytes;
        for (int frame = 0; frame < 60; frame++) Play(1, squash: 1 + 0.2f * MathF.Sin(frame));
        Assert.Equal(before, Pictures.Bytes);

        play.World.Device.Resize(1136 * 4, 640 * 4);
        Play(1);
        Assert.True(EdgeWidth() > 2);
        Play(60);
        Assert.Equal(1, EdgeWidth());

        void Play(int frames, float squash = 1)
        {
            float scale = play.World.Device.Width / 1136f;
            for (; frames > 0; frames--)
                Show(() =>
                {
                    canvas.Scale(scale * squash, scale / squash);
                    picture.Draw(canvas, SKRect.Create(20, 20));
                });
        }

        // Pixels that are neither of the two colours, and one.
        int EdgeWidth() => 1 + Enumerable.Range(1, 18 * play.World.Device.Width / 1136).Select(x => Seen(x, 8)).Count(c => c != Red && c != Blue);
    }

    [Fact]
    public void A_picture_that_stays_costs_no_memory_and_is_given_back_when_nobody_looks()
    {
        var picture = Pictures.Get("ui/half")!;
        Show(() => picture.Draw(canvas, SKRect.Create(20, 20), paint));
        Assert.Equal(0, Memory.TakenBy(() =>
        {
            for (int i = 0; i < 100; i++) picture.Draw(canvas, SKRect.Create(20, 20), paint);
        }));
        Assert.True(Pictures.Bytes > 0);
        for (int frame = 0; frame < 700; frame++) play.World.Draw(canvas);
        Assert.Equal(0, Pictures.Bytes);
    }

    private void Draw(string path, string shapes, string root = "viewBox='0 0 20 20'") =>
        play.WriteContent($"pictures/{path}.svg", $"<svg xmlns='http://www.w3.org/2000/svg' {root}>{shapes}</svg>");

    private void Show(Action draw)
    {
        canvas.ResetMatrix();
        play.World.Draw(canvas);
        canvas.Clear();
        draw();
    }

    private string Seen(int x, int y) => sheet.GetPixel(x, y) is { Alpha: > 0 } c ? $"#{c.Red:X2}{c.Green:X2}{c.Blue:X2}" : Clear;
}
