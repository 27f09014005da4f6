/*
 * Plays the balloon party three times in one game, because the hand depends on how the round
 * before ended. After a round in which the balloon was popped, no hand comes within 8 s; after one
 * left without popping it, the hand is back.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Rewards;

public class GoodJobOldTests
{
    [Fact]
    public void The_balloon_pops_once_and_Next_leads_on_and_a_hand_comes_only_to_who_forgets_it()
    {
        using var game = new TestGame();
        var party = new Reward<GoodJob_old>(game.Player);
        Assert.True(game.Player.PlayUntil(() => game.Player.Find("hand_click") != null, 10));
        // The first hand is due after 6.5 s.
        Assert.Equal(1.3 + 0.9 + 2 + 2.3, party.Age, 0.2);
        for (int touch = 0; touch < 3; touch++) game.Player.Tap(party.Screen.Node.Below("Balloon")!.Centre);
        game.Player.Play(0.5);
        Assert.Null(game.Player.Find("hand_click"));
        Assert.Single(Reward<GoodJob_old>.Heard, sound => sound.StartsWith("pop"));
        // Even a minute of waiting must not end the party without Next.
        game.Player.Play(60);
        game.Player.Tap("NextButton");
        party.WaitForNextBoard(2);

        party = new Reward<GoodJob_old>(game.Player);
        game.Player.Play(8);
        Assert.Null(game.Player.Find("hand_click"));
        game.Player.Tap("NextButton");
        party.WaitForNextBoard(2);

        _ = new Reward<GoodJob_old>(game.Player);
        game.Player.Play(8);
        Assert.NotNull(game.Player.Find("hand_click"));
    }
}
