using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class FTC_ManagerTests
{
    private static FTC_Manager Game => World.Current.Root.GetBelow<FTC_Manager>()!;

    private static FTC_RightPanel Panel => World.Current.Root.GetBelow<FTC_RightPanel>()!;

    private static FTC_Pot RightPot => Panel.Pots.Single(pot => pot.Colour == Game.currentColor);

    private static FTC_Pot WrongPot => Panel.Pots.First(pot => pot.Colour != Game.currentColor);

    private static TestGame Open()
    {
        var game = new TestGame("--screen", "FillTheColorMode");
        WaitForPots(game.Player);
        return game;
    }

    private static void WaitForPots(Player player)
    {
        Assert.True(player.PlayUntil(() => Panel.allowClick, 12));
        player.Play(0.5);
    }

    private static void Choose(Player player, FTC_Pot pot)
    {
        player.Tap(pot.Node.Centre);
        player.Play(0.1);
    }

    private static void Scribble(Player player, Vector2 from = default) => player.Drag(from, from + new Vector2(120, 60), 0.2);

    /// <summary>Colours the drawing but for a corner of this height.</summary>
    private static void Fill(Player player, float but = 0)
    {
        var node = Game.Drawing.Node;
        var (low, size) = (node.Corner, node.Size);
        var way = new List<Vector2>();
        for (float y = but; y <= size.Y; y += 40) way.AddRange([node.ToScreen(low + new Vector2(0, y)), node.ToScreen(low + new Vector2(size.X, y))]);
        player.Draw(way, 2);
    }

    [Fact]
    public void Five_pots_hold_five_colours_and_only_the_asked_one_lets_the_child_paint()
    {
        using var game = Open();
        var player = game.Player;
        Assert.Contains($"Fill the color {Game.currentColor}", player.World.Speakers.TakeHeard().Select(heard => Path.GetFileName(heard.Clip)));
        Assert.Equal(5, Panel.Pots.Select(pot => pot.Colour).Distinct().Count());

        Scribble(player);
        Assert.Equal(1, Game.Drawing.Left);
        Assert.True(player.PlayUntil(() => Panel.Pots.All(pot => pot.Node.Child("Image")!.Y > 10), 1), "who has no paint sees the pots hop");
        Choose(player, WrongPot);
        Choose(player, RightPot);
        Assert.False(Game.allowPainting, "a moment after a wrong pot none is taken");
        player.Play(1);
        Choose(player, RightPot);
        Assert.True(Game.allowPainting);
        Scribble(player);
        Assert.True(Game.Drawing.Left < 1);
        player.Play(2);
        Assert.DoesNotContain(Panel.Pots, pot => player.World.Root.Contains(pot.Node.Centre));
    }

    [Theory]
    [InlineData("after a wrong pot")]
    [InlineData("while the child waits")]
    public void What_is_asked_for_stands_on_its_ribbon_is_said_again_and_its_pot_hops(string when)
    {
        using var game = Open();
        var player = game.Player;
        Assert.Equal($"panel/ribbon/{Game.currentColor}", player.Find("TitlePanel")!.Get<Image>()!.Picture!.Path);
        if (when == "after a wrong pot") Choose(player, WrongPot);
        player.World.Speakers.TakeHeard();
        Assert.True(player.PlayUntil(() => RightPot.Node.Child("Image")!.Y > 10, when == "after a wrong pot" ? 2 : 12));
        player.Play(0.2);
        Assert.Contains(player.World.Speakers.TakeHeard(), heard => heard.Clip.EndsWith($"Fill the color {Game.currentColor}"));
        Assert.True(player.PlayUntil(() => !Narrator.IsTeaching, 4));
        Choose(player, RightPot);
        // The button that repeats it is on its way out: somebody may have been quick enough.
        player.Find("AudioButton")!.Get<Button>()!.Click!.Call();
        player.Play(40);
        Assert.DoesNotContain(player.World.Speakers.TakeHeard(), heard => heard.Clip.Contains("Fill the color"));
        Assert.DoesNotContain(player.World.Journal.Troubles, line => line.Level == LogLevel.Exception);
    }

    [Fact]
    public void A_nearly_finished_drawing_is_done_a_moment_after_the_last_stroke_even_under_a_resting_finger()
    {
        using var game = Open();
        var player = game.Player;
        Choose(player, RightPot);
        var drawing = Game.Drawing;
        // Until a few per cent are left.
        for (float y = drawing.Node.Size.Y; drawing.Left > 0.05f; y -= 4)
        {
            var low = drawing.Node.Corner;
            player.Drag(drawing.Node.ToScreen(low + new Vector2(0, y)), drawing.Node.ToScreen(low + new Vector2(drawing.Node.Size.X, y)), 0.1);
        }
        Assert.InRange(drawing.Left, 0.0001f, 0.05f);
        player.Play(2);
        player.Press(drawing.Node.Centre);
        player.Play(2);
        Assert.True(Game.allowPainting);
        player.Play(0.7);
        Assert.False(Game.allowPainting);
        Assert.False(player.World.Root.GetBelow<FTC_Manager>()!.Node.Get<AudioSource>()!.IsPlaying);
        Assert.False(GamePlay_Lion.Instance!.userIntract);
        player.Release();
        player.Play(2);
        Assert.NotSame(drawing, Game.Drawing);
        Assert.True(drawing.Gone);
    }

    [Fact]
    public void A_finger_that_comes_from_outside_and_never_lifts_finishes_a_drawing()
    {
        using var game = Open();
        var player = game.Player;
        Choose(player, RightPot);
        var drawing = Game.Drawing;
        var (low, size) = (drawing.Node.Corner, drawing.Node.Size);
        player.Press(new(-500, -280));
        for (float y = 0; y <= size.Y; y += 40)
            foreach (float x in new[] { 0, size.X })
            {
                player.Move(drawing.Node.ToScreen(low + new Vector2(x, y)));
                player.Play(0.05);
            }
        Assert.False(Game.allowPainting);
        Assert.Equal(0, drawing.Left);
    }

    [Fact]
    public void The_third_drawing_brings_another_board_and_the_ninth_something_special_after_which_play_goes_on()
    {
        using var game = Open();
        var player = game.Player;
        var colours = new HashSet<string>();
        for (int drawing = 1; drawing <= 9; drawing++)
        {
            var board = player.World.Root.GetBelow<ColouringBoard>()!;
            Assert.True(colours.Add(Game.currentColor));
            Choose(player, RightPot);
            Fill(player);
            Assert.True(player.PlayUntil(() => !Game.allowPainting, 4));
            if (drawing == 9) break;
            WaitForPots(player);
            Assert.Equal(drawing % 3 == 0, board.Gone);
        }
        Assert.True(player.PlayUntil(ScreenManager.Instance.checkPreiousScreen, 5));
        Assert.False(Panel.allowClick);
        ScreenManager.Instance.OnCloseButtonPressed();
        WaitForPots(player);
        Choose(player, RightPot);
        Assert.True(Game.allowPainting);
    }

    [Fact]
    public void A_drawing_without_anything_white_is_passed_over()
    {
        using var game = new TestGame("--screen", "FillTheColorMode");
        Assert.True(game.Player.PlayUntil(() => game.Player.World.Root.GetBelow<PaintPaper>() != null, 5));
        string missing = Game.Drawing.Picture!.Name;
        Game.Drawing.Picture = null;
        WaitForPots(game.Player);
        Assert.True(Game.Drawing.HasWork);
        Assert.NotEqual(missing, Game.Drawing.Picture!.Name);
        Choose(game.Player, RightPot);
        Scribble(game.Player);
        Assert.True(Game.Drawing.Left < 1);
    }

    [Fact]
    public void Going_home_brings_the_landscape_back()
    {
        using var game = Open();
        var player = game.Player;
        Assert.NotNull(player.Find("Scenery/Floor"));
        Choose(player, RightPot);
        player.Press(Game.Drawing.Node.Centre);
        player.Key(Key.Escape);
        player.Key(Key.Escape);
        player.Play(3);
        Assert.Equal("MainScreen", player.Top);
        GameUIController.Instance.DisableMainMenu(true);
        Assert.NotNull(player.Find("Landscape"));
        Assert.Null(player.Find("Scenery/Floor"));
    }
}
