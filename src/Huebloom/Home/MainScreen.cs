using Huebloom.Engine;

namespace Huebloom;

/// <summary>Which view of the home screen is open.</summary>
public enum GamePlayButtonStatus { Home, Colors, Shapes, Funs }

/// <summary>The home screen: the games by kind, the friends, and the buttons for grown-ups.</summary>
public sealed partial class MainScreen : Singleton<MainScreen>
{
    [Part("SafeArea")] public Node mainmenu_SafeAreaCanvasGroup = null!;
    [Part("Lion")] public Node MainMenu_Lion = null!;

    /// <summary>The badge with the child's name.</summary>
    [Part] public Node UserNameLogo = null!;

    public GamePlayButtonStatus currentGamePlayButtonStatus { get; private set; }

    protected override void OnCreate() { }

    protected override void OnStart()
    {
        StackManager.Instance.PushScreen(Node);
        CheckUserBtnOnOff();
        CallLater(LionMoveAnimation, 0.5f);
    }

    protected override void OnEnable()
    {
        CallLater(CharacterIntroShow, 0.5f);
        if (currentGamePlayButtonStatus == GamePlayButtonStatus.Home) ShowRabbitAtHome();
    }

    // Each visit to a game begins the count of levels and the round of rewards anew.
    protected override void OnDisable()
    {
        CharacterIntroController.Present?.StopAnimationFromMainScreen();
        (GameUIController.Instance.LevelCompleteCount, GameUIController.Instance.lastCompleteScreen) = (0, 0);
    }

    public void CheckVisibility(bool[] visible) { }

    /// <summary>The badge is there as soon as a grown-up has given children names.</summary>
    public void CheckUserBtnOnOff() => UserNameLogo.Active = World.Keys.GetInt("IsFirstTimeUserAdd") == 1;

    public void backFromGamePlay() { }

    /// <summary>The friends come by and say hello.</summary>
    public void CallingCharcterAnimation() => CharacterIntroShow();

    /// <summary>The family's first language, which it did not wait for, can be offered now.</summary>
    public bool IsShowLanguageReadyPopup() => SpokenLanguage.Instance.Ready != null && StackManager.Instance.GetPeekScreenName() == "MainScreen";
}
