/*
 * Checks the stamp reward: three stamps are offered, the first one touched leaves its print, and
 * the print is stored in the user data. The prints are read from the screen and the records from
 * the user data, and the two may differ, since spoilt or old records are kept but not shown. Open
 * lets the stamps arrive before a test touches them.
 */
using System.Numerics;
using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom.Tests.Rewards;

public class StampCollectionTests
{
    private static XElement[] Records => UserDataManager.GetToyArrayData("Stamps", "Stamp")!;

    private static Stamp[] Stamps(Reward<StampCollection> reward) => [.. reward.Screen.Node.AllBelow<Stamp>()];

    /// <summary>
    /// A place counts as printed when its StampImage is active; the image node is expected in every
    /// place, printed or not.
    /// </summary>
    private static string[] Printed(Reward<StampCollection> reward) =>
        [.. reward.Screen.Node.Below("StampParent")!.Children.Where(place => place.Child("StampImage")!.Active).Select(place => place.Name)];

    private static Reward<StampCollection> Open(TestGame game)
    {
        var reward = new Reward<StampCollection>(game.Player);
        game.Player.Play(1.5);
        return reward;
    }

    [Fact]
    public void A_stamp_leaves_its_print_once_and_the_print_is_there_the_next_time()
    {
        using var game = new TestGame();
        var reward = Open(game);
        Assert.Equal(3, Stamps(reward).Select(stamp => stamp.Number).Distinct().Count());
        // Taken before the tap, because the stamps are gone from the screen afterwards.
        var (chosen, other) = (Stamps(reward)[1], Stamps(reward)[2]);
        string place = chosen.Node.Parent!.Name;
        game.Player.Tap(chosen.Node.Centre);
        game.Player.Play(0.1);
        // A second stamp tapped 0.1 s after the first must leave neither a print nor a record.
        game.Player.Tap(other.Node.Centre);
        game.Player.Play(0.5);
        Assert.Equal($"""<Stamp name="{place}" ImageName="{chosen.Number}" />""", Assert.Single(Records).ToString());
        Assert.Equal([place], Printed(reward));
        Assert.True(game.Player.PlayUntil(() => game.Player.Find("NextButton") is { Y: >= 45 }, 3));
        Assert.Empty(Stamps(reward));
        game.Player.Tap("NextButton");
        game.Player.Play(0.4);
        Assert.InRange(reward.Screen.Node.X, -1000, -100); // it leaves as a board does
        reward.WaitForNextBoard(1);

        reward = Open(game);
        Assert.Equal([place], Printed(reward));
        Assert.NotNull(reward.Screen.Node.Below($"{place}/sticker_shine"));
        // A place that already has its print is not offered again.
        Assert.DoesNotContain(place, Stamps(reward).Select(stamp => stamp.Node.Parent!.Name));
    }

    [Fact]
    public void The_first_finger_chooses_and_may_be_lifted_anywhere()
    {
        using var game = new TestGame();
        var reward = Open(game);
        var (chosen, other) = (Stamps(reward)[0], Stamps(reward)[1]);
        // Finger 1 chooses on touching down. Finger 2 then presses and lifts another stamp, which
        // must not record anything.
        game.Player.Press(chosen.Node.Centre, finger: 1);
        game.Player.Play(0.1);
        game.Player.Press(other.Node.Centre, finger: 2);
        game.Player.Play(0.1);
        game.Player.Release(2);
        // The chosen stamp is recorded when finger 1 lifts, even though it has left the stamp.
        game.Player.Move(new Vector2(-500, 280), finger: 1);
        game.Player.Play(0.1);
        Assert.Empty(Records);
        game.Player.Release(1);
        game.Player.Play(0.1);
        Assert.Equal($"{chosen.Number}", Assert.Single(Records).Attribute("ImageName")?.Value);
    }

    [Fact]
    public void On_a_full_sheet_the_nine_newest_stay_and_spoilt_records_are_passed_over()
    {
        using var game = new TestGame();
        game.Player.Play(0.5);
        // Three records with numbers that do not exist, written first and for block1, which must
        // stay without a print.
        foreach (string spoilt in new[] { "38", "0", "x" }) UserDataManager.Instance.AddStampIntoXml(spoilt, "block1");
        for (int number = 1; number <= 12; number++) UserDataManager.Instance.AddStampIntoXml($"{number}", $"block{number}");
        UserDataManager.Instance.AddStampIntoXml("5", "block13");
        var reward = Open(game);
        // The newest nine with a valid number are 5 to 12 and the later 5 for block13. That last
        // one takes up a turn without showing a print, so eight are left, in block5 to block12.
        Assert.Equal(Enumerable.Range(5, 8).Select(number => $"block{number}"), Printed(reward));
        Assert.Equal(3, Stamps(reward).Length);
        // 3 spoilt, 12 in order and 1 for block13: opening the sheet deletes nothing.
        Assert.Equal(16, Records.Length);
    }
}
