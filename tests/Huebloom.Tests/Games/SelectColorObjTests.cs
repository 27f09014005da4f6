using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class SelectColorObjTests
{
    private static TestGame Open(string settings = "")
    {
        var game = new TestGame("--screen", "Mode6-SelectColorObj");
        if (settings != "") UserDataManager.Instance.SetPrefsValue(settings, "1");
        LetIn(game.Player);
        return game;
    }

    private static void LetIn(Player player)
    {
        Assert.True(player.PlayUntil(() => Board is { } board && board.Things.All(thing => thing.Picture.Node.Shown) && InputController.canInput, 12));
        player.Play(0.5);
    }

    private static CollectBoard? Board => Node.FindShown<CollectBoard>();

    private static string Colour => Node.FindShown<SelectColorObj>()!.RunningColor;

    private static string Count(int certificate) =>
        UserDataManager.Instance.getCurrentChildElements()!.Single(record => record.Attribute("id")?.Value == $"{certificate}").Attribute("completeCount")!.Value;

    private static string[] Heard(Player player) => [.. player.World.Speakers.TakeHeard().Select(heard => Path.GetFileName(heard.Clip))];

    private static void Next(Player player)
    {
        player.Tap("NextButton");
        player.Play(2);
        LetIn(player);
    }

    // A touch board is done, and the basket comes.
    private static void GoToBasket(Player player)
    {
        foreach (var thing in Board!.Right) player.Tap(thing.Node.Centre);
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 9));
        Next(player);
    }

    [Fact]
    public void Three_things_of_the_colour_are_touched_the_odd_one_never_counts_and_the_same_colour_comes_with_a_basket()
    {
        using var game = Open();
        var player = game.Player;
        string colour = Colour;
        var odd = Board!.Odd;
        for (int i = 0; i < 3; i++)
        {
            player.Tap(odd.Node.Centre);
            player.Play(1);
            Assert.Contains("Saying_No", GamePlay_Lion.Instance!.LionSkeletonAnimation.Player.Current!.Name);
        }
        Assert.DoesNotContain(Board.Things, thing => thing.IsFound);

        foreach (var thing in Board.Right) player.Tap(thing.Node.Centre);
        Assert.Equal("1", Count(2));
        player.Play(7);
        Assert.Null(player.Find("NextButton"));
        Assert.False(odd.Place.Shown);
        player.Play(0.5);
        Assert.NotNull(player.Find("NextButton"));

        Next(player);
        Assert.NotNull(Board.Basket);
        Assert.Equal(colour, Colour);
        Assert.Equal(3, Board.Things.Count(thing => thing.Colour == colour));
    }

    [Fact]
    public void What_is_carried_over_the_basket_falls_in_at_once_and_the_odd_one_goes_back()
    {
        using var game = Open();
        var player = game.Player;
        GoToBasket(player);
        var (board, basket) = (Board!, Board!.Basket!);
        var opening = basket.Opening.Centre;
        var home = board.Odd.Node.Centre;
        Heard(player);
        player.Drag(home, opening, 0.3);
        player.Play(0.5);
        Assert.Equal((home, 0), (board.Odd.Node.Centre, basket.InBasketCount));
        Assert.Contains("wrong-1", Heard(player));

        CollectThing[] right = [.. board.Right];
        player.Tap(right[0].Node.Centre);
        player.Play(0.3);
        Assert.Equal([Colour], Heard(player));
        player.Drag(right[0].Node.Centre, opening, 0.1);
        player.Drag(right[1].Node.Centre, opening, 0.1);
        Assert.Equal(2, basket.InBasketCount);
        player.Press(right[2].Node.Centre);
        player.Play(0.1);
        player.Move(opening + new Vector2(180, 50));
        player.Play(0.1);
        Assert.Equal(3, basket.InBasketCount);
        Assert.Equal("1", Count(3));
        player.Release();
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 8));
        Assert.Equal(0, basket.InBasketCount);
        Assert.All(right, thing => Assert.True(thing.Place.IsIn(board.BoardImage)));
    }

    [Fact]
    public void The_first_hand_comes_at_once_and_later_ones_only_after_waiting()
    {
        using var game = Open();
        var player = game.Player;
        Assert.Equal(2, Board!.WrongColorPosition);
        Assert.True(player.Find("hand_click")!.IsIn(Board.Right.First().Node));
        player.Tap(new Vector2(0, -300));
        GoToBasket(player);
        Assert.NotNull(player.Find("hand_click"));
        var odd = Board.Odd.Node.Centre;
        player.Drag(odd, odd + new Vector2(0, -40), 0.2);
        player.Play(5);
        Assert.Null(player.Find("hand_click"));
        player.Play(1.5);
        Assert.NotNull(player.Find("hand_click"));
    }

    [Theory]
    [InlineData("EN", "Red", "TOUCH *Red COLOR")]
    [InlineData("HI", "Red", "*Red COLOR TOUCH_1")]
    [InlineData("GU", "Red", "*Red TouchColor_1")]
    [InlineData("NE", "Red", "*Red COLOR TOUCH")]
    [InlineData("FR", "Red", "TOUCH COLOR *Red")]
    [InlineData("FIL", "Red", "TOUCH COLOR *Red")]
    [InlineData("FIL", "Pink", "TOUCH *Pink")]
    public void The_title_has_the_order_of_its_language(string code, string colour, string ids)
    {
        using var game = new TestGame();
        var locales = LocaleManager.Instance;
        locales.ChangeLocale(code);
        var words = ids.Split(' ').Select(id => id[0] == '*' ? Capitals.Of(locales.GetTextFromID(id[1..]), code) : locales.GetTextFromID(id));
        Assert.Equal(string.Join(' ', words.Where(word => word != "")), CollectTitle.Of(colour, isTouch: true));
    }
}
