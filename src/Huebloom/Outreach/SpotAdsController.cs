namespace Huebloom;

/// <summary>The makers' other apps: the row "apps/star" of the addresses is the page of the app "star".</summary>
public static class SpotAdsController
{
    /// <summary>Those that have a page for this computer.</summary>
    public static IEnumerable<OutsidePage> lstSpotAdsDisplay => Addresses.Like("apps");

    /// <summary>Opens the page of an app in the browser; letter case counts for nothing. False when that can't be.</summary>
    public static bool OpenApplicationInDevice(string name) =>
        lstSpotAdsDisplay.FirstOrDefault(app => app.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } app && ShopController.OpenExternalURL(app.Address);
}
