using Huebloom.Engine;

namespace Huebloom;

/// <summary>Counts the starts of the game and, at the first one, offers the family a language before it shows how things work.</summary>
public sealed class SelectLangugaeFromSystemLangaugeController : Singleton<SelectLangugaeFromSystemLangaugeController>
{
    /// <summary>Key of the device: how often the game was started.</summary>
    public const string LaunchCount = "CurrentLaunchCountForInitalHelp";

    private const string ShopLaunchCount = "Shop_CurrentLaunchCountForInitalHelp",
        FlowShown = "IsSystemLanguageDetectFlowShow", HelpStage = "AppLaunchCountForHelp";

    /// <summary>The number of this start, from 1.</summary>
    public int LaunchCountForInitalHelp { get; private set; }

    /// <summary>The friends at home wait with their greetings until the family has found its language.</summary>
    public bool IsShowHelpWhenGameStart { get; private set; }

    /// <summary>The home screen points at the globe the next time it comes to the front.</summary>
    public bool isAppLaunchHelpShow { get; set; } = true;

    /// <summary>The family has not found its first language yet.</summary>
    public bool IsFirstChoice => LaunchCountForInitalHelp == 1 && World.Keys.GetInt(FlowShown) == 0;

    /// <summary>The family has seen how things work, now or at an earlier start.</summary>
    public bool IsFirstHelpOver => World.Keys.GetInt(HelpStage, 1) > 1;

    protected override void OnEnable()
    {
        LaunchCountForInitalHelp = CountOn(LaunchCount);
        CountOn(ShopLaunchCount);
        if (LaunchCountForInitalHelp > 1) EndFirstStart();
        // The home screen takes its place first.
        CallLater(CheckForHelpFlow, 0);
    }

    protected override void OnDisable() => EndFirstStart();

    // What a first start shows is not offered again, however it was broken off.
    private static void EndFirstStart()
    {
        World.Keys.Set(FlowShown, 1);
        if (World.Keys.GetInt(HelpStage, 1) == 1) World.Keys.Set(HelpStage, 2);
    }

    /// <summary>Decides what this start begins with.</summary>
    private void CheckForHelpFlow()
    {
        if (IsFirstChoice)
        {
            IsShowHelpWhenGameStart = true;
            Run(SystemLanguageDetectFlow());
        }
        else if (LaunchCountForInitalHelp == 2 && World.Keys.GetInt(HelpStage, 1) == 2)
        {
            if (MainScreen.Present?.IsShowLanguageReadyPopup() == true) StackManager.Instance.SpawnUIScreen("PreferedLangugaeDownloadedPopup");
            World.Keys.Set(HelpStage, 3);
        }
        if (IsShowHelpWhenGameStart) CallLater(EnableIsShowHelp, 2);
        else CallLater(CallMainScreenAnimationAfterSometime, 3);
    }

    /// <summary>Every language screen hands back here when it ends.</summary>
    public void SetPrefsForSelectLanguageFlow()
    {
        if (World.Keys.GetInt(FlowShown) != 0) return;
        World.Keys.Set(FlowShown, 1);
        CallLater(InvokeSpawnChangeLanguageInitialHelp, 0.02f);
    }

    private IEnumerator<Wait> SystemLanguageDetectFlow()
    {
        if (FirstLanguageScreen() == "SelectLanguagePopup") SelectLanguagePopup.Prepare();
        yield return 0.8f;
        string? screen = FirstLanguageScreen();
        if (screen != "SelectLanguagePopup") yield return 0.3f;
        if (screen == null) InvokeSpawnChangeLanguageInitialHelp();
        else OpenOverHome(screen);
    }

    // Home may still get ready: the family chooses and reads meanwhile.
    private static void OpenOverHome(string screen)
    {
        if (!MainScreen.IsInFront) return;
        StackManager.Instance.SpawnUIScreen(screen);
        MainScreen.Present?.DisableLoadingForInputController();
    }

    // Where no voices could be fetched, the family is not asked. Where no language belongs to the country, the globe on the home screen is enough.
    private static string? FirstLanguageScreen()
    {
        if (!PackStore.Instance.IsReachable || !LocaleManager.Instance.SuggestedLocales.Any()) return null;
        return LocaleManager.DeviceSystemLanguage == "EN" ? "SelectLanguagePopup" : "InitialLanguageSelect";
    }

    /// <summary>Shows the family how things work, once.</summary>
    public void InvokeSpawnChangeLanguageInitialHelp()
    {
        var stack = StackManager.Instance;
        if (IsFirstHelpOver) return;
        World.Keys.Set(FlowShown, 1);
        World.Keys.Set(HelpStage, 2);
        if (stack.GetPeekScreenName() == "CommonPopup") stack.OnBackButtonPressed(true);
        OpenOverHome("OnBoardingHelpPopup");
    }

    private void EnableIsShowHelp() => IsShowHelpWhenGameStart = false;

    private void CallMainScreenAnimationAfterSometime() => MainScreen.Present?.CallingCharcterAnimation();

    private static int CountOn(string key)
    {
        int count = World.Keys.GetInt(key) + 1;
        World.Keys.Set(key, count);
        return count;
    }
}
