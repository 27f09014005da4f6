/*
 * While enabled, the popup lies on the window stack and a shared flag says so; StackManager hands
 * the way back to GoBack, which closes it without CloseWindow's slide.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Says that the connection broke off. There is one such popup at a time.</summary>
public sealed class ConnectionErrorScript : Component, IOwnWayBack
{
    protected override void OnEnable()
    {
        StackManager.Instance.PushScreen(Node);
        ConstantData.isConnectionErrorPopup.Value = true;
        InputController.Instance.DisableInputForDelay(0.5f);
    }

    protected override void OnDisable() => ConstantData.isConnectionErrorPopup.Value = false;

    public void GoBack(bool ignoreTouch)
    {
        InputController.Instance.DisableInputForDelay(0.5f);
        OnClosebtnPressed();
    }

    private void OnClosebtnPressed()
    {
        // Close takes whichever window is in front, so without this check another one could go.
        if (StackManager.Instance.PeekScreen() != Node) return;
        AudioManager.Instance.PlayButtonClickSound();
        StackManager.Instance.Close();
    }
}
