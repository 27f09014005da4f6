/*
 * Drives the sticker reward with simulated fingers and keys, and checks the strip of stickers on
 * offer, the album blocks and the records in the user data against each other. The tests create
 * their own TestGame first, because the records and screens are then reached through static
 * instances. Open brings the reward up, and a second Open in the same game shows what was
 * remembered. Records are read back as XML, so the stored form is under test as well.
 */
using System.Numerics;
using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom.Tests.Rewards;

public class CollectStickerTests
{
    /// <summary>
    /// Read anew at each use, so an assertion sees the records as they are at that moment.
    /// </summary>
    private static XElement[] Records => UserDataManager.GetToyArrayData("Stickers", "sticker")!;

    /// <summary>
    /// Writes records straight into the user data without a gesture. The order of the arguments
    /// counts: a later record is the newer one.
    /// </summary>
    private static void Own(params IEnumerable<(string Number, string Place)> stickers)
    {
        foreach (var (number, place) in stickers) UserDataManager.Instance.AddStickersIntoXml(place, 0, 0, number);
    }

    /// <summary>
    /// Takes the names in strip order, whether or not a sticker is scrolled into sight; that is why
    /// 91 can come back while a page shows six.
    /// </summary>
    private static string[] Offered(Reward<CollectSticker> reward) => [.. reward.Screen.Node.Below("StickerParent")!.Children.Select(sticker => sticker.Name)];

    private static Node Place(Reward<CollectSticker> reward, string name) => reward.Screen.Node.Below(name)!;

    private static Reward<CollectSticker> Open(TestGame game)
    {
        // The 4 seconds let the reward finish coming in, so that stickers can be found and gripped
        // where they rest.
        var reward = new Reward<CollectSticker>(game.Player);
        game.Player.Play(4);
        return reward;
    }

    [Fact]
    public void A_sticker_keeps_the_place_that_the_child_gives_it_and_is_there_the_next_time()
    {
        using var game = new TestGame();
        var reward = Open(game);
        // Four stickers from 77 on stand in front and the count from 1 follows. Once 77 is owned,
        // 81 moves up, so the front is 78 to 81 and then 1 again.
        Assert.Equal(["77", "78", "79", "80", "1", "2", "3"], Offered(reward).Take(7));
        Assert.Equal(91, Offered(reward).Length);
        var at = Place(reward, "Block9").Centre;
        // Lets go 14 and 20 units off the middle of the block; the sticker must still come to rest
        // exactly on the middle.
        game.Player.Drag(game.Player.Find("77")!.Centre, at + new Vector2(14, -20), 0.4);
        double placed = reward.Age;
        game.Player.Play(0.3);
        Assert.Equal(at, Place(reward, "77").Centre);
        // The place is kept as the name of the block, and x and y stay 0 although the drop was off
        // centre.
        Assert.Equal("""<sticker name="77" x="0" y="0" parent="Block9" />""", Assert.Single(Records).ToString());

        Assert.Null(game.Player.Find("NextButton"));
        // Waits for the button to rise to 45, not merely to exist, since a tap on its way up might
        // miss it.
        Assert.True(game.Player.PlayUntil(() => game.Player.Find("NextButton") is { Y: >= 45 }, 4));
        Assert.Equal(2.2, reward.Age - placed, 0.1);
        game.Player.Tap("NextButton");
        reward.WaitForNextBoard(1);

        reward = Open(game);
        Assert.Equal(["78", "79", "80", "81", "1"], Offered(reward).Take(5));
        Assert.Equal("77", Assert.Single(Place(reward, "Block9").AllBelow<Sticker>()).Node.Name);
        // On the next visit the block that holds the remembered sticker also carries a shine.
        Assert.NotNull(Place(reward, "Block9").Child("sticker_shine"));
    }

    [Fact]
    public void A_sticker_that_is_put_back_stays_and_one_that_is_tapped_by_a_finger_that_slips_hops_into_the_album()
    {
        using var game = new TestGame();
        Open(game);
        var home = game.Player.Find("78")!.Centre;
        // Two carries that must fail: one ends far to the left, the other returns to where it
        // began after a detour to (0, 50).
        foreach (var end in new[] { new Vector2(-500, 0), home })
        {
            game.Player.Draw([home, new Vector2(0, 50), end], 0.5);
            game.Player.Play(1);
            Assert.Equal(home, game.Player.Find("78")!.Centre);
        }
        Assert.Empty(Records);
        // After the failed carries nothing is recorded and the reward still waits, so the pointing
        // hand appears.
        Assert.True(game.Player.PlayUntil(() => game.Player.Find("hand_click") != null, 5));
        // The finger slips by (6, -8), which is 10 units, within 0.1 s. That counts as a tap, and
        // the sticker finds its place without being carried.
        game.Player.Drag(home + new Vector2(36, 20), home + new Vector2(42, 12), 0.1);
        Assert.Equal("78", Assert.Single(Records).Attribute("name")!.Value);
        Assert.True(game.Player.PlayUntil(() => game.Player.Find("NextButton") is { Y: >= 45 }, 4));
        Assert.Null(game.Player.Find("hand_click"));
    }

    [Theory]
    [InlineData("CollectSticker", "Pick a sticker")]
    [InlineData("StampCollection", "Select your favorite stamp")]
    public void Whoever_does_nothing_is_asked_again_and_both_ways_home_are_open(string reward, string asked)
    {
        // A fresh game for each way home: first by dragging the handle, then by pressing Escape
        // twice.
        foreach (bool withKeys in new[] { false, true })
        {
            using var game = new TestGame();
            if (reward == "CollectSticker") _ = new Reward<CollectSticker>(game.Player);
            else _ = new Reward<StampCollection>(game.Player);
            game.Player.Play(20);
            // Heard reads the speakers of the current world and does not depend on its type
            // argument, so this also serves the stamp reward.
            Assert.Equal(2, Reward<CollectSticker>.Heard.Count(sound => sound == asked));
            if (withKeys)
            {
                game.Player.Key(Key.Escape);
                game.Player.Play(0.5);
                game.Player.Key(Key.Escape);
            }
            else game.Player.Drag(game.Player.Find("Handle")!.Centre, new Vector2(-200, 268), 0.5);
            game.Player.Play(3);
            Assert.Equal(("MainScreen", false), (game.Player.Top, ScreenManager.Instance.checkPreiousScreen()));
        }
    }

    [Fact]
    public void Keys_lead_to_the_stickers_that_are_seen_and_Enter_puts_one_into_the_album()
    {
        using var game = new TestGame();
        Open(game);
        // The first Right settles on 77 and the second on 78, so Enter must choose 78.
        foreach (var key in new[] { Key.Right, Key.Right, Key.Enter })
        {
            game.Player.Key(key);
            game.Player.Play(0.2);
        }
        Assert.Equal("78", Assert.Single(Records).Attribute("name")!.Value);
        Assert.True(game.Player.PlayUntil(() => game.Player.Find("NextButton") is { Y: >= 45 }, 4));
        game.Player.Play(0.2);
        game.Player.Key(Key.Enter);
        Assert.False(ScreenManager.Instance.checkPreiousScreen());
    }

    [Fact]
    public void A_second_finger_does_not_lead_home_while_the_first_one_carries_a_sticker()
    {
        using var game = new TestGame();
        Open(game);
        game.Player.Press(game.Player.Find("78")!.Centre);
        game.Player.Play(0.1);
        // The first finger already carries the sticker when finger 1 pulls the handle. The pull
        // must do nothing, and the release must still drop 78 into the album.
        game.Player.Move(new Vector2(0, 50));
        game.Player.Drag(game.Player.Find("Handle")!.Centre, new Vector2(-200, 268), 0.2, finger: 1);
        game.Player.Release();
        game.Player.Play(1);
        Assert.Equal((true, "78"), (ScreenManager.Instance.checkPreiousScreen(), Assert.Single(Records).Attribute("name")!.Value));
    }

    [Fact]
    public void Whoever_has_many_is_offered_all_and_the_newest_thirteen_are_in_the_album()
    {
        using var game = new TestGame();
        game.Player.Play(0.5);
        // Blocks repeat after 18, so 19 goes to Block1 and 20 to Block2. The newest thirteen, 8 to
        // 20, therefore lie in thirteen different blocks and none hides another.
        Own(Enumerable.Range(1, 20).Select(number => ($"{number}", $"Block{(number - 1) % 18 + 1}")));
        var reward = Open(game);
        Assert.Equal(91, Offered(reward).Length);
        Assert.Equal(Enumerable.Range(8, 13), reward.Screen.Node.Below("Board")!.AllBelow<Sticker>().Select(sticker => int.Parse(sticker.Node.Name)).Order());
    }

    [Fact]
    public void Records_of_what_does_not_exist_are_passed_over_and_stay_in_the_file()
    {
        using var game = new TestGame();
        game.Player.Play(0.5);
        // Two stickers share Block1, where the later one wins. The others have a number or a place
        // that does not exist, or are empty.
        Own(("5", "Block1"), ("6", "Block1"), ("92", "Block2"), ("-3", "Block3"), ("a cat", "Block4"), ("7", "Block99"), ("", ""));
        var reward = Open(game);
        Assert.Equal("6", Assert.Single(reward.Screen.Node.Below("Board")!.AllBelow<Sticker>()).Node.Name);
        // 91 less 5, 6 and 7: a sticker counts as owned even if another covers it or its block is
        // unknown.
        Assert.Equal(88, Offered(reward).Length);
        Assert.Equal(7, Records.Length);
    }

    [Fact]
    public void The_strip_turns_page_by_page_to_its_end_and_back()
    {
        using var game = new TestGame();
        Open(game);
        // Starts at 1 for the page already in sight, so 16 pages mean 15 taps.
        int pages = 1;
        for (; game.Player.Find("BtnNext")!.Get<Button>()!.Interactable; pages++)
        {
            game.Player.Tap("BtnNext");
            game.Player.Play(0.8);
        }
        // Six to a page make 15 full pages of 90 stickers, and sticker 91 needs a sixteenth. That
        // last page still shows six, because the strip stops at its end.
        Assert.Equal(16, pages);
        var strip = game.Player.Find("StickerBottomScroll")!;
        Assert.Equal((6, "91"), (strip.Below("StickerParent")!.Children.Count(sticker => strip.Contains(sticker.Centre)), strip.Below("StickerParent")!.Children[^1].Name));
        // Goes back by as many taps as it went forward, after which the button for going back must
        // be dead.
        for (; pages > 1; pages--)
        {
            game.Player.Tap("BtnPrev");
            game.Player.Play(0.8);
        }
        Assert.False(game.Player.Find("BtnPrev")!.Get<Button>()!.Interactable);
    }
}
