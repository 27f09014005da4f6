using Huebloom.Engine;

namespace Huebloom;

/// <summary>The page of the settings with other apps from the makers. Some bring their pictures in a pack, which is fetched when the page is opened.</summary>
public sealed class Setting_Parents : Popup
{
    [Part] private Node Apps = null!, NoInternet = null!;

    protected override void OnEnable()
    {
        World.Keys.Set("MoreAppParentClicked", 1);
        Hear(AssetDeliveryGoogleController.OnBannerBundleDownloadStatus, _ => Show());
        Show();
        if (LacksPictures && PackStore.Instance.IsReachable) AssetDeliveryGoogleController.Instance.Run(AssetDeliveryGoogleController.Instance.LoadBannerBundle());
    }

    private static bool LacksPictures =>
        SpotAdsController.lstSpotAdsDisplay.Any(app => app.Picture == "") && !GameAssetManager.Instance.AssetBundles.Contains(AssetDeliveryGoogleController.defaultsMoreAppsBannerName);

    private void Show()
    {
        NoInternet.Active = LacksPictures && !PackStore.Instance.IsReachable;
        Apps.Active = !NoInternet.Active;
        ShopThing.Fill(Apps, SpotAdsController.lstSpotAdsDisplay);
    }

    private void OnThing(ShopThing thing) => Press(() => SpotAdsController.OpenApplicationInDevice(thing.Page.Name));
}
