using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The first thing a family sees: Pipkin and Dabbet show what children do here, then Pipkin's parents have a word for theirs.</summary>
public sealed partial class OnBoardingHelpPopup : Popup, IOwnWayBack
{
    [Part] private Node screenContainer = null!;
    [Part] private Node BottomButtonPanel = null!;
    [Part("btnPrev")] private Button prevbtn = null!;
    [Part("btnNext")] private Button nextbtn = null!;
    [Part] private Node closeButtonIcon = null!;

    private readonly List<Node> lstActiveTabs = [];
    private int currentPageCount;

    // Some languages have no message to parents.
    private static bool IsSecondPageAvailable => ConstantData.GetCurrentLocal is not ("SL" or "KK" or "IW" or "ET" or "EU" or "SQ");

    private bool IsLastPage => currentPageCount == lstActiveTabs.Count - 1;

    protected override void OnEnable()
    {
        World.Keys.Set("LanguageDetectionCompleted", 1);
        Hear(LocaleManager.OnLocaleChangedEvent, SetTextAndFont);
        CallRepeatedly(AnimateNextPrevious, 5, 3.5f);
        ShowHome(false);
    }

    protected override void OnStart()
    {
        SelectLangugaeFromSystemLangaugeController.Present?.isAppLaunchHelpShow = false;
        SetTextAndFont(LocaleManager.Instance.currentLocale);
        // Whoever only looks on, as a child alone would, sees both pages and comes home in the end.
        if (IsSecondPageAvailable) GoOnAlone(TurnByItself, 9);
        else GoOnAlone(CloseInvoke, 10);
        AnimatePipkinDabbetFunction();
        if (!KeyboardNavigationController.isKeyBoardNavigation) InputController.Instance.DisableInputForDelay(1);
    }

    protected override void OnDisable()
    {
        CancelAllCalls();
        SelectLangugaeFromSystemLangaugeController.Present?.isAppLaunchHelpShow = true;
        ShowHome(true);
        MainScreen.Present?.CallingCharcterAnimation();
    }

    // Escape does nothing: a family sees it once.
    public void GoBack(bool ignoreTouch)
    {
        if (ignoreTouch) StackManager.Instance.CloseWindow();
    }

    private void FindPages()
    {
        string[] names = IsSecondPageAvailable ? ["OurImpactTab", "OurstoryTab"] : ["OurImpactTab"];
        lstActiveTabs.Clear();
        lstActiveTabs.AddRange(names.Select(screenContainer.Child).OfType<Node>());
        BottomButtonPanel.Active = closeButtonIcon.Active = IsSecondPageAvailable;
        ShowPage(Math.Min(currentPageCount, lstActiveTabs.Count - 1));
    }

    private void ShowPage(int number)
    {
        currentPageCount = number;
        foreach (var page in screenContainer.Children) page.Active = page == lstActiveTabs[number];
        prevbtn.Interactable = number > 0;
        ButtonOnOff(prevbtn, number > 0);
        ButtonOnOff(nextbtn, !IsLastPage);
    }

    // At an end the arrow has another face: none leads back from the first page, a tick leads out of the last one.
    private static void ButtonOnOff(Button arrow, bool isOn)
    {
        arrow.Node.Get<Image>()?.Alpha = isOn ? 1 : 0;
        arrow.Node.Child("iconDisable")?.Active = !isOn;
    }

    private void AnimateNextPrevious()
    {
        var arrow = nextbtn.Node;
        if (IsLastPage) arrow.ScaleTo(Mirrored(1), 0.1f);
        else arrow.ScaleTo(Mirrored(1.3f), 0.25f).Yoyo(4);
    }

    private static Vector2 Mirrored(float scale) => new(-scale, scale);

    // While a button was just pressed, or behind the film, it waits anew.
    private void GoOnAlone(Action act, float after) => CallLater(() =>
    {
        if (IsCallPending(nameof(Press)) || StackManager.Instance.PeekScreen() != Node) GoOnAlone(act, after);
        else act();
    }, after, nameof(GoOnAlone));

    private void TurnByItself()
    {
        InputController.Instance.LockFor(0.5f);
        OpenPage(1, 20);
    }

    private void onNextButtonClick() => Press(() =>
    {
        if (IsLastPage) CloseInvoke();
        else OpenPage(currentPageCount + 1);
    });

    private void onPreviousButtonclick() => Press(() => OpenPage(currentPageCount - 1));

    private void closeButton() => Press(CloseInvoke, 0.3f + SecondsToSeeButton);

    // Whoever turns a page wants to read, unless it was a child.
    private void OpenPage(int number, float secondsToRead = 120)
    {
        CancelCall(nameof(GoOnAlone));
        GoOnAlone(CloseInvoke, secondsToRead);
        EndWelcome();
        ShowPage(number);
        if (number == 0) AnimatePipkinDabbetFunction();
        else AnimateFatherMotherFunction();
    }
}
