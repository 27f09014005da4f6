using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// A game with levels, and with Pipkin beside the board: the way from one level to the next. The game itself tells its board.
/// When a board is done, it shows the Next button, and the rest follows.
/// </summary>
public abstract class PlayMode : PlayScreen
{
    // From Next until the new board comes; a popup or a reward may be up.
    private bool isBetweenLevels;

    protected virtual LevelEnd LevelEnd { get; } = new();

    /// <summary>Pipkin beside the board.</summary>
    protected static GamePlay_Lion Lion => GamePlay_Lion.Instance!;

    private SlidingBoard? Slider => Node.GetBelow<SlidingBoard>();

    /// <summary>Makes a board for the level that comes: see <see cref="PlayScreen.MakeBoard"/>.</summary>
    protected virtual void NewBoard() { }

    /// <summary>The board is there: its things show up, and the narrator says what to do. Then the child can play, or earlier, by <see cref="PlayScreen.LetIn"/>.</summary>
    protected virtual IEnumerator<Wait> LoadData()
    {
        yield break;
    }

    /// <summary>The first board stands there when Pipkin's leaves open.</summary>
    protected virtual IEnumerator<Wait> FirstBoard()
    {
        NewBoard();
        yield break;
    }

    /// <summary>As <see cref="Component.Run"/>, for what ends with the board, such as things that wave until the child goes on.</summary>
    protected TimedTask RunWithBoard(IEnumerator<Wait> steps) => Run(steps, nameof(RunWithBoard));

    private void EndBoard()
    {
        EndHint();
        StopTask(nameof(RunWithBoard));
    }

    /// <summary>The finished board goes.</summary>
    protected virtual IEnumerator<Wait> ClearBoard()
    {
        Slider?.SlideOut();
        yield break;
    }

    /// <summary>A level counts, once. Games that remember how far the child has come go on by one.</summary>
    protected virtual void LevelCounted() { }

    /// <summary>The next board comes in.</summary>
    protected virtual IEnumerator<Wait> NextBoard()
    {
        NewBoard();
        if (Slider is not { } board) yield break;
        board.SlideIn();
        yield return board.Ready ?? board.Seconds;
    }

    /// <summary>The level is done: Pipkin jumps for joy and dances to music of his own.</summary>
    protected static void Celebrate()
    {
        Lion.HappyJump();
        BgmusicChange.DoFadeBg.Value = true;
        BgmusicChange.instance?.TaskComplete();
    }

    /// <summary>Another board of the same level comes, without Next.</summary>
    protected void AnotherBoard()
    {
        InputController.Instance.DisableInput();
        Frame.ShowSlider(false);
        EndBoard();
        Run(Change());

        IEnumerator<Wait> Change()
        {
            yield return Run(ClearBoard());
            yield return LevelEnd.ShowBeforeBoard;
            Run(Bring(NextBoard()));
        }
    }

    protected sealed override void Begin()
    {
        GamePlay_Lion.Come();
        Run(Bring(FirstBoard()));
    }

    private IEnumerator<Wait> Bring(IEnumerator<Wait> board)
    {
        IsIn = false;
        yield return Run(board);
        yield return Run(LoadData());
        if (!IsIn) LetIn();
    }

    public sealed override void onNextCall()
    {
        if (isBetweenLevels) return;
        GoOn();
        Frame.HideNext();
        EndBoard();
        Run(Next());
    }

    public sealed override void OnTreatOver()
    {
        GoOn();
        base.OnTreatOver();
    }

    private void GoOn()
    {
        LockUntilBoard();
        Play(Frame.NextBoardSound);
        Lion.userIntract = false;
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
        LevelEnd.Show?.Invoke(Lion);
        yield return LevelEnd.ShowBeforeBoard;
        BackgroundMove.instance?.MoveBackground();
        isBetweenLevels = false;
        Run(Bring(NextBoard()));
    }
}
