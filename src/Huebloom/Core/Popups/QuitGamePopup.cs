/*
 * Handles the two buttons of the popup: each is ignored while input is off, otherwise Press plays
 * the click and hands the button's action to Popup_Open_Delay.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Asks at home whether the child really wants to stop playing.</summary>
public sealed class QuitGamePopup : Component
{
    private void onYesButtonClick(Node currentButton)
    {
        if (InputController.canInput) Press(currentButton, quitGame);
    }

    private void onNoButtonClick(Node currentButton)
    {
        if (!InputController.canInput) return;
        InputController.Instance.DisableInputForDelay(0.3f);
        Press(currentButton, stayInGame);
    }

    private static void Press(Node button, Action act)
    {
        AudioManager.Instance.PlayButtonClickSound();
        GameUIController.Instance.Object_Scale_Animation(button);
        GameUIController.Instance.Popup_Open_Delay(button, 0, act);
    }

    private static void quitGame() => World.Quit = true;

    private void stayInGame()
    {
        // Goes back only while this popup is on top; otherwise the step back would hit another
        // screen.
        if (StackManager.Instance.PeekScreen() == Node) StackManager.Instance.OnBackButtonPressed(true);
    }
}
