using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Opens the reward or special screen that follows a level, and lets the game go on when it ends.</summary>
public sealed class ScreenManager : Singleton<ScreenManager>
{
    private const string BalloonGame = "Mode9-MatchTheBalloonShape";

    /// <summary>The one opened last; none once it is gone.</summary>
    public Node? SpwnedScreenName { get; private set; }

    /// <summary>The balloon game gives a sticker and a stamp in turn; true: a sticker comes next.</summary>
    public bool CollectSticker { get; set; } = true;

    /// <summary>The order of Pipkin's three shows, and the place in it.</summary>
    public List<int> SpecialScreenList { get; } = [1, 2, 3];

    public int PipkinSpecialScreenCounter { get; set; }

    public bool checkPreiousScreen() => SpwnedScreenName.Alive();

    public void DestroyPreviousScreens()
    {
        if (checkPreiousScreen()) SpwnedScreenName!.Destroy();
        SpwnedScreenName = null;
    }

    /// <summary>Opens a screen over a game, a frame later. When the task has ended and none is up, it can't be opened.</summary>
    public TimedTask SpawnSpecialScreen(string ScreenName, Node _Parent)
    {
        // Its balloons carry English words.
        if (ScreenName == "PipkinBalloonPopScreen" && ConstantData.GetCurrentLocal != "EN") ScreenName = "PipkinSpecialScreen";
        return Run(Spwaning(ScreenName, _Parent), nameof(Spwaning));
    }

    private IEnumerator<Wait> Spwaning(string name, Node parent)
    {
        yield return Wait.Frame;
        if (!parent.Alive()) yield break;
        if (parent.Name == BalloonGame) name = NextReward();
        if (!Template.Exists(PathOf(name)))
        {
            Log.Info($"{name} can't be opened: the game goes on");
            yield break;
        }
        if (name is "CollectSticker" or "StampCollection") InputController.Instance.EnableInput();
        else if (name != "GoodJob") BgmusicChange.instance?.StopBackgroundForFunActivities();
        SpwnedScreenName = Template.Create(PathOf(name), parent);
        SpwnedScreenName?.Name = name;
        if (name == "CollectSticker") SlideIn(SpwnedScreenName);
    }

    private static void SlideIn(Node? screen)
    {
        screen?.Position = new Vector2(1200, 0);
        screen?.LocalMoveXTo(25, 1);
    }

    private string NextReward()
    {
        CollectSticker = !CollectSticker;
        return CollectSticker ? "StampCollection" : "CollectSticker";
    }

    private static string PathOf(string screen) => screen switch
    {
        "CollectSticker" => "Prefabs/ToysAndStickerCollection/CollectSticker",
        "StampCollection" => "Prefabs/ToysAndStickerCollection/StampCollect/StampCollection",
        _ => "Prefabs/UIScreens/" + screen,
    };

    /// <summary>A reward or special screen is over.</summary>
    public void OnCloseButtonPressed()
    {
        if (!checkPreiousScreen()) return;
        const string Tracing = "Mode1-TraceMode";
        bool isTracing = GameUIController.Instance.TracingCanvas.Child(Tracing) != null;
        GamePlayCloseHandling.GamePlayNextFunCalling(isTracing ? Tracing : SpwnedScreenName!.Parent?.Name ?? "");
    }
}
