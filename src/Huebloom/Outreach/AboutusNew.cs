using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Tells parents why there is such a game, what they can do with it, and a kind word. Which of the three pages there are depends on the language.</summary>
public sealed class AboutusNew : Popup
{
    private const int Story = 0, ForParents = 1, Inspiring = 2;
    private const float SecondsUntilReview = 15, LockOfTab = 0.5f;

    [Part("Header")] private Tabs tabs = null!;
    [Part] private Node BottomText = null!;
    [Part] private Node VideoContainer = null!;
    [Part] private Node shareButton = null!;
    [Part] private ScrollView scroll = null!;
    [Part("PageContent/*")] private Node[] steps = [];
    [Part("page1_dot")] private Node firstMarker = null!;

    /// <summary>The step of the story that is read, from 1.</summary>
    public int CurrentPage { get; private set; }

    protected override void OnCreate()
    {
        ForEditorLocalization();
        tabs.Fill(GameUIController.IsMessageForAdultsEnable ? ForParents : ConstantData.IsShortOurstoryText ? Inspiring : Story);
    }

    protected override void OnEnable()
    {
        Hear(LocaleManager.OnLocaleChangedEvent, _ => ForEditorLocalization());
        CallLater(CheckReviewConditions, SecondsUntilReview);
    }

    protected override void OnDisable() => CancelCall(nameof(CheckReviewConditions));

    /// <summary>Shows what there is in the language of the game.</summary>
    public void ForEditorLocalization()
    {
        tabs.Node.Children[Story].Active = !ConstantData.IsShortOurstoryText;
        tabs.Node.Children[ForParents].Active = GameUIController.IsMessageForAdultsEnable;
        tabs.Node.Children[Inspiring].Active = ConstantData.IsInspringTextAvailable;
        BottomText.Active = !ConstantData.InspireTextBottom;
        VideoContainer.Active = OurStoryDownloadController.isVideoDownloadAtPath();
        shareButton.Active = GameUIController.Instance.IsNativeShareEnable;
    }

    // Whoever reads for so long may have a word for others.
    private void CheckReviewConditions()
    {
        if (StackManager.Instance.PeekScreen() == Node) NativeReview_Manager.BecomeDue();
    }

    private void OnTab()
    {
        AudioManager.Instance.PlayButtonClickSound();
        InputController.Instance.LockFor(LockOfTab);
    }

    private void OnVideoButtonClick() => Press(() => OurStory_Video.Open(isFromOurStory: true), opens: nameof(OurStory_Video));

    private void OnShareButtonClick() => Press(() => GrownUpScreen.Ask(ScreenToOpen.OurStory));

    private void OnBtnCloseClick() => Press(CloseInvoke, 0);

    /// <summary>One of the markers beside the story was touched: the list glides to its step.</summary>
    private void OnCurrentValuechanged(int current)
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayButtonClickSound();
        scroll.Centre(steps[current]);
    }

    /// <summary>The story was moved: the steps that were come by are marked.</summary>
    private void GetRect(Vector2 current)
    {
        int page = 1 + (int)MathF.Round((1 - Math.Clamp(current.Y, 0, 1)) * (steps.Length - 1));
        if (page == CurrentPage) return;
        CurrentPage = page;
        for (int i = 0; i < steps.Length; i++) firstMarker.Parent!.Children[firstMarker.Index + i].Below("Passed")!.Active = i < page;
    }
}
