using Huebloom.Engine;

namespace Huebloom;

/// <summary>A screen over which Pipkin's shows and games come.</summary>
public interface ITreatHost
{
    void OnTreatOver();
}

/// <summary>Opens the reward or special screen that follows a level, and lets the game go on when it ends.</summary>
public sealed partial class ScreenManager : Singleton<ScreenManager>
{
    private bool isWayHomeOpen;

    private GamePlayCloseHandling? Frame => SpwnedScreenName?.Parent?.GetBelow<GamePlayCloseHandling>();

    /// <summary>The one opened last; none once it is gone.</summary>
    public Node? SpwnedScreenName { get; private set; }

    /// <summary>A treat is up that ends by itself: nobody leaves it.</summary>
    public bool IsWayHomeClosed => checkPreiousScreen() && !isWayHomeOpen;

    public bool checkPreiousScreen() => SpwnedScreenName.Alive();

    public void DestroyPreviousScreens()
    {
        if (checkPreiousScreen()) SpwnedScreenName!.Destroy();
        SpwnedScreenName = null;
    }

    /// <summary>The child goes on from what it has won: that leaves to the left, as boards do.</summary>
    public void SendAway()
    {
        var screen = SpwnedScreenName!;
        SpwnedScreenName = null;
        screen.MoveXTo(-World.Root.Size.X, 0.7f).Ease(Ease.InQuad).WhenDone(screen.Destroy);
    }

    /// <summary>Opens a screen over a game, a frame later. When the task has ended and none is up, it can't be opened.</summary>
    public TimedTask SpawnSpecialScreen(string ScreenName, Node _Parent) =>
        Run(Spwaning(StackManager.TemplateOf(ScreenName), _Parent), nameof(Spwaning));

    private IEnumerator<Wait> Spwaning(string template, Node parent)
    {
        yield return Wait.Frame;
        if (!parent.Alive()) yield break;
        if (!Template.Exists(template))
        {
            Log.Info($"{template} can't be opened: the game goes on");
            yield break;
        }
        isWayHomeOpen = false;
        SpwnedScreenName = Template.Create(template, parent);
        // By then it has chosen what it will show.
        yield return Wait.Frame;
        if (checkPreiousScreen()) Graphic.PrepareAll(SpwnedScreenName!);
    }

    /// <summary>The treat waits for the child. Whoever doesn't know what to do can go home, as from a game.</summary>
    public void OpenWayHome()
    {
        isWayHomeOpen = true;
        if (Frame is not { } frame) return;
        frame.ShowSlider(true);
        // A second finger can't pull it while the first one carries something.
        foreach (var finger in SpwnedScreenName!.AllBelow<OneFinger>()) finger.slider = frame.Node.Child("Slider");
    }

    /// <summary>The child has had its reward and may look at it: the game's Next button comes, and leads on.</summary>
    public void ShowNext(float seconds = 1) => Frame?.ShowNext(seconds: seconds);

    /// <summary>A reward or special screen is over: the game below goes on.</summary>
    public void OnCloseButtonPressed()
    {
        if (checkPreiousScreen()) SpwnedScreenName!.GetAbove<ITreatHost>()?.OnTreatOver();
    }
}
