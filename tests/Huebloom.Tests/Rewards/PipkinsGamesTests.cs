/*
 * Plays two of Pipkin's games as rewards over a level, both touched and left alone. In each the
 * lion of the level must give way to another Pipkin and be back afterwards, which LooksAsBefore
 * checks. The box game refuses touches while the boxes are shuffled, so its tests go through
 * WaitForShuffle before they tap.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Rewards;

/// <summary>The balloons that float round Pipkin, and the boxes in which he hides.</summary>
public class PipkinsGamesTests
{
    private static GiftBox[] Boxes(Reward<FindPipkinGiftScreen> reward) => [.. reward.Screen.Node.AllBelow<GiftBox>()];

    /// <summary>
    /// Input is allowed again when the shuffle ends, so that flag marks the moment from which a box
    /// can be chosen.
    /// </summary>
    private static void WaitForShuffle(TestGame game) => Assert.True(game.Player.PlayUntil(() => InputController.canInput, 15));

    private static void LooksAsBefore(TestGame game)
    {
        Assert.NotNull(game.Player.Find("GamePlay-Lion"));
        Assert.Null(game.Player.Find("Pipkin_Vx"));
    }

    [Fact]
    public void Balloons_that_nobody_touches_pop_by_themselves()
    {
        using var game = new TestGame();
        var reward = new Reward<PipkinBalloonPopScreen>(game.Player);
        game.Player.Play(3);
        Assert.NotNull(game.Player.Find("Pipkin_Vx"));
        // 12 + 2.4 + 0.5 = 14.9 s, with half a second either way.
        Assert.Equal(12 + 12 * 0.2 + 0.5, reward.WaitForNextBoard(20), 0.5);
        LooksAsBefore(game);
    }

    [Fact]
    public void With_the_last_balloon_the_game_goes_on_and_every_touch_gives_more_time()
    {
        using var game = new TestGame();
        var reward = new Reward<PipkinBalloonPopScreen>(game.Player);
        game.Player.Play(3);
        // The list is taken before the first pop, so the walk does not depend on a tree that
        // changes meanwhile.
        foreach (var balloon in reward.Screen.Node.AllBelow<ShapeBalloon>().ToList())
        {
            // Thirteen pauses of 2 s are 26 s, longer than the 14.9 s after which untouched
            // balloons are gone. They last only if each touch puts that off.
            game.Player.Play(2);
            Assert.False(balloon.IsPopped);
            game.Player.Tap(balloon.Node.Centre);
            // The second tap on the same spot must not count; the thirteen pop sounds below prove
            // it.
            game.Player.Tap(balloon.Node.Centre);
            Assert.True(balloon.IsPopped);
        }
        double last = reward.Age;
        Assert.Equal(0.5, reward.WaitForNextBoard(2) - last, 0.1);
        Assert.Equal(13, Reward<PipkinBalloonPopScreen>.Heard.Count(sound => sound.StartsWith("pop-")));
    }

    [Fact]
    public void A_box_that_opens_by_itself_holds_Pipkin_and_a_touch_that_comes_too_early_does_not_call_it_off()
    {
        using var game = new TestGame();
        var reward = new Reward<FindPipkinGiftScreen>(game.Player);
        WaitForShuffle(game);
        double ready = reward.Age;
        // Input is refused for a second, but the lock of the world is lifted so that the tap gets
        // as far as the box. This refused touch must not stop the box from opening by itself 10.5
        // s after the shuffle.
        InputController.Instance.DisableInputForDelay(1);
        game.Player.World.Input.Locked = false;
        game.Player.Tap(Boxes(reward)[0].Node.Centre);
        Assert.True(game.Player.PlayUntil(() => game.Player.Find("Pipkin_Vx") != null, 12));
        Assert.Equal(10.5, reward.Age - ready, 0.3);
        reward.WaitForNextBoard(10);
        LooksAsBefore(game);
    }

    [Theory]
    [InlineData("1")]
    [InlineData("2")]
    [InlineData("3")]
    [InlineData("4")]
    public void Dabbet_is_in_the_first_box_at_most_and_Pipkin_in_the_next(string seed)
    {
        // The seed fixes the draw, so the four runs can be repeated and may take either branch
        // below.
        using var game = new TestGame("--seed", seed);
        var reward = new Reward<FindPipkinGiftScreen>(game.Player);
        WaitForShuffle(game);
        game.Player.Tap(Boxes(reward)[0].Node.Centre);
        game.Player.Play(1.5);
        // Shown as Rabbit, Dabbet may be in the first box. Then the boxes must accept a second
        // choice, which has to find Pipkin.
        if (game.Player.Find("Rabbit") != null)
        {
            Assert.Null(game.Player.Find("Pipkin_Vx"));
            WaitForShuffle(game);
            game.Player.Tap(Boxes(reward)[1].Node.Centre);
            game.Player.Play(1.5);
        }
        Assert.Null(game.Player.Find("Rabbit"));
        Assert.NotNull(game.Player.Find("Pipkin_Vx"));
        reward.WaitForNextBoard(10);
    }
}
