using Huebloom.Engine;

namespace Huebloom;

/// <summary>The home screen: the games by kind, the friends, and the buttons for grown-ups. It is there as long as the program runs and hidden during a game.</summary>
public sealed partial class MainScreen : Singleton<MainScreen>, IOwnWayBack
{
    private const float SecondsOfWelcome = 3;

    [Part("SafeArea")] public Node mainmenu_SafeAreaCanvasGroup = null!;
    [Part("Lion")] public Node MainMenu_Lion = null!;
    [Part] public Clip? LogoSound;

    /// <summary>The collection lies over the home screen, whose menu stays hidden until it is closed.</summary>
    public static readonly Shared<bool> isOpen = new(false);

    private static StackManager Screens => StackManager.Instance;

    /// <summary>Nothing lies over the home screen.</summary>
    public static bool IsInFront => Screens.GetPeekScreenName() == "MainScreen";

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
        BeginInEnglish();
        CallLater(LionMoveAnimation, 0.5f);
        CallLater(Welcome, 0);
    }

    // Whatever the computer speaks: the first help offers the family its own language.
    private static void BeginInEnglish()
    {
        if (World.Keys.GetInt("LanguageSelection") != 0) return;
        World.Keys.Set("LanguageSelection", 1);
        LocaleManager.Instance.ChangeLocale("EN");
    }

    // Who knows the game plays at once; a new family, and who is led to something new, sees that first. A program that begins with another screen
    // does not wait for this one.
    private void Welcome()
    {
        bool isLed = StoreEventManager.IsWaiting || LocalNotificationController.Instance.IsDue;
        if (!IsInFront || Start is { IsFirstHelpOver: true } && !isLed) DisableLoadingForInputController();
        if (!IsInFront) return;
        AudioManager.Play(LogoSound, after: 0.1f);
        CallLater(EndWelcome, SecondsOfWelcome);
    }

    private void EndWelcome()
    {
        DisableLoadingForInputController();
        if (!IsInFront) return;
        HideLanguageHintSoon();
        OpenStoreEventSoon();
    }

    public void DisableLoadingForInputController() => InputController.isLoading.Value = false;

    protected override void OnEnable()
    {
        Hear(StackManager.OnScreenStatusUpdatedEvent, _OnScreenStatusUpdatedEvent);
        Hear(UserContainEdit.OnChangeUser, OnUserChange);
        Hear(UpdateUser.OnEditUserDetails, OnEditUserDetails);
        Hear(LocaleManager.OnLocaleChangedEvent, OnLocaleChanged);
        Hear(GameAssetManager.OnAssetBundleAdded, OnPackArrived);
        CheckMainScreenBtnOnOFF();
        SetTextUpdate();
        SlideSideButtonsIn();
        if (currentGamePlayButtonStatus == GamePlayButtonStatus.Home) ShowRabbitAtHome();
        AudioManager.Instance.StartBackgroundMusicinOurStory();
        CallLater(StartMusic, 0.3f);
        CallLater(CharacterIntroShow, 0.5f);
        CallRepeatedly(BoardMenuBtnAnim, 4, 2);
        CallRepeatedly(ShowConnection, 0, 2);
    }

    // Each visit to a game begins the count of levels anew. The round of rewards goes on.
    protected override void OnDisable()
    {
        CancelAllCalls();
        DisableLoadingForInputController();
        SettingScreenHandClick.Active = languageHint.Active = false;
        CharacterIntroController.Present?.StopAnimationFromMainScreen();
        GameUIController.Present?.LevelCompleteCount = 0;
    }

    public void GoBack(bool ignoreTouch)
    {
        InputController.Instance.DisableInputForDelay(0.2f);
        Screens.SpawnUIScreen("QuitConformPopup");
    }

    private void StartMusic() => BgmusicChange.instance?.MainMenuMusic();

    private void _OnScreenStatusUpdatedEvent(bool opened, string screen)
    {
        OfferLanguageSoon();
        if (screen != "MainScreen")
        {
            // What opens over home may have a hand of its own.
            SettingScreenHandClick.Active = false;
            return;
        }
        HideLanguageHintSoon();
        PointAtCertificateSoon();
        if (InputController.isLoading) return;
        OpenStoreEventSoon();
        checkCertificateNotificateCondition();
    }

    private void OnUserChange(string profileName, bool DoPlaySound)
    {
        UserChangebtnMainScreen.Refresh();
        CheckMainScreenBtnOnOFF();
        checkCertificateNotificateCondition();
    }

    private void OnEditUserDetails(string newUserName, string OldUserName) => CheckUserBtnOnOff();

    // Some things are sold in some languages only.
    private void OnLocaleChanged(Locale locale)
    {
        SetTextUpdate();
        CheckMainScreenBtnOnOFF();
    }

    private void OnPackArrived(string pack)
    {
        ShowNews();
        OfferLanguageSoon();
    }
}
