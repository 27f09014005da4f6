/*
 * Plays the screen where a child gets a present, and checks which toy comes out and how long the
 * screen stays. Most tests leave the presents alone through WinToy, which waits for the next board
 * and returns the toy added last. The others touch a present or take the window's focus away, and
 * measure how the time shifts.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Rewards;

public class CollectGiftScreenTests
{
    /// <summary>
    /// Read anew from the collection at each use, so it shows toys won in the meantime.
    /// </summary>
    private static int[] Toys => [.. Collection.Toys.Select(toy => toy.Number)];

    private static void Own(IEnumerable<int> toys)
    {
        foreach (int toy in toys) UserDataManager.Instance.AddGiftsIntoXml($"{toy}");
    }

    private static int WinToy(TestGame game, double after = 17.4)
    {
        var reward = new Reward<CollectGiftScreen>(game.Player);
        int before = Toys.Length;
        Assert.Equal(after, reward.WaitForNextBoard(20), 0.2);
        Assert.Equal(before + 1, Toys.Length);
        return Toys[^1];
    }

    [Fact]
    public void Left_alone_a_present_opens_by_itself_and_one_of_the_loveliest_toys_is_in_it()
    {
        using var game = new TestGame();
        Assert.InRange(WinToy(game), 26, 45);
        Assert.Equal(["gift-in", "gift-tap", "gift-shake", "gift-open"], Reward<CollectGiftScreen>.Heard.Where(sound => sound.StartsWith("gift")));
        Assert.Equal(1, game.Player.World.Keys.GetInt("NewToysCollectionCount"));
    }

    [Theory]
    [InlineData(0, 26)]
    [InlineData(6, 1)]
    public void A_child_gets_a_toy_that_it_does_not_have_and_the_first_presents_hold_the_loveliest(int presents, int lowest)
    {
        using var game = new TestGame();
        game.Player.Play(0.5);
        game.Player.World.Keys.Set("NewToysCollectionCount", presents);
        // These are 26 to 44. With no presents so far only 45 is left among the loveliest, so it
        // has to be that one. After six presents 1 to 25 are open as well.
        int[] owned = [.. Enumerable.Range(26, 19)];
        Own(owned);
        int toy = WinToy(game);
        Assert.InRange(toy, lowest, 45);
        Assert.DoesNotContain(toy, owned);
    }

    [Fact]
    public void A_child_who_has_all_the_loveliest_gets_one_of_them_again()
    {
        using var game = new TestGame();
        game.Player.Play(0.5);
        // All twenty are owned, yet WinToy still expects one more entry, so a toy won twice is
        // listed twice.
        Own(Enumerable.Range(26, 20));
        Assert.InRange(WinToy(game), 26, 45);
    }

    [Fact]
    public void A_present_that_only_shakes_or_jumps_gives_the_child_more_time_and_opens_in_the_end()
    {
        // A fixed seed makes chance give the same answers in every run.
        using var game = new TestGame("--seed", "5");
        var reward = new Reward<CollectGiftScreen>(game.Player);
        game.Player.Play(2.1);
        int touches = 0;
        // The toy hangs directly on the screen until the present opens, so another parent, or a
        // box that is gone, ends the touching.
        for (; game.Player.Find("GiftBox_3") is { } box && reward.Screen.Node.Below("ToyObj")!.Parent == reward.Screen.Node; touches++)
        {
            game.Player.Tap(box.Centre);
            game.Player.Play(1.1);
        }
        Assert.InRange(touches, 2, 20);
        // The loop played 1.1 seconds after the last touch, so this is the age at which that touch
        // was made.
        double opened = reward.Age - 1.1;
        Assert.Equal(7.9, reward.WaitForNextBoard(10) - opened, 0.2);
        Assert.Single(Toys);
    }

    [Fact]
    public void Whoever_comes_back_to_the_window_has_the_whole_time_again()
    {
        using var game = new TestGame();
        var reward = new Reward<CollectGiftScreen>(game.Player);
        game.Player.Play(9);
        game.Player.World.Device.Focus(false);
        game.Player.World.Device.Focus(true);
        // The 9 seconds already waited count for nothing: the full 17.4 begin again, which makes
        // 26.4.
        Assert.Equal(9 + 17.4, reward.WaitForNextBoard(30), 0.2);
    }
}
