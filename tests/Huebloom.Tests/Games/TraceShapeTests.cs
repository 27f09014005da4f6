using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class TraceShapeTests
{
    private const string Screen = "Mode1-TraceMode";
    private const float WorldUnit = Canvas.WorldUnit;

    private static TracingBoard Board => World.Current.Root.AllBelow<TracingBoard>().Last(board => !board.Node.Gone);

    private static BeeSpineAnimation Guide => Board.DragObjectStart;

    private static string GuideName => Guide.Node.GetBelow<Skeleton>()!.Character;

    private static string Shape => Board.Node.GetBelow<LocaleText_uGUI>()!.txtID["txt_".Length..];

    private static TestGame Open(string shapes = "", params string[] options)
    {
        var game = new TestGame();
        if (shapes != "")
        {
            UserDataManager.Instance.SetPrefsValue("teachmode", "1");
            UserDataManager.Instance.SetPrefsValue("SelectedShape", shapes);
        }
        game.Restart(["--screen", Screen, .. options]);
        LetIn(game.Player);
        return game;
    }

    private static void LetIn(Player player) =>
        Assert.True(player.PlayUntil(() => InputController.canInput && World.Current.Root.AllBelow<TracingBoard>().Any(board => board.IsOpen && board.DragObjectEnd.Active), 20));

    private static Vector2[] Way(TracingLine line) => [.. line.Dots.Select(dot => dot.ScreenPosition)];

    /// <summary>Traces what is left of the shape, each point as clumsily as told. Tells how many lines it took.</summary>
    private static int Trace(Player player, Func<Vector2, int, Vector2>? clumsily = null)
    {
        for (int lines = 1; ; lines++)
        {
            var (line, isLast) = (Board.Line, Board.IsLastLine);
            player.Draw([.. Way(line).Skip(line.LetterIndex).Select(clumsily ?? ((place, _) => place))], 1.5);
            Assert.True(line.IsDone, $"{Shape}: got to {line.LetterIndex} of {line.Dots.Count} on {line.Node.Name}");
            if (isLast) return lines;
            LetIn(player);
        }
    }

    private static void Next(Player player)
    {
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 20));
        player.Play(1);
        player.Tap("NextButton");
        player.Play(1);
    }

    private static void GoHalfWay(Player player)
    {
        var way = Way(Board.Line);
        player.Draw(way[..(way.Length / 2)], 0.5);
        player.Play(0.5);
    }

    private static int WhiteDots => Board.Node.AllBelow<Image>(hiddenToo: false).Count(image => image.Node.Name.StartsWith("d_"));

    [Fact]
    public void Whoever_lifts_the_finger_goes_on_from_there_or_begins_the_line_anew_as_grown_ups_want_it()
    {
        using var game = Open();
        var player = game.Player;
        int dots = WhiteDots;
        GoHalfWay(player);
        int reached = Board.Line.LetterIndex;
        Assert.InRange(reached, 4, 7);
        Assert.True(WhiteDots < dots);
        var line = Board.Line;
        player.Draw(Way(line)[reached..], 0.5);
        Assert.True(line.IsDone);

        LetIn(player);
        ConstantData.StopBtwn.Value = false;
        dots = WhiteDots;
        var start = Way(Board.Line)[0];
        GoHalfWay(player);
        Assert.Equal(0, Board.Line.LetterIndex);
        Assert.Equal(dots, WhiteDots);
        Assert.Equal(start, Guide.Node.ScreenPosition);
        Trace(player);
    }

    [Fact]
    public void The_hand_that_shows_the_way_is_first_seen_where_the_line_begins()
    {
        using var game = Open();
        Node? hand = null;
        Assert.True(game.Player.PlayUntil(() => (hand = game.Player.Find("Hand")) != null, 2));
        Assert.Equal(Way(Board.Line)[0], hand!.ScreenPosition);
    }

    [Fact]
    public void The_hand_also_shows_the_way_of_the_next_line()
    {
        using var game = Open("Hexagon/");
        game.Player.Draw(Way(Board.Line), 1);
        Assert.True(game.Player.PlayUntil(() => game.Player.Find("Hand") != null, 2));
    }

    [Theory]
    [InlineData(1.1f, 1.1f, true)]
    [InlineData(-1.1f, 0, true)]
    [InlineData(0, 1.11f, false)]
    [InlineData(-1.11f, 0, false)]
    public void A_stroke_begins_near_the_next_point(float right, float up, bool begins)
    {
        using var game = Open();
        var player = game.Player;
        player.Press(Board.Line.Next!.ScreenPosition + new Vector2(right, up) * WorldUnit);
        player.Play(0.1);
        Assert.Equal(begins, GamePlay_Lion.Instance!.userIntract);
    }

    [Fact]
    public void One_finger_that_comes_from_outside_and_never_lifts_traces_the_whole_shape()
    {
        using var game = Open("Square/");
        var player = game.Player;
        player.Press(new(500, 300));
        while (true)
        {
            var (line, isLast) = (Board.Line, Board.IsLastLine);
            foreach (var place in Way(line))
            {
                player.Move(place);
                player.Play(0.05);
            }
            Assert.True(line.IsDone);
            if (isLast) break;
            // The next line can be traced at once, before dots lie on it.
            Assert.NotEqual(line, Board.Line);
        }
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 12));
    }

    [Fact]
    public void A_touch_elsewhere_on_the_line_makes_the_guide_shake_his_head()
    {
        using var game = Open();
        var player = game.Player;
        player.Tap(Way(Board.Line)[^1]);
        player.Play(0.1);
        Assert.Equal("Saying_No", Guide.Node.GetBelow<Skeleton>()!.Player.Current!.Name);
        Assert.Equal(0, Board.Line.LetterIndex);
    }

    [Fact]
    public void Guides_take_turns_and_shapes_go_on_also_when_the_child_comes_again()
    {
        using var game = TestGame.AtHome();
        var player = game.Player;
        List<string> seen = [];
        for (int i = 0; i < 5; i++)
        {
            MainScreen.Instance.Play(HomeGame.Find("TraceShape")!);
            player.Play(2);
            LetIn(player);
            seen.Add($"{GuideName} {Shape}");
            if (i == 1)
            {
                Trace(player);
                Next(player);
                LetIn(player);
                seen.Add($"{GuideName} {Shape}");
            }
            player.Key(Key.Escape);
            player.Key(Key.Escape);
            Assert.True(player.PlayUntil(() => InputController.canInput && player.Top == "MainScreen", 10));
        }
        Assert.Equal(["bee Square", "dog Square", "butterfly Circle", "bunny Circle", "bee Circle", "dog Circle"], seen);
    }

    [Theory]
    [InlineData("Circle/Star/", new[] { "Circle", "Star", "Circle" })]
    [InlineData("Nothing/Star/", new[] { "Star", "Star" })]
    [InlineData("Nothing/", new[] { "Square", "Circle" })]
    public void Grown_ups_choose_the_shapes(string chosen, string[] shown)
    {
        using var game = Open(chosen);
        Assert.Equal(shown[0], Shape);
        foreach (string next in shown[1..])
        {
            Trace(game.Player);
            Next(game.Player);
            LetIn(game.Player);
            Assert.Equal(next, Shape);
        }
        game.Restart("--screen", Screen);
        LetIn(game.Player);
        Assert.Equal(shown[0], Shape);
    }

    [Fact]
    public void The_page_of_the_grown_ups_leads_into_the_game_with_the_chosen_shapes()
    {
        using var game = TestGame.AtHome();
        var player = game.Player;
        StackManager.Instance.SpawnUIScreen("TeachingMode");
        player.Play(1);
        foreach (string control in new[] { "Shapes/Heart", "Shapes/Circle", "TeachSwitch", "Btn-Start" })
        {
            player.Tap(control);
            player.Play(0.6);
        }
        player.Play(2);
        LetIn(player);
        Assert.Equal("Heart", Shape);
        Trace(player);
        Next(player);
        LetIn(player);
        Assert.Equal("Circle", Shape);
    }

    /// <summary>As clumsy as can be: the finger runs 40 units beside the line, now outside, now inside.</summary>
    [Fact]
    public void A_clumsy_finger_gets_round_every_shape()
    {
        foreach (var shape in ShapeDataScripatable.All.TraceShapeData)
        {
            using var game = Open(shape.ShapeName + "/");
            var middle = Board.ShapeParent.ScreenPosition;
            Assert.Equal(shape.LineCount, Trace(game.Player, (place, i) => place + Vector2.Normalize(place - middle) * (i / 3 % 2 == 0 ? 40 : -40)));
        }
    }

    [Fact]
    public void A_scribble_across_the_board_traces_no_shape()
    {
        using var game = Open("Circle/");
        var road = Board.ShapeParent;
        game.Player.Do(new Gesture("scribble", [Board.Line.Next!.ScreenPosition, .. Gesture.Wipe(road, 12).Way]));
        Assert.False(Board.Line.IsDone);
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(2400, 1080)]
    public void The_stroke_follows_the_finger_in_every_window(int width, int height)
    {
        using var game = Open("", "--size", "1280x720");
        var player = game.Player;
        GoHalfWay(player);
        player.World.Device.Resize(width, height);
        player.Play(1);
        int reached = Board.Line.LetterIndex;
        var goal = Way(Board.Line)[reached];
        player.Draw([goal, goal + Vector2.One], 0.1);
        Assert.True(Board.Line.LetterIndex > reached);
        player.Play(0.2);
        Assert.True(Vector2.Distance(Guide.Node.ScreenPosition, Way(Board.Line)[Board.Line.LetterIndex - 1]) < 1);
        Trace(player);
    }

    [Theory]
    [InlineData("focus")]
    [InlineData("pause")]
    [InlineData("finger")]
    public void A_finger_that_is_taken_away_ends_its_stroke_and_the_next_one_goes_on(string by)
    {
        using var game = Open();
        var player = game.Player;
        var line = Board.Line;
        var way = Way(line);
        player.Press(way[0]);
        foreach (var place in way)
        {
            player.Play(0.05);
            player.Move(place);
        }
        player.Play(0.1);
        Assert.True(line.IsDone);
        var device = player.World.Device;
        switch (by)
        {
            case "focus": device.Focus(false); device.Focus(true); break;
            case "pause": device.Pause(true); player.Play(1); device.Pause(false); break;
            default: player.World.Input.Cancel(0); break;
        }
        LetIn(player);
        Assert.NotEqual(line, Board.Line);
        Trace(player);
    }

    [Fact]
    public void The_tenth_shape_earns_a_certificate_and_the_next_shape_follows()
    {
        using var game = Open();
        var player = game.Player;
        var record = UserDataManager.Instance.getCurrentChildElements()!.Single(certificate => certificate.Attribute("id")?.Value == "6");
        record.SetAttributeValue("completeCount", "9");
        Trace(player);
        Next(player);
        Assert.True(player.PlayUntil(() => player.Top == "CertificateGetPopup", 5));
        player.Play(1);
        player.Key(Key.Escape);
        LetIn(player);
        Assert.Equal("Circle", Shape);
        Assert.Equal("10", record.Attribute("completeCount")?.Value);
    }

    /// <summary>Distances in world units.</summary>
    [Theory]
    [InlineData(1, new[] { 0, 1f })]
    [InlineData(2, new[] { 0, 1, 1.5f, 2 })]
    [InlineData(1.5f, new[] { 0, 0.75f, 1.125f, 1.5f })]
    [InlineData(3, new[] { 0, 0.75f, 1.3125f, 2.15625f, 2.578125f, 3 })]
    public void Between_distant_points_of_a_line_come_others(float end, float[] expected) =>
        Assert.Equal(expected, new TracingPath { Points = [default, new Vector2(end * WorldUnit, 0)] }.Dense().Select(point => point.X / WorldUnit));
}
