using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// What all games with levels share: the way in, from one level to the next, and home. The game itself tells its board.
/// Its screen holds the part "GamePlayClose"; when a board is done, the game shows the Next button and the rest follows.
/// </summary>
public abstract class PlayMode : Component, IPlayMode
{
    private const float ShowBeforeBoard = 0.7f, CloseLock = 1.5f, CloseAfter = 0.7f;

    [Part("GamePlayClose")] protected GamePlayCloseHandling Frame = null!;

    protected abstract LevelEnd LevelEnd { get; }

    /// <summary>From Next until the new board comes: a popup or reward may be up, and the board takes no touches.</summary>
    protected bool IsBetweenLevels { get; private set; }

    private static GamePlay_Lion? Lion => GamePlay_Lion.Instance;

    /// <summary>Hints and repeated motions of the finished board end here.</summary>
    protected virtual void StopHints() { }

    /// <summary>The finished board goes.</summary>
    protected abstract IEnumerator<Wait> ClearBoard();

    /// <summary>A level counts, once. Games that remember how far the child has come go on by one.</summary>
    protected virtual void LevelCounted() { }

    /// <summary>The next board comes in; at the end it shows the slider and lets the child in.</summary>
    protected abstract IEnumerator<Wait> NextBoard();

    /// <summary>The child goes home: what would outlive the screen ends here.</summary>
    protected virtual void Closing() { }

    protected override void OnStart()
    {
        if (GameUIController.Instance.UICanvas.Child("GamePlayPipkin/GamePlay-Lion") is { } lion) lion.Active = true;
        PlayBoardSound();
        RemoveFireworks();
    }

    protected override void OnDisable() => RemoveFireworks();

    public void OnNext()
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayButtonClickSound();
        onNextCall();
    }

    public void onNextCall()
    {
        if (LevelEnd.Lock is { } seconds) InputController.Instance.LockFor(seconds);
        else InputController.Instance.DisableInput();
        Frame.HideNext();
        StopHints();
        PlayBoardSound();
        if (Lion is { } lion) lion.userIntract = false;
        if (IsBetweenLevels) ScreenManager.Instance.DestroyPreviousScreens();
        else Run(Next(), nameof(Next));
    }

    private IEnumerator<Wait> Next()
    {
        IsBetweenLevels = true;
        Frame.ShowSlider(false);
        yield return Run(ClearBoard());
        if (LevelEnd.HandsOverCertificate && CertificateUnlockPopup.Open() is { } popup) yield return Until(() => popup.Gone);
        GameUIController.Instance.LevelCompleteCount++;
        LevelCounted();
        yield return Run(ScreenBetweenLevels());
        BgmusicChange.instance?.StartPlayAgain();
        if (Lion is { } lion && LevelEnd.Show is { } show) lion.Run(show(lion));
        yield return ShowBeforeBoard;
        BackgroundMove.instance?.MoveBackground();
        IsBetweenLevels = false;
        Run(NextBoard());
    }

    // None may be due, and one that can't be opened is passed over. It ends by onNextCall, or by the Next button that it brings back.
    private IEnumerator<Wait> ScreenBetweenLevels()
    {
        int due = GameUIController.Instance.GetLevelCompleteScreen((int)LevelEnd.Kind);
        if (due < 0) yield break;
        var screens = ScreenManager.Instance;
        yield return screens.SpawnSpecialScreen($"{(GameUIController.LevelCompleteScreens)due}", Node);
        yield return Until(() => !screens.checkPreiousScreen());
    }

    public IEnumerator<Wait> OnClose()
    {
        StopAllTasks();
        CancelAllCalls();
        Closing();
        ConstantData.isGiftBoxPressed.Value = false;
        if (Lion is { } lion) lion.userIntract = false;
        InputController.Instance.DisableInputForDelay(CloseLock);
        yield return CloseAfter;
        Lion?.Idle();
        Node.Destroy();
    }

    private void PlayBoardSound() => AudioManager.Instance.PlayClip(Frame.NextBoardSound, 0, SoundType.sfx);

    // Other screens may have left them in the sky.
    private static void RemoveFireworks() => GameUIController.Instance.GamePlayBG.Child("Img-Sky/blast_color_fireworks")?.Destroy();
}
