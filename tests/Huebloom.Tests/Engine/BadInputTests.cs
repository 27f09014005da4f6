using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Engine;

/// <summary>Broken files are named and the rest goes on.</summary>
public sealed class BadInputTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("huebloom-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("")]
    [InlineData("no xml")]
    [InlineData("<svg><rect width='9' height='9'/></svg>")]
    [InlineData("<svg viewBox='0 0 9'><rect width='9' height='9'/></svg>")]
    [InlineData("<svg viewBox='a b c d'><rect width='9' height='9'/></svg>")]
    [InlineData("<svg viewBox='0 0 0 0'><rect width='9' height='9'/></svg>")]
    [InlineData("<svg viewBox='0 0 9 9' data-slice='1'><rect width='9' height='9'/></svg>")]
    [InlineData("<svg viewBox='0 0 9 9'><rect width='9' height='9' fill='url(#gone)'/></svg>")]
    [InlineData("<svg viewBox='0 0 9 9'><rect width='many' height='9'/></svg>")]
    [InlineData("<svg viewBox='0 0 9 9'><g transform='turn'><rect width='9' height='9'/></g></svg>")]
    public void A_broken_drawing_is_named_and_its_screen_is_shown(string drawing)
    {
        using var play = new Playground();
        play.WriteContent("pictures/ui/torn.svg", drawing);
        play.WriteContent("resources/Test.xml", "<object><image picture='ui/torn'/><image name='Last' mode='Sliced' picture='ui/torn'/><puppet character='ui/torn'/></object>");
        Assert.NotNull(Template.Create("Test")?.Child("Last"));
        using var paper = new SkiaSharp.SKBitmap(1136, 640);
        using var canvas = new SkiaSharp.SKCanvas(paper);
        for (int frame = 0; frame < 3; frame++)
        {
            play.World.Step();
            play.World.Draw(canvas);
        }
        Assert.InRange(play.World.Journal.Troubles.Count, 1, 3);
        Assert.All(play.World.Journal.Troubles, trouble => Assert.Contains("torn", trouble.Text));
    }

    [Fact]
    public void A_template_that_is_gone_or_uses_itself_is_named()
    {
        using var play = new Playground();
        play.WriteContent("resources/Gone.xml", "<object/>");
        play.WriteContent("resources/Ring.xml", "<object><use template='Ring'/><object name='Last'/></object>");
        File.Delete(Path.Combine(play.World.Content.Folder, "resources/Gone.xml"));
        Template.ReadAhead("Ring");
        Assert.Null(Template.Create("Gone"));
        Assert.NotNull(Template.Create("Ring")?.Child("Last"));
        Assert.Equal(2, play.World.Journal.Troubles.Count);
        Assert.Contains("Gone.xml", play.World.Journal.Troubles[0].Text);
        Assert.Contains("Ring.xml, line 1", play.World.Journal.Troubles[1].Text);
    }

    [Theory]
    [InlineData("<use template='A/first/>", 3)]
    [InlineData("<use <template='A/first'/>", 2)]
    [InlineData("<object name='open'>", 5)]
    [InlineData("<use name='last", 3)]
    public void A_broken_line_among_many_is_named_and_the_others_stay(string broken, int line)
    {
        using var play = new Playground();
        play.WriteContent("resources/Many.xml", $"<templates>\n{broken}\n<object name='good'/>\n<object name='last'/>\n</templates>");
        Assert.NotNull(Template.Create("Many/last"));
        Assert.Contains($"Many.xml, line {line}", play.World.Journal.Troubles[0].Text);
    }

    [Theory]
    [InlineData("<<templates>\n<object name='last'/>\n</templates>", 1)]
    [InlineData("<templates>\n<object name='last'/>\n<object", 3)]
    public void A_file_without_beginning_or_end_is_named_once(string text, int line)
    {
        using var play = new Playground();
        play.WriteContent("resources/Many.xml", text);
        Assert.Null(Template.Create("Many/last"));
        Assert.Single(play.World.Journal.Troubles, trouble => trouble.Text.Contains($"Many.xml, line {line}"));
    }

    [Fact]
    public void What_another_program_had_for_a_moment_is_there_the_next_time()
    {
        using var play = new Playground();
        play.WriteContent("pictures/ui/bee.svg", "<svg viewBox='0 0 9 9'><g id='body'><rect width='9' height='9'/></g></svg>");
        play.WriteContent("resources/Bee.xml", "<image picture='ui/bee'/>");
        play.WriteContent("effects/hum.ogg", "");
        var (content, pictures) = (play.World.Content, play.World.Pictures);
        File.Copy(Path.Combine(Options.FindContent(), "effects/play/right.ogg"), content.Find("effects/hum", ".ogg")!, overwrite: true);
        using var paper = new SkiaSharp.SKBitmap(9, 9);
        using var canvas = new SkiaSharp.SKCanvas(paper);
        FileStream[] taken = Take();
        Assert.Null(pictures.Get("ui/bee"));
        Assert.Null(pictures.Get("ui/bee/body"));
        Assert.Null(Template.Create("Bee"));
        Assert.Null(play.World.Clips.Find("effects/hum"));
        Assert.NotEqual(9, PuppetCast.Current.Drawing("ui/bee").Box.Width);
        Array.ForEach(taken, file => file.Dispose());

        var bee = pictures.Get("ui/bee")!;
        taken = Take();
        Assert.False(IsSeen());
        Array.ForEach(taken, file => file.Dispose());
        for (int frame = 0; frame < 60; frame++) play.World.Draw(canvas);
        Assert.True(IsSeen());
        Assert.NotNull(pictures.Get("ui/bee/body"));
        Assert.NotNull(Template.Create("Bee"));
        Assert.NotNull(play.World.Clips.Find("effects/hum"));
        Assert.Equal(9, PuppetCast.Current.Drawing("ui/bee").Box.Width);

        play.WriteContent("fonts/fonts.tsv", "Late\t\tLate\t-\tLatn\t1\t");
        Assert.Equal("b", play.World.Fonts.Missing("b"));
        File.Copy(Path.Combine(Options.FindContent(), "fonts/Baloo2_600SemiBold.ttf"), Path.Combine(content.Folder, "fonts/Late.ttf"));
        Assert.Equal("", play.World.Fonts.Missing("b"));

        FileStream[] Take() => [.. Directory.GetFiles(content.Folder, "*", SearchOption.AllDirectories).Select(file => new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None))];

        bool IsSeen()
        {
            bee.Draw(canvas, SkiaSharp.SKRect.Create(9, 9));
            return paper.GetPixel(4, 4).Alpha > 0;
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"kept\": \"7\",")]
    [InlineData("[1]")]
    public void Broken_device_keys_are_kept_aside(string json)
    {
        File.WriteAllText(Path.Combine(folder, "device.json"), json);
        using var game = new Player(Options.Read(["--data", folder, "--seed", "1"]));
        game.Play(1);
        Assert.Contains(game.World.Journal.Troubles, trouble => trouble.Text.Contains("device.json"));
        Assert.Equal(json, File.ReadAllText(Path.Combine(folder, "device.json.broken")));
        Assert.StartsWith("{", File.ReadAllText(Path.Combine(folder, "device.json")));
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_is_played_all_the_same()
    {
        string file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");
        using var game = new Player(Options.Read(["--data", Path.Combine(file, "data"), "--seed", "1", "--offline"]));
        Assert.True(game.PlayUntil(() => InputController.canInput && game.Top is "MainScreen" or "OnBoardingHelpPopup", 30));
        game.World.Keys.Set("some", 5);
        game.Play(1);
        int said = game.World.Journal.Troubles.Count;
        game.Play(5);
        Assert.Equal(5, game.World.Keys.GetInt("some"));
        Assert.InRange(game.World.Journal.Troubles.Count, 1, said + 5);
        Assert.DoesNotContain(game.World.Journal.Troubles, trouble => trouble.Text.Contains("NullReference"));
    }

    [Fact]
    public void A_file_that_cant_be_written_leaves_no_half_one_behind()
    {
        using var play = new Playground();
        var store = new Store(folder, "the test");
        Directory.CreateDirectory(Path.Combine(folder, "Taken.xml"));
        Assert.False(store.Write("Taken.xml", "<a />"));
        Assert.Empty(Directory.GetFiles(folder));
    }

    [Fact]
    public void A_file_that_another_program_has_for_a_moment_is_written_all_the_same()
    {
        var store = new Store(folder, "the test");
        string taken = Path.Combine(folder, "Child.xml");
        Directory.CreateDirectory(taken);
        var leaving = new Thread(() =>
        {
            Thread.Sleep(20);
            Directory.Delete(taken);
        });
        leaving.Start();
        Assert.True(store.Write("Child.xml", "<a />"));
        leaving.Join();
    }

    [Fact]
    public void The_root_of_a_drive_is_a_folder_like_any_other()
    {
        string root = Path.GetPathRoot(folder)!;
        Assert.Equal(Path.Combine(root, "Huebloom.png"), new Store(root, "the test").Path("Huebloom.png"));
        Assert.Throws<ArgumentException>(() => new Store(folder, "the test").Path("../other"));
    }
}
