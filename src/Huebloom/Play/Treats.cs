namespace Huebloom;

// Which treat comes after a level: every third level Pipkin's show, a reward or one of his games, in a fixed round of nine.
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

    /// <summary>So many levels were finished since the last treat. If so, counting begins anew.</summary>
    public bool IsTreatDue(int enough)
    {
        if (LevelCompleteCount < enough) return false;
        LevelCompleteCount = 0;
        return true;
    }

    /// <summary>The number of the screen that is due, or -1: the next board comes.</summary>
    public int GetLevelCompleteScreen(int enough)
    {
        if (!IsTreatDue(enough)) return -1;
        lastCompleteScreen = lastCompleteScreen % Round.Length + 1;
        return (int)Round[lastCompleteScreen - 1];
    }
}

public sealed partial class ScreenManager
{
    /// <summary>Comes after the next level, whatever is due: also a treat that isn't in the round.</summary>
    public string? Surprise { get; set; }

    /// <summary>The treat that is due now that a level is done, or none.</summary>
    public string? TreatAfterLevel(LevelEnd end)
    {
        if (Surprise is { } surprise)
        {
            Surprise = null;
            return surprise;
        }
        // What comes here takes no place in the round: the child misses nothing in its next game.
        if (end.OnlyStickersAndStamps) return GameUIController.Instance.IsTreatDue(end.LevelsToReward) ? StickerOrStamp() : null;
        int due = GameUIController.Instance.GetLevelCompleteScreen(end.LevelsToReward);
        if (due < 0) return null;
        var treat = (GameUIController.LevelCompleteScreens)due;
        // Pipkin talks about the balloons in English only.
        if (treat == GameUIController.LevelCompleteScreens.PipkinBalloonPopScreen && !LocaleManager.IsEnglish) treat = GameUIController.LevelCompleteScreens.PipkinSpecialScreen;
        return $"{treat}";
    }

    /// <summary>Whose turn it is for this child, where stickers and stamps come in turn.</summary>
    public string StickerOrStamp()
    {
        bool isSticker = UserDataManager.GetPrefsValueInt("CollectSticker") == 0;
        UserDataManager.Instance.SetPrefsValue("CollectSticker", isSticker ? "1" : "0");
        return isSticker ? "CollectSticker" : "StampCollection";
    }

    /// <summary>
    /// The number of Pipkin's next show. All three come, in random order, before one comes again, and none twice in a row: the child's file
    /// holds the last one, and after it those to come.
    /// </summary>
    public int NextShow()
    {
        string shows = UserDataManager.GetPrefsValueString("SpecialScreenList");
        if (shows.Length < 2) shows += NewOrder(unlike: shows);
        UserDataManager.Instance.SetPrefsValue("SpecialScreenList", shows[1..]);
        return shows[1] - '0';
    }

    private static string NewOrder(string unlike)
    {
        char[] order = ['1', '2', '3'];
        do order.Shuffle();
        while ($"{order[0]}" == unlike);
        return new string(order);
    }
}
