using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>The pages of the grown-ups' corner, in the order of their tabs.</summary>
public enum ScreenList { Home, Settings, ParentApps, Worksheets }

/// <summary>The grown-ups' corner behind the gate: a tab for each of its pages. The way back leads to the first page, and from there out.</summary>
public sealed class Setting_Panel_New : Popup, IOwnWayBack
{
    private const float LockOfTab = 0.5f, SecondsUntilStars = 1, SecondsUntilReview = 1;

    private static readonly Registered<Setting_Panel_New> registered = new();

    /// <summary>The colour of the rings on each page.</summary>
    public SKColor[] Rings = [];

    [Part("Header")] private Tabs tabs = null!;
    [Part] public Clip? topPanelClick;

    public static Setting_Panel_New? Instance => registered.Value;

    public ScreenList currentActiveScreen
    {
        get => (ScreenList)tabs.Open;
        set => tabs.Fill((int)value);
    }

    protected override void OnCreate() => registered.Register(this);

    protected override void OnEnable()
    {
        HideEmptyPages();
        World.Keys.Set("IsSettingScreenOpenAnyTime", 1);
        int launches = World.Keys.GetInt("SettingPanelLaunchCount") + 1;
        World.Keys.Set("SettingPanelLaunchCount", launches);
        if (launches > 1 && NativeReview_Manager.IsPopupDue) CallLater(AskForReview, SecondsUntilReview);
        else if (launches == World.Keys.GetInt(StarForGame.NextTime, 2)) CallLater(AskForStars, SecondsUntilStars);
    }

    private void HideEmptyPages()
    {
        for (int i = 0; i < tabs.Pages.Length; i++)
            if (tabs.Pages[i].GetBelow<Selectable>() == null || (World.Device.IsCarDisplay && i >= (int)ScreenList.ParentApps))
                tabs.Node.Children[i].Active = false;
    }

    // Only where there is a page to rate the game on, and only of people who look at nothing else now.
    private void AskForStars()
    {
        bool isWanted = NativeReview_Manager.IsRateUsFlowEnable && Addresses.Has("rating") && (!NativeReview_Manager.IsReviewFlowCompleted || NativeReview_Manager.IsInIndia);
        if (isWanted && StackManager.Instance.PeekScreen() == Node) StackManager.Instance.SpawnUIScreen("StarForGame");
    }

    private void AskForReview()
    {
        if (StackManager.Instance.PeekScreen() == Node) NativeReview_Manager.Instance.DisplayReviewConditions(0, isFromButtonClick: false);
    }

    /// <summary>Five stars were given: the page opens on which others can read of it.</summary>
    public void ShowNativeReviewAfterDelay() => CallLater(() =>
    {
        if (World.Device.IsOnline) NativeReview_Manager.Instance.DisplayReviewConditions(0, isFromButtonClick: true);
    }, SecondsUntilReview, nameof(ShowNativeReviewAfterDelay));

    private void OnTab()
    {
        AudioManager.Instance.PlayButtonClickSound();
        InputController.Instance.LockFor(LockOfTab);
    }

    /// <summary>Escape on another page than the first.</summary>
    public void DeviceBackCall() => tabs.Choose((int)ScreenList.Home);

    public void GoBack(bool ignoreTouch)
    {
        if (currentActiveScreen == ScreenList.Home) StackManager.Instance.CloseWindow();
        else DeviceBackCall();
    }

    private void onCloseButtonPressed() => Press(() =>
    {
        if (currentActiveScreen == ScreenList.Home) CloseInvoke();
        else currentActiveScreen = ScreenList.Home;
    });

    /// <summary>The answer to a press on one of the pages: a click, and a soft ring around the finger.</summary>
    public override void ShowPress()
    {
        AudioManager.Play(topPanelClick);
        if (World.Input.Touches is not [.., var finger]) return;
        var ring = ParticleSpawner.Spawn("press_ring", Node);
        ring.ScreenPosition = finger.Position;
        ring.GetBelow<ParticleEmitter>()?.Colour = Rings[tabs.Open];
    }
}
