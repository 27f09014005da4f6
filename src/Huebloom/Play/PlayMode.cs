using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// A game with levels, and with Pipkin beside the board: the way from one level to the next. The game itself tells its board.
/// When a board is done, it shows the Next button, and the rest follows.
/// </summary>
public abstract class PlayMode : PlayScreen
{
    private const float ShowBeforeBoard = 0.7f;

    // From Next until the new board comes; a popup or a reward may be up.
    private bool isBetweenLevels;

    protected virtual LevelEnd LevelEnd { get; } = new();

    private static GamePlay_Lion? Lion => GamePlay_Lion.Instance;

    /// <summary>The first board comes. It ends with <see cref="LetIn"/>.</summary>
    protected abstract void FirstBoard();

    /// <summary>Hints and repeated motions of the finished board end here.</summary>
    protected virtual void StopHints() { }

    /// <summary>The finished board goes.</summary>
    protected abstract IEnumerator<Wait> ClearBoard();

    /// <summary>A level counts, once. Games that remember how far the child has come go on by one.</summary>
    protected virtual void LevelCounted() { }

    /// <summary>The next board comes in. It ends with <see cref="LetIn"/>.</summary>
    protected abstract IEnumerator<Wait> NextBoard();

    protected sealed override void Begin()
    {
        GameUIController.Instance.UICanvas.Child("GamePlayPipkin/GamePlay-Lion")?.Active = true;
        FirstBoard();
    }

    public sealed override void onNextCall()
    {
        LockUntilBoard();
        Frame.HideNext();
        StopHints();
        Play(Frame.NextBoardSound);
        Lion?.userIntract = false;
        if (isBetweenLevels) ScreenManager.Instance.DestroyPreviousScreens();
        else Run(Next(), nameof(Next));
    }

    // From the popup the child may have gone on to its certificates.
    private IEnumerator<Wait> BackFrom(Node popup)
    {
        yield return Until(() => popup.Gone && StackManager.Instance.PeekScreen() == Node);
        LockUntilBoard();
    }

    private void LockUntilBoard()
    {
        if (LevelEnd.Lock is { } seconds) InputController.Instance.LockFor(seconds);
        else InputController.Instance.DisableInput();
    }

    private IEnumerator<Wait> Next()
    {
        isBetweenLevels = true;
        Frame.ShowSlider(false);
        yield return Run(ClearBoard());
        if (LevelEnd.HandsOverCertificate && CertificateUnlockPopup.Open() is { } popup) yield return Run(BackFrom(popup));
        GameUIController.Instance.LevelCompleteCount++;
        LevelCounted();
        yield return Run(ScreenBetweenLevels(LevelEnd));
        BgmusicChange.instance?.StartPlayAgain();
        if (Lion is { } lion) LevelEnd.Show?.Invoke(lion);
        yield return ShowBeforeBoard;
        BackgroundMove.instance?.MoveBackground();
        isBetweenLevels = false;
        Run(NextBoard());
    }
}
