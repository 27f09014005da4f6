using Huebloom.Engine;

namespace Huebloom;

// While the keyboard is used, a small sign in the corner says when the internet is lost and when it is back.
public sealed partial class KeyboardNavigationController
{
    private const float FirstCheck = 4, EveryCheck = 15, SecondsOfRecovery = 3;

    [Part] private Node wifiObject = null!;
    [Part("wifiObject/Warning")] private Node warningMark = null!;

    private bool storelastStatus = true, isSignUp;

    private void WatchConnection() => CallRepeatedly(CheckInternetConnection, FirstCheck, EveryCheck);

    private void ForgetConnection()
    {
        CancelCall(nameof(CheckInternetConnection));
        CancelCall(nameof(DisableWifiButton));
        storelastStatus = true;
        DisableWifiButton();
    }

    private void CheckInternetConnection()
    {
        if (World.Device.IsOnline == storelastStatus) return;
        storelastStatus = World.Device.IsOnline;
        CancelCall(nameof(DisableWifiButton));
        warningMark.Active = !storelastStatus;
        if (!storelastStatus)
        {
            isSignUp = true;
            return;
        }
        CallLater(DisableWifiButton, SecondsOfRecovery);
    }

    private void DisableWifiButton() => isSignUp = wifiObject.Active = false;

    // Home has a button that says the same.
    private void ShowSign() => wifiObject.Active = isSignUp && !GameUIController.Instance.MainMenu.Shown;
}
