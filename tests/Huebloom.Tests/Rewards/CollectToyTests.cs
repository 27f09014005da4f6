/*
 * Checks that the present gives one toy, whether it is tapped, tapped many times or left alone,
 * and that the game then goes on. Toys are read from the collection, while time is measured as the
 * age of the reward. WaitForNext follows a present to its Next button and on to the next board.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Rewards;

public class CollectToyTests
{
    private static int[] Toys => [.. Collection.Toys.Select(toy => toy.Number)];

    /// <summary>
    /// Here at is the age at which the Next button must appear, within 0.2 s; the tap comes 1.5 s
    /// later.
    /// </summary>
    private static void WaitForNext(Reward<CollectToy> reward, double at)
    {
        reward.Player.Play(1);
        Assert.True(reward.Player.PlayUntil(() => reward.Player.Find("NextButton") != null, 15));
        Assert.Equal(at, reward.Age, 0.2);
        reward.Player.Play(1.5);
        reward.Player.Tap("NextButton");
        reward.WaitForNextBoard(2);
    }

    /// <summary>
    /// With 22 owned only 23 and 24 are new. With 45 owned nothing up to 24 is new, so a toy from 1
    /// to 24 comes again.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 24)]
    [InlineData(22, 23, 24)]
    [InlineData(45, 1, 24)]
    public void Left_alone_it_opens_and_a_new_toy_is_on_the_shelf(int owned, int first, int last)
    {
        using var game = new TestGame();
        game.Player.Play(0.5);
        for (int toy = 1; toy <= owned; toy++) UserDataManager.Instance.AddGiftsIntoXml($"{toy}");
        var reward = new Reward<CollectToy>(game.Player);
        // 8.5 s in all without a touch.
        WaitForNext(reward, at: 3.4 + 5.1);
        Assert.Equal(owned + 1, Toys.Length);
        Assert.InRange(Toys[^1], first, last);
    }

    [Fact]
    public void However_often_it_is_touched_there_is_one_toy_in_it()
    {
        using var game = new TestGame();
        var reward = new Reward<CollectToy>(game.Player);
        var box = reward.Screen.Node.Below("GiftBox")!;
        game.Player.Play(1);
        Assert.Empty(Toys);
        // Twenty taps over at least 2 s may give one toy and one tap sound.
        for (int touch = 0; touch < 20; touch++)
        {
            game.Player.Tap(box.Centre);
            game.Player.Play(0.1);
        }
        Assert.Single(Toys);
        Assert.Single(Reward<CollectToy>.Heard, sound => sound == "gift-tap");
        Assert.True(game.Player.PlayUntil(() => game.Player.Find("NextButton") != null, 6));
        // The next present can be opened, too.
        game.Player.Play(1);
        game.Player.Tap("NextButton");
        reward.WaitForNextBoard(2);
        Assert.False(ConstantData.isGiftBoxPressed);
    }

    [Fact]
    public void Whoever_comes_back_to_the_window_sees_it_open()
    {
        using var game = new TestGame();
        _ = new Reward<CollectToy>(game.Player);
        game.Player.Play(3);
        game.Player.World.Device.Focus(false);
        game.Player.World.Device.Focus(true);
        // The return of focus must not hand over the toy at once: none after 3.4 s of play, one
        // after 3.6 s.
        game.Player.Play(0.4);
        Assert.Empty(Toys);
        game.Player.Play(0.2);
        Assert.Single(Toys);
    }
}
