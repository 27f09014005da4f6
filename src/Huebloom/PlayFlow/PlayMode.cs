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

    // From Next until the new board comes; a popup or a reward may be up.
    private bool isBetweenLevels;

    protected abstract LevelEnd LevelEnd { get; }

    private static GamePlay_Lion? Lion => GamePlay_Lion.Instance;

    /// <summary>Hints and repeated motions of the finished board end here.</summary>
    protected virtual void StopHints() { }

    /// <summary>The finished board goes.</summary>
    protected abstract IEnumerator<Wait> ClearBoard();

    /// <summary>A level counts, once. Games that remember how far the child has come go on by one.</summary>
    protected virtual void LevelCounted() { }

    /// <summary>The next board comes in. It ends with <see cref="LetIn"/>.</summary>
    protected abstract IEnumerator<Wait> NextBoard();

    protected override void OnStart()
    {
        GameUIController.Instance.UICanvas.Child("GamePlayPipkin/GamePlay-Lion")?.Active = true;
        Play(Frame.NextBoardSound);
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
        Play(Frame.NextBoardSound);
        Lion?.userIntract = false;
        if (isBetweenLevels) ScreenManager.Instance.DestroyPreviousScreens();
        else Run(Next(), nameof(Next));
    }

    /// <summary>The board is ready: the way home is open, and a moment later the child can play.</summary>
    protected void LetIn(float after = 1.5f)
    {
        InputController.Instance.DisableInputForDelay(after);
        Frame.ShowSlider(true);
    }

    private IEnumerator<Wait> Next()
    {
        isBetweenLevels = true;
        Frame.ShowSlider(false);
        yield return Run(ClearBoard());
        if (LevelEnd.HandsOverCertificate && CertificateUnlockPopup.Open() is { } popup) yield return Until(() => popup.Gone);
        GameUIController.Instance.LevelCompleteCount++;
        LevelCounted();
        yield return Run(ScreenBetweenLevels());
        BgmusicChange.instance?.StartPlayAgain();
        if (Lion is { } lion) LevelEnd.Show?.Invoke(lion);
        yield return ShowBeforeBoard;
        BackgroundMove.instance?.MoveBackground();
        isBetweenLevels = false;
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
        foreach (var finger in Node.AllBelow<OneFinger>()) finger.Interrupt();
        ConstantData.isGiftBoxPressed.Value = false;
        Lion?.userIntract = false;
        InputController.Instance.DisableInputForDelay(CloseLock);
        yield return CloseAfter;
        Lion?.Idle();
        Node.Destroy();
    }

    protected static void Play(Clip? clip, SoundType type = SoundType.sfx, float after = 0) => AudioManager.Instance.PlayClip(clip, after, type);

    // Other screens may have left them in the sky.
    private static void RemoveFireworks() => GameUIController.Instance.GamePlayBG.Child("Img-Sky/blast_color_fireworks")?.Destroy();
}
