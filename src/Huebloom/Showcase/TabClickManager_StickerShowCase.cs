using Huebloom.Engine;

namespace Huebloom;

/// <summary>The tabs of the collection, in their order.</summary>
public enum ShowCaseTab { Toys, Stickers, Stamps, Certificates }

/// <summary>The child's collection: shelves with toys, stickers and stamps, and the certificates. Stars mark the tabs that hold something new.</summary>
public sealed class TabClickManager_StickerShowCase : Popup, ISentForGrownUp
{
    /// <summary>0 while there is something new: a key of the device, and one of the child's file.</summary>
    public const string StickerNews = "Sticker_Event", CertificateNews = "isCertificateOpen";

    private static readonly Registered<TabClickManager_StickerShowCase> registered = new();

    [Part("Header")] private Tabs tabs = null!;
    [Part("Btn-Certificate")] public Toggle CertificateTab = null!;
    [Part("Btn-Sticker/badge_animation")] private Node stickerBadge = null!;
    [Part("Btn-Certificate/badge_animation")] private Node certificateBadge = null!;

    public static TabClickManager_StickerShowCase? Instance => registered.Value;

    public static bool HasNewStickers => World.Keys.GetInt(StickerNews) == 0;

    public static bool HasNewCertificate => UserDataManager.GetPrefsValueInt(CertificateNews) == 0;

    /// <summary>The open tab. Whoever opens the collection may choose it before the first frame.</summary>
    public ShowCaseTab CurrentSelectedTAB
    {
        get => (ShowCaseTab)tabs.Open;
        set => tabs.Fill((int)value);
    }

    /// <summary>Opens the collection with its certificates in front.</summary>
    public static void ShowCertificates()
    {
        var collection = StackManager.Instance.SpawnUIScreen("Showcase")?.Get<TabClickManager_StickerShowCase>();
        if (CertificatesManager.IsCertificateModuleEnable) collection?.CurrentSelectedTAB = ShowCaseTab.Certificates;
    }

    protected override void OnCreate()
    {
        registered.Register(this);
        Collection.ForgetOldDoubles();
    }

    protected override void OnEnable()
    {
        MainScreen.isOpen.Value = true;
        AskGrownUpsAgain();
        GameUIController.Instance.UpdateMainMenuSafeAreaAlpha(0, false);
        if (LocaleManager.IsEnglish) Narrator.Say("my_collection");
    }

    protected override void OnDisable()
    {
        MainScreen.isOpen.Value = false;
        AskGrownUpsAgain();
        GameUIController.Present?.UpdateMainMenuSafeAreaAlpha(1, true);
    }

    // Who has passed the gate may print and share until the end of this visit.
    private static void AskGrownUpsAgain() => CertificatesManager.Instance?.isOnceParentOpen = false;

    protected override void OnStart()
    {
        InputController.Instance.EnableInput();
        stickerBadge.Active = HasNewStickers;
        certificateBadge.Active = CertificatesManager.IsCertificateModuleEnable && HasNewCertificate;
        ForgetNews();
    }

    private void OnTab()
    {
        AudioManager.Instance.PlayButtonClickSound();
        InputController.Instance.LockFor(0.5f);
        ForgetNews();
    }

    // What lies on the open tab has been seen.
    private void ForgetNews()
    {
        if (CurrentSelectedTAB == ShowCaseTab.Stickers && stickerBadge.Active)
        {
            stickerBadge.Active = false;
            World.Keys.Set(StickerNews, 1);
        }
        if (CurrentSelectedTAB == ShowCaseTab.Certificates && certificateBadge.Active)
        {
            certificateBadge.Active = false;
            UserDataManager.Instance.SetPrefsValue(CertificateNews, "1");
            World.Keys.Set(CertificatesManager.DueAtHome, 0);
        }
        MainScreen.Present?.ShowNews();
    }

    void ISentForGrownUp.OnGrownUpCame(ScreenToOpen target) => CertificatesManager.Instance?.OnGrownUpCame();

    private void OnCloseBtnClicked() => Press(CloseInvoke, 0.1f);
}
