using Huebloom.Engine;

namespace Huebloom;

/// <summary>Everything else from the makers on one screen behind the gate: for children, the shop, and for parents. A star marks a tab until it was looked at.</summary>
public sealed class TabClickManager : Popup
{
    private const int ForChildren = 0, Shop = 1, ForParents = 2;
    private const int StartsUntilShopIsNew = 3, StartsBetweenBanners = 10, MostBanners = 2;
    private const float SecondsToLook = 1, SecondsUntilBanner = 0.5f, SecondsUntilStars = 0.7f;

    /// <summary>Keys of the device in the order of the tabs: 1 once a tab was looked at.</summary>
    private static readonly string[] SeenKeys = ["MoreAppKidsClicked", "ShopScreenClicked", "MoreAppParentClicked"];

    [Part("Header")] private Tabs tabs = null!;
    [Part] private Node AppsRow = null!, ShopRow = null!;

    private static int Starts => World.Keys.GetInt(ShopController.Launches);

    private bool IsUntouched => tabs.Open == ForChildren && StackManager.Instance.PeekScreen() == Node;

    protected override void OnEnable()
    {
        ShopThing.Fill(AppsRow, SpotAdsController.lstSpotAdsDisplay);
        ShopThing.Fill(ShopRow, ShopPopUp.BooksAndShirts);
        ShopRow.Active = tabs.Node.Children[Shop].Active = ShopController.IsValidCountryForShop;
        if (Starts == World.Keys.GetInt("EnableShopBadgeCount")) World.Keys.Set(SeenKeys[Shop], 0);
        for (int i = 0; i < SeenKeys.Length; i++) StarOf(i).Active = World.Keys.GetInt(SeenKeys[i]) == 0;
        if (ConstantData._ScreenToOpen == ScreenToOpen.WhyItsFree) World.Keys.Set("AppLaunchCountForOurHelpStory", 1);
        tabs.Fill(ConstantData._ScreenToOpen.Value switch
        {
            ScreenToOpen.MoreApps => ForParents,
            ScreenToOpen.ShopScreen or ScreenToOpen.WhyItsFree => Shop,
            _ => ForChildren,
        });
        LookAt(tabs.Open);
        Run(OfferSomething());
    }

    private Node StarOf(int tab) => tabs.Node.Children[tab].Below("badge_animation")!;

    private void OnTab(int tab)
    {
        ShowPress();
        LookAt(tab);
    }

    private void LookAt(int tab)
    {
        if (StarOf(tab) is not { Active: true } star) return;
        World.Keys.Set(SeenKeys[tab], 1);
        if (tab == Shop) World.Keys.Set("EnableShopBadgeCount", Starts + StartsUntilShopIsNew);
        star.FadeTo(0.2f, 0.5f).After(SecondsToLook).WhenDone(() => star.Active = false);
    }

    // Only to somebody who looks on: for stars when it is time for them, else to the shop, twice in all.
    private IEnumerator<Wait> OfferSomething()
    {
        yield return SecondsToLook;
        if (World.Keys.GetInt("IsDisplayAutoLaunchStarRating") == 1 && World.Keys.GetInt(NativeReview_Manager.IsDue) == 0)
        {
            yield return SecondsUntilStars;
            if (IsUntouched) AskForStars();
            yield break;
        }
        yield return SecondsToLook;
        if (!ShopController.IsValidCountryForShop || !IsUntouched || Starts < World.Keys.GetInt("NextDisplayShopCount", 2) || World.Keys.GetInt("ShopShownCount", 1) > MostBanners) yield break;
        World.Keys.Set("NextDisplayShopCount", Starts + StartsBetweenBanners);
        yield return SecondsUntilBanner;
        ShowBanner();
    }

    private static void AskForStars()
    {
        World.Keys.Set("IsDisplayAutoLaunchStarRating", 0);
        World.Keys.Set("AutoLaunchStarRatingLaunchCount", 0);
        StackManager.Instance.SpawnUIScreen("StarForGame");
    }

    // The two take turns.
    private static void ShowBanner()
    {
        int shown = World.Keys.GetInt("RandomShopCount");
        World.Keys.Set("RandomShopCount", shown + 1);
        World.Keys.Set("ShopShownCount", World.Keys.GetInt("ShopShownCount", 1) + 1);
        StackManager.Instance.SpawnUIScreen(shown % 2 == 1 ? "ShopScreenBanner2" : "ShopScreenBanner1");
    }

    private void OnThing(ShopThing thing) => Press(() => ShopController.OpenExternalURL(thing.Page.Address));

    private void OnCloseBtnClicked() => Press(CloseInvoke, 0);
}
