using Huebloom.Engine;

namespace Huebloom;

// Leaving a game: a notice at the first Escape, home at the second one within two seconds, or at once by the slider.
public sealed partial class StackManager
{
    private const float NoticeSeconds = 2, SecondsUntilHome = 0.9f;

    [Part] public Clip? NoticeSound;
    private Node? closingMode;

    /// <summary>A game is left by the way back or by its slider.</summary>
    internal void LeaveGame(PlayScreen game)
    {
        if (closingMode != null) return;
        if (IsCloseUsingSlider) CloseGame(game);
        else if (isInToastMode)
        {
            CloseGame(game);
            DisableExitToast();
        }
        else ShowExitToast();
    }

    private void CloseGame(PlayScreen game)
    {
        closingMode = game.Node;
        GameUIController.Instance.ShowLeaves(GameUIController.Instance.MainMenu);
        InputController.Instance.DisableInputForDelay(1.2f);
        AudioManager.Instance.ForgetDelayedClips();
        ConstantData.isClosePressed.Value = false;
        // Not a task of the game's own: it ends those.
        Run(game.OnClose());
        CallLater(LoadMainMenuFromGameplay, SecondsUntilHome);
    }

    public void ShowExitToast()
    {
        GameUIController.Instance.ExitToast.Active = true;
        AudioManager.Play(NoticeSound);
        isInToastMode = true;
        CallAnew(DisableExitToast, NoticeSeconds);
    }

    public void DisableExitToast()
    {
        GameUIController.Instance.ExitToast.Active = false;
        isInToastMode = false;
    }

    /// <summary>Home is back; the game that was closing is taken off the stack, and nothing else.</summary>
    public void LoadMainMenuFromGameplay()
    {
        GameUIController.Instance.EnableMainMenu();
        if (closingMode is { } mode)
        {
            closingMode = null;
            TakeOff(mode).Destroy();
        }
        CancelCall(nameof(DisableExitToast));
        DisableExitToast();
        IsCloseUsingSlider = false;
    }
}
