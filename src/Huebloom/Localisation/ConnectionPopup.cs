using Huebloom.Engine;

namespace Huebloom;

/// <summary>Says that something can't be fetched now. Going back closes it first, whatever lies in front, and it counts for nothing while it fades.</summary>
public abstract class ConnectionPopup : Popup, IOwnWayBack
{
    private bool isClosing;

    public bool ComesFirst => Node.Shown && !isClosing;

    public void GoBack(bool ignoreTouch)
    {
        isClosing = true;
        StackManager.Instance.TakeOff(Node);
        InputController.Instance.DisableInputForDelay(0.5f);
        if (DownloadingLanguage.Present is { Node.Shown: true } download)
        {
            AssetDeliveryGoogleController.calledFromInternetError.Value = false;
            download.OnCloseResponce();
        }
        Node.FadeTo(0, 0.2f);
        Node.Destroy(0.2f);
        if (StackManager.Instance.PeekScreen()?.Get<DownloadingLanguage>() != null) StackManager.Instance.PopScreeen();
    }
}
