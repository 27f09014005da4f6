/*
 * Checks rules that many screens share: which treat follows a finished level, which games are
 * hidden, how long ago the first start was, and when the disk counts as full. The treats depend on
 * two things: LevelCompleteCount, which is used up or cleared, and a place in a round, which is
 * stored for each child. The tests set these through the singletons of the running game, and some
 * restart it to see what was stored.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Shell;

/// <summary>What many screens ask the running game.</summary>
public sealed class SettingsTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private static GameUIController Ui => GameUIController.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Screens_after_levels_come_in_their_round_of_nine()
    {
        // The count is set before each call, because a call that gives a screen puts it back to
        // zero.
        int[] Round(int levels, int enough) => [.. Enumerable.Range(0, 10).Select(_ =>
        {
            Ui.LevelCompleteCount = levels;
            return Ui.GetLevelCompleteScreen(enough);
        })];
        Assert.All(Round(1, enough: 2), screen => Assert.Equal(-1, screen));
        Assert.All(Round(2, enough: 3), screen => Assert.Equal(-1, screen));
        // Too few levels give -1 and leave the count as it is, so the child goes on collecting.
        Assert.Equal(2, Ui.LevelCompleteCount);
        // Screen 1 comes three times and 2 to 7 once each, which makes nine; the tenth call starts
        // again with 1.
        Assert.Equal([1, 1, 1, 2, 3, 4, 5, 6, 7, 1], Round(5, enough: 3));
        Assert.Equal(0, Ui.LevelCompleteCount);
    }

    [Fact]
    public void A_child_who_changes_games_and_comes_back_another_day_gets_every_treat_and_its_sister_has_a_round_of_her_own()
    {
        // What a child gets in short visits to games: nothing counts over from one to the next but its place in the round.
        string[] Visit(int visits) => [.. Enumerable.Range(0, visits).Select(_ =>
        {
            Ui.LevelCompleteCount = 2;
            // Entering a game clears the two levels left from before, so the three set next are
            // counted for this game alone.
            Ui.DisableMainMenu(true);
            Assert.Equal(0, Ui.LevelCompleteCount);
            Ui.LevelCompleteCount = 3;
            int screen = Ui.GetLevelCompleteScreen(enough: 3);
            Ui.EnableMainMenu();
            // Screen 1 stands for a show, whose name comes from a round of its own.
            return screen == 1 ? $"show {ScreenManager.Instance.NextShow()}" : $"{screen}";
        })];
        var seen = Visit(5).ToList();
        Assert.Equal("CollectSticker", ScreenManager.Instance.StickerOrStamp());
        Assert.True(UserDataManager.Instance.CreateNewUserXML("Mia"));
        // The new child starts at the beginning: her first three treats are shows, and her first
        // collectable is a sticker, although the other child has already had one.
        Assert.All(Visit(3), screen => Assert.StartsWith("show", screen));
        Assert.Equal("CollectSticker", ScreenManager.Instance.StickerOrStamp());
        UserDataManager.Instance.LoadFirstUserAfterDeleteSelected("Child 1");
        game.Restart();
        game.Player.Play(5);
        // After the sticker from before the restart comes the stamp, so this turn is stored as
        // well.
        Assert.Equal("StampCollection", ScreenManager.Instance.StickerOrStamp());
        seen.AddRange(Visit(50));
        // The first five visits gave three shows, 2 and 3; 4 to 7 come after the sister's turn and
        // the restart, so the place was kept through both.
        Assert.Equal(["2", "3", "4", "5", "6", "7"], seen.Skip(3).Take(6));
        var shows = seen.Where(screen => screen.StartsWith("show")).ToList();
        Assert.Equal(3, shows.Take(3).Distinct().Count());
        // No show may follow itself, not even from the end of one round to the start of the next.
        Assert.DoesNotContain(shows.Zip(shows.Skip(1)), pair => pair.First == pair.Second);
    }

    [Fact]
    public void Stickers_and_stamps_of_a_game_that_gives_nothing_else_take_no_place_in_the_round()
    {
        string? Finish(LevelEnd end)
        {
            Ui.LevelCompleteCount++;
            return ScreenManager.Instance.TreatAfterLevel(end);
        }
        var end = new LevelEnd { OnlyStickersAndStamps = true };
        // Every third level gives a treat, sticker and stamp in turn, so six levels give one of
        // each.
        Assert.Equal([null, null, "CollectSticker", null, null, "StampCollection"], Enumerable.Range(0, 6).Select(_ => Finish(end)));
        Assert.Equal(0, Ui.lastCompleteScreen);
    }

    [Fact]
    public void A_game_that_a_grown_up_has_hidden_is_hidden_from_this_child_alone()
    {
        Assert.All(HomeGame.All, game => Assert.True(game.Visible));
        UserDataManager.Instance.SetPrefsValue("isHammerMode", "1");
        // The stored choice takes effect when this is called, not when it is written.
        ConstantData.Instance.CheckToggleStatus();
        Assert.Equal("Mode_Hammer", Assert.Single(HomeGame.All, game => !game.Visible).Screen);
        UserDataManager.Instance.SetPrefsValue("isHammerMode", "0");
        ConstantData.Instance.CheckToggleStatus();
        Assert.True(ConstantData.isHammerModeVisible);
    }

    [Fact]
    public void The_day_of_the_first_start_is_remembered()
    {
        string day = game.Player.World.Keys.GetText("AppLastOpenedDate");
        Assert.False(ConstantData.Is5daysForNativePopup());
        // 120 hours are exactly five days, so the limit itself already counts.
        game.Player.System.Now += TimeSpan.FromHours(120);
        Assert.True(ConstantData.Is5daysForNativePopup());
        // Five days have passed on the clock, so a start that wrote the day anew would change it.
        game.Restart("--offline");
        game.Player.Play(5);
        Assert.Equal(day, game.Player.World.Keys.GetText("AppLastOpenedDate"));
    }

    [Fact]
    public void A_nearly_full_disk_is_noticed()
    {
        game.Player.System.FreeMegabytes = 499;
        Assert.True(GameUIController.ISRunningLowMemory(500));
        // Exactly as much as the limit is still enough; one megabyte less is not.
        game.Player.System.FreeMegabytes = 500;
        Assert.False(GameUIController.ISRunningLowMemory(500));
        // Empty parts, between two commas or after the last, are left out.
        Assert.Equal(["a", "b"], GameUIController.StringToListConvert("a,,b,", ','));
    }
}
