using Huebloom.Engine;

namespace Huebloom;

/// <summary>The shop window behind the friends' button: what else there is of Pipkin and his friends, on up to four tabs. Every way out of it begins at the gate.</summary>
public sealed class ShopPopUp : Popup, ISentForGrownUp
{
    private const float SecondsUntilOpen = 0.3f;

    [Part("TopPanel")] private Tabs tabs = null!;
    private string chosen = "";

    /// <summary>There is something to see in it.</summary>
    public static bool HasThings => Shelves().Any(shelf => shelf.Any());

    public static IEnumerable<OutsidePage> BooksAndShirts => Addresses.Like("books").Concat(Addresses.Like("shirts"));

    /// <summary>What lies on each tab: apps, films, books and shirts, wooden toys.</summary>
    private static IEnumerable<OutsidePage>[] Shelves() =>
    [
        SpotAdsController.lstSpotAdsDisplay,
        Addresses.Like("videos"),
        ShopController.IsValidCountryForShop ? BooksAndShirts : [],
        ConstantData.IsToyModuleEnable ? Addresses.Like("toys") : [],
    ];

    protected override void OnEnable()
    {
        ConstantData.isFromPipkniFrinds.Value = true;
        var shelves = Shelves();
        for (int i = 0; i < shelves.Length; i++)
        {
            tabs.Node.Children[i].Active = shelves[i].Any();
            ShopThing.Fill(tabs.Pages[i], shelves[i]);
        }
        tabs.Fill(Math.Max(0, Array.FindIndex(shelves, shelf => shelf.Any())));
    }

    protected override void OnDisable() => ConstantData.isFromPipkniFrinds.Value = false;

    private void OnTab()
    {
        AudioManager.Instance.PlayButtonClickSound();
        InputController.Instance.LockFor(SecondsUntilOpen);
    }

    private void OnThing(ShopThing thing) => Press(() =>
    {
        chosen = thing.Page.Address;
        GrownUpScreen.Ask(TargetOf(thing.Page.Name.Split('/')[0]));
    });

    private static ScreenToOpen TargetOf(string kind) => kind switch
    {
        "apps" => ScreenToOpen.PlayStore,
        "videos" => ScreenToOpen.HomeYoutubeVideo,
        "books" => ScreenToOpen.ShopStoreBook,
        "toys" => ScreenToOpen.WoodenToyStore,
        _ => ScreenToOpen.ShopStore,
    };

    // The gate has gone before the browser comes.
    void ISentForGrownUp.OnGrownUpCame(ScreenToOpen target) => CallLater(() => ShopController.OpenExternalURL(chosen), SecondsUntilOpen);

    private void OnBtnCloseClick() => Press(CloseInvoke, 0);
}
