using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Drive;

public class MonkeyTests
{
    private const string Game = "Mode3-MatchTheShape";

    // Takes touches and can't be seen, in front of everything.
    private static void Cover(Vector2 size)
    {
        var area = new Node("Cover") { SizeDelta = size, Layer = "Top", Order = 99 };
        area.Add<TouchArea>();
        area.SetParent(null);
    }

    [Fact]
    public void Ten_wild_minutes_have_levels_in_them_that_a_calm_child_finishes()
    {
        using var game = TestGame.AtHome();
        Assert.Matches("^ok 600 s of play, [1-9] levels finished", new Driver(game.Player).Do("monkey 600"));
    }

    [Fact]
    public void A_child_who_finds_itself_at_home_goes_back_to_its_game()
    {
        using var game = new TestGame("--screen", Game);
        game.Player.Play(5);
        var calm = new CalmPlayer(game.Player);
        calm.Stay();
        StackManager.Instance.IsCloseUsingSlider = true;
        StackManager.Instance.OnBackButtonPressed(ignoreTouch: true);
        Assert.True(game.Player.PlayUntil(() => game.Player.Top == "MainScreen", 5));
        calm.FinishLevel();
        Assert.Equal(Game, game.Player.Top);
    }

    [Fact]
    public void There_is_a_child_for_each_game()
    {
        using var game = TestGame.AtHome();
        string strange = string.Join(", ", HomeGame.All.Where(card => !Child.IsKnown(card)).Select(card => card.Name));
        Assert.True(strange == "", $"Nobody knows how a child plays {strange}: src/Huebloom/Games/README.md shows how a Child tells it");
    }

    [Fact]
    public void Of_a_game_that_no_child_knows_it_is_said()
    {
        using var game = TestGame.AtHome();
        Play.TinyGame.Begin(game.Player);
        Assert.StartsWith("no nobody knows how a child plays", new Driver(game.Player).Do("play 60"));
    }

    [Fact]
    public void A_board_that_can_not_be_touched_is_found_within_minutes()
    {
        using var game = new TestGame("--screen", Game);
        game.Player.Play(5);
        Cover(new Vector2(9999, 460));
        Assert.Matches("^no no level was finished in 180 s: .* last it tried to (carry|touch) ", new Driver(game.Player).Do("monkey 600"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_screen_where_nothing_answers_is_found_within_two_minutes(bool isLocked)
    {
        using var game = new TestGame("--screen", Game);
        game.Player.Play(5);
        if (isLocked) game.Player.World.Root.Add<Locker>();
        else Cover(new Vector2(9999, 9999));
        Assert.StartsWith($"no nothing answered for 60 s", new Driver(game.Player).Do("monkey 120"));
    }

    private sealed class Locker : Component, IEachFrame
    {
        public void EachFrame() => InputController.Instance.DisableInput();
    }

    [Fact]
    public void What_is_asked_of_the_computer_is_told_once()
    {
        using var game = TestGame.AtHome();
        var driver = new Driver(game.Player);
        game.Player.World.Device.System.CopyText("a letter");
        Assert.Equal("ok copy a letter", driver.Do("asked"));
        Assert.Equal("ok", driver.Do("asked"));
    }
}
