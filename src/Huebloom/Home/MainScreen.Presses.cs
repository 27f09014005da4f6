using Huebloom.Engine;

namespace Huebloom;

// Where the buttons around the games lead. Grown-ups' pages lie behind the gate.
public sealed partial class MainScreen
{
    private void OnSettingsButtonPressed() => PressAtHome(0.85f, () => GrownUpScreen.Ask(ScreenToOpen.Home));

    private void OnMoreAppsButtonPressed() => PressAtHome(0.35f, () => GrownUpScreen.Ask(ScreenToOpen.MoreApps));

    private void OnWhyItsFreeButtonPressed() => PressAtHome(0.65f, UpdateResolution);

    private void OnMoreLanguageBtnPointerDown() => Press(0.65f, () =>
    {
        SelectLanguagePopup.Prepare();
        GrownUpScreen.Ask(ScreenToOpen.SelectLangugage);
    });

    private void OnWorksheetButtonClick() => Press(0.35f, () => GrownUpScreen.Ask(ScreenToOpen.worksheet));

    private void YoutubeClicked() => Press(0.35f, () => GrownUpScreen.Ask(ScreenToOpen.HomeYoutube));

    private void onPipkinFriendsBtnPressed() => Press(0.35f, () => Screens.SpawnUIScreen("ShopPopUp"));

    private void onWifiButtonPressed() => Press(0, CommonPopup.Open);

    public void OnShowcaseButtonPressed() => Press(0.65f, () => Screens.SpawnUIScreen("Showcase"), opens: "Showcase");

    private void OnPipkinRoomButtonClick() => Press(0.75f, OpenRoom, opens: roomIcons.IsHere ? "PipkinRoomRewamp" : null);

    /// <summary>The story of the game: who made it, and why it is free.</summary>
    public void UpdateResolution()
    {
        if (Screens.SpawnUIScreen("ForParents") == null) return;
        World.Keys.Set(StoryWasSeen, 1);
        ShowNews();
    }

    /// <summary>The gate was passed: pages to print.</summary>
    public void ShowWorksheetScreen() => Screens.SpawnUIScreen("workSheetPopup");

    /// <summary>Points grown-ups to the pages to print, until they have been shown the way twice.</summary>
    public void ShowWorksheetHelp()
    {
        if (World.Keys.GetInt("WorksheetHelpShowTotalCount") <= 1) OpenWhenFree("WorksheetHelpPopup");
    }

    /// <summary>Opens Pipkin's room, or fetches it.</summary>
    public void OpenRoom()
    {
        if (!roomIcons.IsReady() || Screens.SpawnUIScreen("PipkinRoomRewamp") == null) return;
        World.Keys.Set("isnewPipkinRoomOpened", 1);
        World.Keys.Set("isPipkinGardenEventOpen", 1);
        ShowNews();
    }

    /// <summary>The gate was passed: one of the game's own pages in the browser.</summary>
    public void OpenShop(string url)
    {
        if (Addresses.AreOwn(url)) CallLater(() => ShopController.OpenExternalURL(url), 0.3f, nameof(OpenShop));
    }

    private void PressAtHome(float seconds, Action open)
    {
        if (IsInFront) Press(seconds, open);
    }

    // The button is seen to give way first. Nothing else can be pressed until its screen is there.
    private void Press(float seconds, Action open, string? opens = null)
    {
        if (!InputController.Press(seconds + 0.2f)) return;
        if (opens != null) Screens.Prepare(opens);
        SettingScreenHandClick.Active = false;
        CallLater(open, seconds, nameof(Press));
    }
}
