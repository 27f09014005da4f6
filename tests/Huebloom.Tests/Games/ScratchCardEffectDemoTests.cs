using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class ScratchCardEffectDemoTests
{
    private const string Screen = "Mode4-FillColors";
    private static readonly Vector2 Somewhere = new(100, 0), Elsewhere = new(160, 60);

    private static TestGame Open()
    {
        var game = new TestGame("--screen", Screen);
        LetIn(game.Player);
        return game;
    }

    private static void LetIn(Player player)
    {
        Assert.True(player.PlayUntil(() => InputController.canInput && player.Find("WhiteImage") != null, 10));
        player.Play(1.5);
    }

    private static PaintingBoard Board => World.Current.Root.AllBelow<PaintingBoard>(hiddenToo: false).Last();

    private static PaintBalloon[] Balloons => [.. Board.Balloons.Where(balloon => balloon.IsWhole)];

    private static string Shown => Board.Picture.Picture!.Path["Textures/Mode-4/".Length..];

    private static string[] Heard(Player player) => [.. player.World.Speakers.TakeHeard().Select(heard => Path.GetFileName(heard.Clip))];

    private static void Paint(Player player)
    {
        player.Do(Gesture.Wipe(Board.White.Node));
        Assert.False(Board.White.Node.Shown);
    }

    private static void PaintAndWaitForBalloons(Player player)
    {
        Paint(player);
        Assert.True(player.PlayUntil(() => Balloons.Length == 4 && InputController.canInput, 5));
    }

    [Fact]
    public void A_new_child_is_shown_how_to_paint_a_red_apple_until_it_has_painted_it()
    {
        using var game = Open();
        Assert.Contains("Fill the color Red", Heard(game.Player));
        Assert.NotNull(game.Player.Find("ScretchpadHelp"));
        game.Player.Drag(Somewhere, Elsewhere, 0.2);
        Assert.Null(game.Player.Find("ScretchpadHelp"));

        game.Restart("--screen", Screen);
        LetIn(game.Player);
        Assert.Equal("Red/Apple", Shown);
        Assert.NotNull(game.Player.Find("ScretchpadHelp"));
        PaintAndWaitForBalloons(game.Player);
        game.Player.Play(0.2);
        Assert.Equal(Balloons[0].Node, game.Player.Find("hand_click")?.Parent);
        game.Player.Tap(Balloons[0].Node.Centre);
        Assert.Null(game.Player.Find("hand_click"));

        game.Restart("--screen", Screen);
        LetIn(game.Player);
        Assert.StartsWith("Green/", Shown);
        Assert.Null(game.Player.Find("ScretchpadHelp"));
    }

    [Fact]
    public void What_is_painted_is_named_and_each_popped_balloon_leaves_a_blot()
    {
        using var game = Open();
        var player = game.Player;
        Heard(player);
        PaintAndWaitForBalloons(player);
        string[] heard = Heard(player);
        Assert.Equal(["Red", "Apple"], heard.Where(clip => clip is "Red" or "Apple"));
        Assert.Equal("1", UserDataManager.Instance.getCurrentChildElements()!.Single(certificate => certificate.Attribute("id")?.Value == "1").Attribute("completeCount")?.Value);
        foreach (var balloon in Balloons)
        {
            player.Tap(balloon.Node.Centre);
            player.Play(0.5);
        }
        var blots = Board.Balloons.Select(balloon => balloon.Node.Child("Splash")!).ToList();
        Assert.All(blots, blot => Assert.True(blot.Shown));
        Assert.Equal(4, blots.Select(blot => blot.Get<Image>()!.Picture!.Path).Distinct().Count());
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 5));
    }

    [Fact]
    public void Balloons_that_nobody_touches_pop_by_themselves_and_Next_brings_the_next_colour()
    {
        using var game = Open();
        var player = game.Player;
        PaintAndWaitForBalloons(player);
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 13));
        Assert.Empty(Balloons);
        player.Play(1);
        player.Tap("NextButton");
        player.Play(4);
        LetIn(player);
        Assert.StartsWith("Green/", Shown);
        Assert.Equal("2", UserDataManager.GetPrefsValueString("Color"));
    }

    [Theory]
    [InlineData("EN", "3", "Blue", "4")]
    [InlineData("EN", "10", "Gray", "0")]
    [InlineData("EN", "0", "Red", "1")]
    [InlineData("EN", "11", "Red", "1")]
    [InlineData("EN", "-3", "Red", "1")]
    [InlineData("EN", "blue", "Red", "1")]
    [InlineData("EN", "4", "Orange", "5")]
    [InlineData("KO", "4", "Purple", "6")]
    [InlineData("IN", "5", "Pink", "7")]
    public void Each_child_goes_on_with_its_next_colour(string language, string stored, string colour, string next)
    {
        using var game = new TestGame();
        LocaleManager.Instance.ChangeLocale(language);
        UserDataManager.Instance.SetPrefsValue("Color", stored);
        Assert.Equal(colour, Painting.Next().Colour);
        Assert.Equal(next, UserDataManager.GetPrefsValueString("Color"));
    }

    [Fact]
    public void Every_thing_can_be_painted_titled_and_named()
    {
        using var game = new TestGame();
        foreach (var painting in Painting.All)
        {
            Assert.Equal(painting.Picture!.Width, painting.Blank!.Width);
            Assert.NotNull(AssetDeliveryGoogleController.LoadAudioFromAssetBundle(painting.Clip));
            Assert.NotEqual("", LocaleManager.Instance.GetTextFromID(painting.Text));
        }
        Assert.Equal(55, Painting.All.Count());
    }

    [Fact]
    public void The_brush_stays_on_the_board_and_goes_when_the_window_loses_its_focus()
    {
        using var game = Open();
        var player = game.Player;
        player.Press(Somewhere);
        player.Play(0.1);
        player.Move(new Vector2(560, -310));
        player.Play(0.1);
        var brush = player.Find("Brush")!;
        Assert.Equal(new Vector2(442, -262), brush.ScreenPosition);

        player.World.Device.Focus(false);
        player.World.Device.Focus(true);
        player.Play(0.1);
        Assert.False(brush.Shown);
        float left = Board.White.Left;
        player.Drag(Somewhere, Elsewhere, 0.1);
        Assert.True(Board.White.Left < left);
    }
}
