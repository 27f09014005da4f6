using Huebloom.Engine;

namespace Huebloom;

/// <summary>The film that tells parents why there is such a game. It begins by itself; a touch shows how to pause it.</summary>
public sealed class OurStory_Video : Popup, IEachFrame
{
    [Part] private VideoPlayer thisVideoplayer = null!;
    [Part] private Node btn_Play = null!;
    [Part] private Node btn_Pause = null!;
    [Part] private Node btn_Replay = null!;
    [Part] private Node btn_AllScreen = null!;
    [Part] private Image FillBar = null!;

    protected override void OnCreate()
    {
        thisVideoplayer.PrepareCompleted += Play;
        thisVideoplayer.Ended += () => Show(btn_Replay);
    }

    protected override void OnEnable()
    {
        AudioManager.Instance.StopBackgroundMusicinOurStory();
        Begin();
    }

    protected override void OnDisable() => AudioManager.Instance.StartBackgroundMusicinOurStory();

    public void EachFrame() => FillBar.Amount = thisVideoplayer.Length > 0 ? (float)(thisVideoplayer.Time / thisVideoplayer.Length) : 0;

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

    private void onClickAnyPlace()
    {
        if (!InputController.canInput || !thisVideoplayer.IsPlaying || btn_Pause.Active) return;
        InputController.Instance.LockFor(0.5f);
        btn_Pause.Active = true;
        CallLater(HidePause, 3);
    }

    private void onPauseButtonPressed() => Press(() =>
    {
        thisVideoplayer.Pause();
        Show(btn_Play);
    }, 0);

    private void onPlayButtonPressed() => Press(Play, 0);

    private void onReplayButtonPressed() => Press(Begin, 0);

    private void onCloseButtonPressed() => Press(CloseInvoke, 0);

    private void HidePause() => btn_Pause.Active = false;

    // One of them at a time; the pause button only after a touch.
    private void Show(Node? control)
    {
        CancelCall(nameof(HidePause));
        btn_Pause.Active = false;
        foreach (var one in new[] { btn_Play, btn_Replay, btn_AllScreen }) one.Active = one == control;
    }
}
