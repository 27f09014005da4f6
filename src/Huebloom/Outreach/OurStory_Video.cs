using Huebloom.Engine;

namespace Huebloom;

/// <summary>The film that tells parents why there is such a game. It begins by itself; a touch shows how to pause it.</summary>
public sealed class OurStory_Video : Popup, IEachFrame, IAppEvents, IResized
{
    private const float SecondsOfPause = 3, SecondsUntilReview = 15;

    [Part] private VideoPlayer thisVideoplayer = null!;
    [Part] private Node btn_Play = null!;
    [Part] private Node btn_Pause = null!;
    [Part] private Node btn_Replay = null!;
    [Part] private Node btn_AllScreen = null!;
    [Part] private Node btn_Motivations = null!;
    [Part] private Node btnShare = null!;
    [Part] private Image FillBar = null!;

    private bool isFromHelp;
    private double videoProgressTime;

    /// <param name="isFromHelp">The first help of a family opens it: it is asked for nothing.</param>
    /// <param name="isFromOurStory">The page for parents opens it, which can pass the game on itself.</param>
    public static void Open(bool isFromHelp = false, bool isFromOurStory = false)
    {
        if (StackManager.Instance.SpawnUIScreen(nameof(OurStory_Video))?.Get<OurStory_Video>() is not { } film) return;
        film.isFromHelp = isFromHelp;
        film.btnShare.Active = !isFromHelp && !isFromOurStory && GameUIController.Instance.IsNativeShareEnable;
    }

    protected override void OnCreate()
    {
        thisVideoplayer.PrepareCompleted += Play;
        thisVideoplayer.Ended += End;
    }

    protected override void OnEnable()
    {
        AudioManager.Instance.StopBackgroundMusicinOurStory();
        Resized();
        Begin();
    }

    protected override void OnDisable()
    {
        World.Device.System.KeepAwake(false);
        AudioManager.Present?.StartBackgroundMusicinOurStory();
        GameUIController.Present?.GiveMemoryBack();
        if (!isFromHelp && videoProgressTime >= SecondsUntilReview) NativeReview_Manager.BecomeDue();
    }

    public void EachFrame()
    {
        videoProgressTime = Math.Max(videoProgressTime, thisVideoplayer.Time);
        FillBar.Amount = thisVideoplayer.Length > 0 ? (float)(thisVideoplayer.Time / thisVideoplayer.Length) : 0;
    }

    /// <summary>Its scenes are drawn 1600 x 900: in windows that show more they are larger.</summary>
    public void Resized() => thisVideoplayer.Node.Scale = new(Math.Max(1, Math.Max(Node.Size.X / 1600, Node.Size.Y / 900)));

    private void Begin()
    {
        Show(null);
        thisVideoplayer.Prepare();
    }

    private void Play()
    {
        World.Keys.Set("isOurStoryVideoWatched", 1);
        thisVideoplayer.Play();
        Show(btn_AllScreen);
    }

    private void Pause()
    {
        thisVideoplayer.Pause();
        Show(btn_Play);
    }

    private void End() => Show(btn_Replay);

    // Nobody watches a film in a window that was put away.
    void IAppEvents.Paused(bool paused) => World.Device.System.KeepAwake(!paused && thisVideoplayer.IsPlaying);

    // Small hands paused it and don't find the button again: wherever they tap it goes on, and at its end it closes.
    // With keys there is nothing to aim at: the film is paused at once.
    private void onClickAnyPlace()
    {
        if (!InputController.canInput || btn_Pause.Active) return;
        if (thisVideoplayer.IsPaused) onPlayButtonPressed();
        else if (!thisVideoplayer.IsPlaying) onCloseButtonPressed();
        else if (World.Input.Touches.Count == 0) onPauseButtonPressed();
        else ShowPauseButton();
    }

    private void ShowPauseButton()
    {
        InputController.Instance.LockFor(0.5f);
        btn_Pause.Active = true;
        CallLater(HidePause, SecondsOfPause);
    }

    private void onPauseButtonPressed() => Press(Pause, 0);

    private void onPlayButtonPressed() => Press(Play, 0);

    private void onReplayButtonPressed() => Press(Begin, 0);

    private void onCloseButtonPressed() => Press(CloseInvoke, 0);

    private void onShareButtonClicked() => Press(() =>
    {
        if (thisVideoplayer.IsPlaying) Pause();
        NativeShareController.Instance.ShareGame();
    }, 0);

    private void HidePause() => btn_Pause.Active = false;

    // One of them at a time; the pause button only after a touch. All around them a touch leads on.
    private void Show(Node? control)
    {
        CancelCall(nameof(HidePause));
        World.Device.System.KeepAwake(thisVideoplayer.IsPlaying);
        btn_Pause.Active = false;
        foreach (var one in new[] { btn_Play, btn_Replay }) one.Active = one == control;
        btn_AllScreen.Active = control != null;
        btn_Motivations.Active = control == btn_Play || control == btn_Replay;
        Node.GetOrAdd<ExplicitKeyboardNavigation>().Offer(control?.GetBelow<Button>());
    }
}
