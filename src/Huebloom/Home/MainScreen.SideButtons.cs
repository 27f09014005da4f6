using Huebloom.Engine;

namespace Huebloom;

// The buttons around the games: Pipkin's room and the collection for the child, the others for grown-ups.
public sealed partial class MainScreen
{
    /// <summary>Key of the device: 1 once the story of the game was opened.</summary>
    public const string StoryWasSeen = "WhyItsFreeBadgeAnim";

    private const float HiddenAt = 500;

    [Part("Btn-Setting")] public Node SettingButton = null!;
    [Part("Btn-ShowCase")] public Node ShowCaseBtn = null!;
    [Part("ChangeLanguage")] public Node MoreLanguageBtn = null!;
    [Part("MoreApps")] public Node MoreAppBtn = null!;
    [Part("WhyFree")] public Node WhyItsFreeBtn = null!;
    [Part("PipkinRoom")] public Node PipkinRoomBtn = null!;
    [Part("PipkinRoom/Icons")] private PackIcons roomIcons = null!;
    [Part("Btn-Friends")] private Node friendsButton = null!;
    [Part("Btn-Wifi")] private Node connectionButton = null!;
    [Part("Btn-Videos")] private Node videosButton = null!;

    /// <summary>The badge with the child's name.</summary>
    [Part] public Node UserNameLogo = null!;

    [Part] private Node leftButtonPanel = null!;
    [Part] private Node rightButtonPanel = null!;
    [Part] private Node topButtonPanel = null!;
    [Part] private Label WhyItsFreeBtnText = null!;

    /// <summary>Shows the buttons that grown-ups allow the child who plays now, and that lead somewhere.</summary>
    public void CheckMainScreenBtnOnOFF()
    {
        MoreAppBtn.Active = ConstantData.IsMoreAppBtn && Addresses.Has("apps");
        WhyItsFreeBtn.Active = ConstantData.IsOurStory;
        PipkinRoomBtn.Active = ConstantData.IsPipkinRoom;
        friendsButton.Active = ConstantData.IsMainmenuShop && ShopPopUp.HasThings;
        videosButton.Active = ConstantData.IsYoutube && Addresses.Has("videos");
        CheckUserBtnOnOff();
        ShowNews();
    }

    /// <summary>The badge is there as soon as a grown-up has given children names.</summary>
    public void CheckUserBtnOnOff() => UserNameLogo.Active = UserDataManager.AreChildrenNamed;

    /// <summary>Stars for what was never looked at: stickers and certificates, the story of the game, the room, and new games.</summary>
    public void ShowNews()
    {
        ShowStar(ShowCaseBtn, TabClickManager_StickerShowCase.HasNewStickers || TabClickManager_StickerShowCase.HasNewCertificate);
        ShowStar(WhyItsFreeBtn, World.Keys.GetInt(StoryWasSeen) == 0);
        roomIcons.Show(World.Keys.GetInt("isnewPipkinRoomOpened") == 0);
        SetDownloadingIcons();
    }

    private static void ShowStar(Node button, bool isShown) => button.Child("badge_animation")?.Active = isShown;

    /// <summary>Grown-ups find their corner by its name. In some languages that name says something else, so it is the story's there.</summary>
    private void SetTextUpdate() => WhyItsFreeBtnText.setTextWithID(GameUIController.IsMessageForAdultsEnable ? "For_Parents" : "txtOurStorySettingsNew");

    // Only what can't be reached is worth a button.
    private void ShowConnection() => connectionButton.Active = !World.Device.IsOnline;

    // The buttons come in from above and below, and each gives a little hop.
    private void SlideSideButtonsIn()
    {
        SlideIn(leftButtonPanel, -HiddenAt, WhyItsFreeBtn, MoreAppBtn);
        SlideIn(rightButtonPanel, -HiddenAt, SettingButton, MoreLanguageBtn);
        SlideIn(topButtonPanel, HiddenAt, PipkinRoomBtn, ShowCaseBtn);
        SlideIn(UserNameLogo, -HiddenAt);
    }

    private static void SlideIn(Node panel, float from, params Node[] hopping)
    {
        // Home may be back before they have come the last time.
        World.Tweens.Stop(panel, complete: true);
        panel.MoveFrom(panel.Position with { Y = from }, 0.2f).After(0.1f).Ease(Ease.Linear).WhenDone(() =>
        {
            foreach (var button in hopping) GameUIController.Instance.Object_Scale_Animation(button);
        });
    }
}
