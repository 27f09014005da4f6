using Huebloom.Engine;

namespace Huebloom;

/// <summary>A screen with a way back of its own, such as one that leads from its inner pages to its first page.</summary>
public interface IOwnWayBack
{
    void GoBack(bool ignoreTouch);
}

// The one way back: what Escape, close buttons and the slide-to-close control do depends on the window in front.
public sealed partial class StackManager
{
    private static readonly string[] ConnectionPopups = ["CommonPopup", "NoInternetConnectionErrorPopup"];

    private readonly HashSet<Node> closingPopups = [];

    /// <summary>Acts on the window in front. Close buttons pass true when they must act although input is locked.</summary>
    public void OnBackButtonPressed(bool ignoreTouch)
    {
        if (!InputController.canInput && !ignoreTouch) return;
        if (GameWindowStack.Count == 0) return;
        if (ConnectionPopups.Select(name => canvas.Child(name)).FirstOrDefault(popup => popup.Alive() && !closingPopups.Contains(popup)) is { } connection)
        {
            CloseConnectionPopup(connection);
            return;
        }
        if (PeekScreen() is not { Gone: false } window) return;
        if (window.Get<IOwnWayBack>() is { } own)
        {
            own.GoBack(ignoreTouch);
            return;
        }
        switch (window.Name)
        {
            case "OurStory_Video": CloseOurStory(); break;
            case "SelectLanguagePopup": CloseLanguageList(ignoreTouch); break;
            case "CertificateGetPopup": CloseCertificateAndPlayOn(); break;
            case "MainScreen": Lock(0.2f); SpawnUIScreen("QuitConformPopup"); break;
            case "CertificateZoomPopup" or "Showcase": CloseCollection(window); break;
            case "NewActivityVx": Close(); break;
            default:
                if (window.Get<IPlayMode>() != null) LeaveGame(window);
                else CloseAnyOther();
                break;
        }
    }

    // Exactly this popup goes, whatever lies in front, and it counts for nothing while it fades.
    private void CloseConnectionPopup(Node popup)
    {
        closingPopups.RemoveWhere(gone => gone.Gone);
        closingPopups.Add(popup);
        GameWindowStack.Remove(popup);
        Lock(0.5f);
        if (DownloadingLanguage.Present is { Node.Shown: true } download)
        {
            AssetDeliveryGoogleController.calledFromInternetError.Value = false;
            download.OnCloseResponce();
        }
        popup.FadeTo(0, 0.2f);
        popup.Destroy(0.2f);
        if (GetPeekScreenName() == "DownloadingLanguage") PopScreeen();
    }

    private void CloseOurStory()
    {
        Close();
        InputController.Instance.LockFor(0.5f);
        HelpCheck();
        RaiseStatus(true);
    }

    private void CloseLanguageList(bool ignoreTouch)
    {
        if (!ExtentionMenthods.OnWindowDepawned(PeekScreen()))
        {
            InputController.Instance.LockFor(0.5f);
            Close();
        }
        if (!ignoreTouch) SelectLangugaeFromSystemLangaugeController.Present?.SetPrefsForSelectLanguageFlow();
        RaiseStatus(false);
    }

    private void CloseCertificateAndPlayOn()
    {
        Lock(2);
        Close();
        PeekScreen()?.Get<IPlayMode>()?.onNextCall();
    }

    private void CloseCollection(Node window)
    {
        if (window.Name == "Showcase" && CertificatesManager.Instance is { } certificates) certificates.isOnceParentOpen = false;
        Close();
        RaiseStatus(false);
    }

    private void CloseAnyOther()
    {
        InputController.Instance.LockFor(0.5f);
        if (!ExtentionMenthods.OnWindowDepawned(PeekScreen())) Close();
        HelpCheck();
        RaiseStatus(true);
    }

    /// <summary>Takes the window in front away at once.</summary>
    public void Close() => PopScreeen()?.Destroy();

    private static void Lock(float seconds) => InputController.Instance.DisableInputForDelay(seconds);

    private void HelpCheck()
    {
        if (GetPeekScreenName() == "OnBoardingHelpPopup") InputController.Instance.IsIntialHelpEnable = true;
    }
}
