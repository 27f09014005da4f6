using Huebloom.Engine;

namespace Huebloom;

// What the home screen points at by itself: the languages, the settings, and what a game has brought.
public sealed partial class MainScreen
{
    [Part("ChangeLanguageHere")] private Node languageHint = null!;
    [Part] private Node SettingScreenHandClick = null!;

    private static SelectLangugaeFromSystemLangaugeController? Start => SelectLangugaeFromSystemLangaugeController.Present;

    /// <summary>The first start has shown the family how things work: the friends come by and say hello.</summary>
    public void CallingCharcterAnimation()
    {
        CharacterIntroShow();
        checkCertificateNotificateCondition();
        ShowSettingsHint();
        if (IsInFront) HideLanguageHintSoon();
    }

    // Every second start a hand shows grown-ups the settings, until they have been there. Whoever is choosing a game is left alone.
    private void ShowSettingsHint()
    {
        if (!IsInFront || currentGamePlayButtonStatus != GamePlayButtonStatus.Home) return;
        bool wasThere = new[] { StarForGame.Dislikes, "RateUsDone", "IsSettingScreenOpenAnyTime" }.Any(key => World.Keys.GetInt(key) != 0);
        if (!NativeReview_Manager.IsRateUsFlowEnable || wasThere || Start?.LaunchCountForInitalHelp % 2 != 0) return;
        HideLanguageHint();
        SettingScreenHandClick.Active = true;
    }

    // The bubble at the globe stays a moment longer when home comes to the front after a help screen.
    private void HideLanguageHintSoon()
    {
        if (Start is not { isAppLaunchHelpShow: true } start) return;
        start.isAppLaunchHelpShow = false;
        CallLater(HideLanguageHint, start.LaunchCountForInitalHelp % 2 == 1 ? 1 : 3.2f);
    }

    private void HideLanguageHint() => languageHint.Active = false;

    /// <summary>The family's first language, which it did not wait for, can be offered now.</summary>
    public bool IsShowLanguageReadyPopup() => SpokenLanguage.Instance.Ready != null && IsInFront;

    private void OfferLanguageSoon() => CallAnew(ShowLanguageDownloadedScreen, 0.3f);

    private void ShowLanguageDownloadedScreen()
    {
        if (IsShowLanguageReadyPopup()) OpenWhenFree("PreferedLangugaeDownloadedPopup");
    }

    private void OpenWhenFree(string popup) => WhenFree(popup, () => Screens.SpawnUIScreen(popup));

    // Home may still get ready, or a card was pressed: what came up now would lie over its game.
    private void WhenFree(string name, Action open)
    {
        RunAnew(OpenLater(), name);

        IEnumerator<Wait> OpenLater()
        {
            yield return Until(static () => !IsInFront || InputController.canInput);
            if (IsInFront) open();
        }
    }

    /// <summary>A game has ended. A certificate that was won in it is pointed at, and a language that came meanwhile is offered.</summary>
    public void backFromGamePlay()
    {
        OfferLanguageSoon();
        if (wasCardPressedByKey && !Screens.IsCloseUsingSlider) KeyboardNavigationController.Instance.TakeUp();
        PointAtCertificateSoon();
    }

    // What opened over home in the meantime, such as the keyboard's help, comes first.
    private void PointAtCertificateSoon()
    {
        if (World.Keys.GetInt(CertificatesManager.DueAtHome) == 1) CallAnew(showCertificateUnlockPopup, 1);
    }

    private void showCertificateUnlockPopup() => OpenWhenFree("CertificateGotMaskPopup");

    /// <summary>Who has looked at a new certificate sees next where it is kept.</summary>
    public void showCertificateAfterZoomPopup() => CallLater(showCertificateScren, 0.5f);

    private void showCertificateScren() => WhenFree(nameof(showCertificateScren), TabClickManager_StickerShowCase.ShowCertificates);

    // The game was closed right after a certificate was earned.
    private void checkCertificateNotificateCondition()
    {
        if (!IsInFront || !LocalNotificationController.Instance.IsDue) return;
        LocalNotificationController.Instance.ResetNotification();
        InputController.Instance.DisableInputForDelay(0.8f);
        CallLater(showCertificateScren, 0.7f);
    }
}
