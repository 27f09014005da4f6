using Huebloom.Engine;

namespace Huebloom;

/// <summary>Opens the reward or special screen that follows a level, and lets the game go on when it ends.</summary>
public sealed class ScreenManager : Singleton<ScreenManager>
{
    /// <summary>The one opened last; none once it is gone.</summary>
    public Node? SpwnedScreenName { get; private set; }

    public bool checkPreiousScreen() => SpwnedScreenName.Alive();

    public void DestroyPreviousScreens()
    {
        if (checkPreiousScreen()) SpwnedScreenName!.Destroy();
        SpwnedScreenName = null;
    }

    /// <summary>Opens a screen over a game, a frame later. When the task has ended and none is up, it can't be opened.</summary>
    public TimedTask SpawnSpecialScreen(string ScreenName, Node _Parent)
    {
        // Pipkin talks about the balloons in English only.
        if (ScreenName == "PipkinBalloonPopScreen" && ConstantData.GetCurrentLocal != "EN") ScreenName = "PipkinSpecialScreen";
        return Run(Spwaning("Prefabs/UIscreens/" + ScreenName, _Parent), nameof(Spwaning));
    }

    private IEnumerator<Wait> Spwaning(string template, Node parent)
    {
        yield return Wait.Frame;
        if (!parent.Alive()) yield break;
        if (!Template.Exists(template))
        {
            Log.Info($"{template} can't be opened: the game goes on");
            yield break;
        }
        SpwnedScreenName = Template.Create(template, parent);
        // By then it has chosen what it will show.
        yield return Wait.Frame;
        if (checkPreiousScreen()) Graphic.PrepareAll(SpwnedScreenName!);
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

    /// <summary>The child has had its reward and may look at it: the game's Next button comes, and leads on.</summary>
    public void ShowNext(float seconds = 1) => SpwnedScreenName?.Parent?.GetBelow<GamePlayCloseHandling>()?.ShowNext(seconds: seconds);

    /// <summary>A reward or special screen is over: the game below goes on.</summary>
    public void OnCloseButtonPressed()
    {
        if (checkPreiousScreen()) SpwnedScreenName!.GetAbove<PlayScreen>()?.OnTreatOver();
    }
}
