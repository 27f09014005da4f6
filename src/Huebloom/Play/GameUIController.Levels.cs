namespace Huebloom;

// Which screen comes after a level: every third level Pipkin's show, a reward or one of his games, in a fixed round of nine.
public sealed partial class GameUIController
{
    public enum LevelCompleteScreens
    {
        PipkinSpecialScreen = 1, GoodJob, CollectSticker, CollectGiftScreen, StampCollection, PipkinBalloonPopScreen, FindPipkinGiftScreen,
    }

    private static readonly LevelCompleteScreens[] Round =
    [
        LevelCompleteScreens.PipkinSpecialScreen, LevelCompleteScreens.PipkinSpecialScreen, LevelCompleteScreens.PipkinSpecialScreen,
        LevelCompleteScreens.GoodJob, LevelCompleteScreens.CollectSticker, LevelCompleteScreens.CollectGiftScreen,
        LevelCompleteScreens.StampCollection, LevelCompleteScreens.PipkinBalloonPopScreen, LevelCompleteScreens.FindPipkinGiftScreen,
    ];

    /// <summary>Levels finished since the last such screen, in this visit to a game.</summary>
    public int LevelCompleteCount { get; set; }

    /// <summary>The child's place in the round, 1 to 9; 0 before the first. It lasts from game to game and from day to day.</summary>
    public int lastCompleteScreen
    {
        get => Math.Clamp(UserDataManager.GetPrefsValueInt("lastCompleteScreen"), 0, Round.Length);
        set => UserDataManager.Instance.SetPrefsValue("lastCompleteScreen", $"{value}");
    }

    /// <summary>The number of the screen that is due, or -1: the next board comes.</summary>
    public int GetLevelCompleteScreen(int enough)
    {
        if (LevelCompleteCount < enough) return -1;
        LevelCompleteCount = 0;
        lastCompleteScreen = lastCompleteScreen % Round.Length + 1;
        return (int)Round[lastCompleteScreen - 1];
    }
}
