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

    /// <summary>Levels finished since the last such screen. Both counts begin anew whenever a game is opened.</summary>
    public int LevelCompleteCount { get; set; }

    /// <summary>The place in the round, 1 to 9; 0 before the first.</summary>
    public int lastCompleteScreen { get; set; }

    /// <summary>The number of the screen that is due, or -1: the next board comes.</summary>
    public int GetLevelCompleteScreen(int enough)
    {
        if (LevelCompleteCount < enough) return -1;
        LevelCompleteCount = 0;
        lastCompleteScreen = lastCompleteScreen >= Round.Length ? 1 : lastCompleteScreen + 1;
        return (int)Round[lastCompleteScreen - 1];
    }
}
