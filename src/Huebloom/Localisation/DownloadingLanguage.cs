using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin dances while the voices of another language are fetched. Whoever has waited ten seconds may leave.</summary>
public sealed class DownloadingLanguage : Singleton<DownloadingLanguage>, IOwnWayBack, IEachFrame
{
    private const float SecondsUntilWayOut = 10;

    [Part] private Label downloadingProgress = null!;
    [Part] private Label downloadingContent = null!;
    [Part] private Image Bar = null!;
    [Part] private Node closeButton = null!;

    private int percent;

    private static SpokenLanguage Language => SpokenLanguage.Instance;

    public static void Show() => GameUIController.Instance.UICanvas.Child("DownloadingLanguage")?.Active = true;

    protected override void OnEnable()
    {
        Node.BringToFront();
        StackManager.Instance.PushScreen(Node);
        Hear(SpokenLanguage.OnFetchFailed, OnFetchFailed);
        closeButton.Active = false;
        CallLater(EnableCloseButton, SecondsUntilWayOut);
        ShowProgress(0);
    }

    protected override void OnDisable() => CancelAllCalls();

    public void EachFrame()
    {
        if (Language.Fetch is { } fetch)
        {
            if (percent != (int)(fetch.Progress * 100)) ShowProgress((int)(fetch.Progress * 100));
            return;
        }
        // The texts have changed already: what the language was chosen on goes too.
        Hide(Language.Spoken == Language.Wanted ? null : "ui_language_unspoken");
        if (StackManager.Instance.GetPeekScreenName() == "SelectLanguagePopup") StackManager.Instance.OnBackButtonPressed(true);
    }

    /// <summary>The grown-up, who reads this, has chosen the language that it is written in.</summary>
    private void ShowProgress(int now)
    {
        percent = now;
        var wanted = Language.Wanted;
        string content = LocaleManager.Instance.GetTextFromIDByLocaleCode(percent > 0 ? "txtDownloadingBundle" : "txtReadyBundle", wanted.languageLocale);
        downloadingContent.setText(content, wanted);
        downloadingProgress.Text = $"{percent}%";
        Bar.Amount = percent / 100f;
        Bar.Node.IsFlipped = wanted.IsRightToLeft;
    }

    /// <summary>The slow connection is asked about again in a while.</summary>
    public void WaitLanguagePackDownloadScreen() => CallLater(ShowContinueInEnglish, SecondsUntilWayOut);

    private void EnableCloseButton()
    {
        closeButton.Active = true;
        if (SelectLangugaeFromSystemLangaugeController.Present?.IsFirstChoice == true)
            StackManager.Instance.SpawnUIScreen("SlowInternetConnectionErrorPopup");
    }

    private void ShowContinueInEnglish() =>
        StackManager.Instance.SpawnUIScreen("SlowInternetConnectionErrorPopup")?.Get<SlowInternetConnectionErrorPopup>()?.isHideWaitBtn = true;

    private void OnFetchFailed(Locale missed) => Hide(PackStore.Instance.IsReachable ? "ui_language_failed" : "ui_connection_failed", missed);

    private void OnCloseButtonPressed()
    {
        AudioManager.Instance.PlayButtonClickSound();
        OnCloseResponce();
    }

    public void GoBack(bool ignoreTouch)
    {
        if (closeButton.Active) OnCloseResponce();
    }

    /// <summary>The person leaves; the language spoken so far stays.</summary>
    public void OnCloseResponce()
    {
        Language.KeepCurrent();
        Hide();
    }

    /// <param name="message">What the family is told; the first start goes on when it has read it.</param>
    /// <param name="language">The one it is told in; none: that of the game.</param>
    private void Hide(string? message = null, Locale? language = null)
    {
        var stack = StackManager.Instance;
        if (stack.PeekScreen()?.Get<SlowInternetConnectionErrorPopup>() != null) stack.OnBackButtonPressed(true);
        stack.TakeOff(Node);
        Node.Active = false;
        if (!InputController.canInput) InputController.Instance.EnableInput();
        if (message != null) CommonPopup.Say(message, language);
        else if (MainScreen.IsInFront) SelectLangugaeFromSystemLangaugeController.Present?.SetPrefsForSelectLanguageFlow();
    }
}
