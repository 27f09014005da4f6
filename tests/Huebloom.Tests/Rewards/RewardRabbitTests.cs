/*
 * Checks the rabbit of the sticker and gift rewards on her own, placed on the canvas of a game
 * without a reward. Meet creates her and records the name of each animation as it starts; the
 * tests run her routines and compare that record with the expected order. Both routines run twice
 * on the same rabbit, since one visit must leave her ready for the next.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Rewards;

public class RewardRabbitTests
{
    private static (RabbitStickerAndGift Rabbit, List<string> Seen) Meet(TestGame game)
    {
        game.Player.Play(0.1);
        var rabbit = Template.Create("Parts/RewardRabbit", GameUIController.Instance.UICanvas)!.Get<RabbitStickerAndGift>()!;
        game.Player.Play(0.1);
        var seen = new List<string>();
        // Listens only after 0.1 s of play, so what she starts on being created is not in the
        // list.
        rabbit.Node.GetBelow<Skeleton>()!.Player.Started += playing => seen.Add(playing.Name);
        return (rabbit, seen);
    }

    [Fact]
    public void She_skates_by_and_throws_confetti_with_both_paws_once_over_each_present()
    {
        using var game = new TestGame();
        var (rabbit, seen) = Meet(game);
        rabbit.RabbitForGiftScreen();
        for (int present = 0; present < 2; present++)
        {
            // Emptied so that the second present is compared with the same list as the first.
            seen.Clear();
            rabbit.Run(rabbit.RabbitWithSketing());
            Assert.True(game.Player.PlayUntil(() => game.Player.Find("rabbit_throw_confetti") != null, 3));
            Assert.Equal("Throw_Confetti", seen[^1]);
            // One burst of confetti for each paw; both must be gone 8 s later.
            Assert.Equal(2, rabbit.Node.Children.Count(child => child.Name == "rabbit_throw_confetti"));
            game.Player.Play(8);
            Assert.Equal(["Sketboard_Loop", "Throw_Confetti", "Sketboard_Kick", "Sketboard_Kick", "Sketboard_Loop"], seen.Take(5));
            Assert.Null(game.Player.Find("rabbit_throw_confetti"));
        }
    }

    [Fact]
    public void She_leans_in_to_see_the_board_and_goes_again_and_again()
    {
        using var game = new TestGame();
        var (rabbit, seen) = Meet(game);
        for (int visit = 1; visit <= 2; visit++)
        {
            rabbit.Run(rabbit.StickerCollectRabit());
            game.Player.Play(2.5);
            Assert.True(rabbit.Rabbit.Shown);
            game.Player.Play(6);
            Assert.False(rabbit.Rabbit.Shown);
            // The list is not emptied between visits, so it holds one entry after the first and
            // two after the second.
            Assert.Equal(Enumerable.Repeat("Sticker_Board", visit), seen);
        }
    }
}
