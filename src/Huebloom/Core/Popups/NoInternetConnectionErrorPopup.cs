using Huebloom.Engine;

namespace Huebloom;

/// <summary>Says that what was touched needs the internet, and that there is none now.</summary>
public sealed class NoInternetConnectionErrorPopup : Component
{
    private void OnClose()
    {
        if (!InputController.canInput) return;
        InputController.Instance.DisableInputForDelay(0.5f);
        AudioManager.Instance.PlayButtonClickSound();
        CallLater(onBackClick, 0.4f);
    }

    private static void onBackClick() => StackManager.Instance.OnBackButtonPressed(true);
}
