using Huebloom.Engine;

namespace Huebloom;

/// <summary>The home screen: the games by kind, the friends, and the buttons for grown-ups. It is there as long as the program runs and hidden during a game.</summary>
public sealed partial class MainScreen : Singleton<MainScreen>
{
    private const float SecondsUntilReady = 3;

    [Part("SafeArea")] public Node mainmenu_SafeAreaCanvasGroup = null!;
    [Part("Lion")] public Node MainMenu_Lion = null!;
    [Part] public Clip? LogoSound;

    private static StackManager Screens => StackManager.Instance;

    private static bool IsOnTop => Screens.GetPeekScreenName() == "MainScreen";

    protected override void OnCreate()
    {
        base.OnCreate();
        InputController.isLoading.Value = true;
        CreateCards();
        Screens.PushScreen(Node);
    }

    protected override void OnStart()
    {
        CheckVisibility();
        CallLater(Welcome, 0);
        CallLater(LionMoveAnimation, 0.5f);
    }

    // A program that begins with another screen does not wait for this one.
    private void Welcome()
    {
        if (IsOnTop) AudioManager.Instance.PlayClip(LogoSound, 0.1f, SoundType.sfx);
        CallLater(DisableLoadingForInputController, IsOnTop ? SecondsUntilReady : 0);
    }

    public void DisableLoadingForInputController() => InputController.isLoading.Value = false;

    protected override void OnEnable()
    {
        StackManager.OnScreenStatusUpdatedEvent.Add(_OnScreenStatusUpdatedEvent);
        UserContainEdit.OnChangeUser.Add(OnUserChange);
        UpdateUser.OnEditUserDetails.Add(OnUserRenamed);
        LocaleManager.OnLocaleChangedEvent.Add(OnLocaleChanged);
        GameAssetManager.OnAssetBundleAdded.Add(OnPackArrived);
        ShowNews();
        CheckMainScreenBtnOnOFF();
        SlideSideButtonsIn();
        AudioManager.Instance.StartBackgroundMusicinOurStory();
        CallLater(StartMusic, 0.3f);
        CallRepeatedly(BoardMenuBtnAnim, 4, 2);
        CallLater(CharacterIntroShow, 0.5f);
        if (currentGamePlayButtonStatus == GamePlayButtonStatus.Home) ShowRabbitAtHome();
    }

    // Each visit to a game begins the count of levels and the round of rewards anew.
    protected override void OnDisable()
    {
        StackManager.OnScreenStatusUpdatedEvent.Remove(_OnScreenStatusUpdatedEvent);
        UserContainEdit.OnChangeUser.Remove(OnUserChange);
        UpdateUser.OnEditUserDetails.Remove(OnUserRenamed);
        LocaleManager.OnLocaleChangedEvent.Remove(OnLocaleChanged);
        GameAssetManager.OnAssetBundleAdded.Remove(OnPackArrived);
        CancelCall(nameof(StartMusic));
        CancelCall(nameof(BoardMenuBtnAnim));
        CancelCall(nameof(ShowLanguageDownloadedScreen));
        DisableLoadingForInputController();
        CharacterIntroController.Present?.StopAnimationFromMainScreen();
        if (GameUIController.Present is { } ui) (ui.LevelCompleteCount, ui.lastCompleteScreen) = (0, 0);
    }

    private void StartMusic() => BgmusicChange.instance?.MainMenuMusic();

    private void _OnScreenStatusUpdatedEvent(bool opened, string screen)
    {
        CancelCall(nameof(ShowLanguageDownloadedScreen));
        CallLater(ShowLanguageDownloadedScreen, 0.3f);
        if (screen != "MainScreen" || SelectLangugaeFromSystemLangaugeController.Present is not { isAppLaunchHelpShow: true } start) return;
        start.isAppLaunchHelpShow = false;
        CallLater(HideLanguageHint, start.LaunchCountForInitalHelp % 2 == 1 ? 1 : 3.2f);
    }

    /// <summary>The family's first language, which it did not wait for, can be offered now.</summary>
    public bool IsShowLanguageReadyPopup() => SpokenLanguage.Instance.Ready != null && IsOnTop;

    private void ShowLanguageDownloadedScreen()
    {
        if (SelectLangugaeFromSystemLangaugeController.Present is { LaunchCountForInitalHelp: 1 } && IsShowLanguageReadyPopup())
            Screens.SpawnUIScreen("PreferedLangugaeDownloadedPopup");
    }

    /// <summary>A game has ended. A certificate that was won in it is pointed at.</summary>
    public void backFromGamePlay()
    {
        CancelCall(nameof(showCertificateUnlockPopup));
        if (World.Keys.GetInt("isCertificateUnlockMaskPopupShow") == 1) CallLater(showCertificateUnlockPopup, 1);
    }

    private void showCertificateUnlockPopup()
    {
        if (IsOnTop) Screens.SpawnUIScreen("CertificateGotMaskPopup");
    }

    /// <summary>The first start has shown the family how things work: the friends come by and say hello.</summary>
    public void CallingCharcterAnimation()
    {
        CharacterIntroShow();
        ShowSettingsHint();
    }

    private void OnUserChange(string profileName, bool DoPlaySound) => CheckMainScreenBtnOnOFF();

    private void OnUserRenamed(string newUserName, string OldUserName) => CheckUserBtnOnOff();

    private void OnPackArrived(string pack) => ShowNews();

    private void OnLocaleChanged(Locale locale) => SetTextUpdate();
}
