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
        int[] Round(int levels, int enough) => [.. Enumerable.Range(0, 10).Select(_ =>
        {
            Ui.LevelCompleteCount = levels;
            return Ui.GetLevelCompleteScreen(enough);
        })];
        Assert.All(Round(1, enough: 2), screen => Assert.Equal(-1, screen));
        Assert.All(Round(2, enough: 3), screen => Assert.Equal(-1, screen));
        Assert.Equal(2, Ui.LevelCompleteCount);
        Assert.Equal([1, 1, 1, 2, 3, 4, 5, 6, 7, 1], Round(5, enough: 3));
        Assert.Equal(0, Ui.LevelCompleteCount);
        // Each visit to a game begins anew.
        Ui.DisableMainMenu(true);
        Ui.LevelCompleteCount = 2;
        Assert.Equal(1, Ui.GetLevelCompleteScreen(enough: 2));
    }

    [Fact]
    public void A_game_that_a_grown_up_has_hidden_is_hidden_from_this_child_alone()
    {
        Assert.All(HomeGame.All, game => Assert.True(game.Visible));
        UserDataManager.Instance.SetPrefsValue("isHammerMode", "1");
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
        game.Player.System.Now += TimeSpan.FromHours(120);
        Assert.True(ConstantData.Is5daysForNativePopup());
        game.Restart("--offline");
        game.Player.Play(5);
        Assert.Equal(day, game.Player.World.Keys.GetText("AppLastOpenedDate"));
    }

    [Fact]
    public void A_nearly_full_disk_is_noticed()
    {
        game.Player.System.FreeMegabytes = 499;
        Assert.True(GameUIController.ISRunningLowMemory(500));
        game.Player.System.FreeMegabytes = 500;
        Assert.False(GameUIController.ISRunningLowMemory(500));
        Assert.Equal(["a", "b"], GameUIController.StringToListConvert("a,,b,", ','));
    }
}
