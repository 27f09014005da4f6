using Huebloom.Engine;

namespace Huebloom;

/// <summary>Keeps the links that lead out of the game, and counts for them how often it was started. Nothing is sold inside.</summary>
public sealed class ShopController : Singleton<ShopController>
{
    /// <summary>Keys of the device: starts of the game, and visits to the shop page.</summary>
    public const string Launches = "CurrentLaunchCountForShop", Visits = "ShopOpenCount";

    /// <summary>The shop sends only there. Makers see it everywhere.</summary>
    public static bool IsValidCountryForShop => detectedCountryCode == "US" || World.Device.IsDevelopment;

    /// <summary>The computer's country as two capitals such as "DE"; empty when it doesn't say.</summary>
    public static string detectedCountryCode => World.Device.Country.ToUpperInvariant();

    protected override void OnStart() => CountOn(Launches);

    /// <summary>One more visit to the shop page: its number.</summary>
    public static int ShopCount() => CountOn(Visits);

    /// <summary>Opens a web address in the browser, and nothing else; false when that can't be.</summary>
    public static bool OpenExternalURL(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp)
            && World.Device.System.Open(address);

    private static int CountOn(string key)
    {
        int count = World.Keys.GetInt(key) + 1;
        World.Keys.Set(key, count);
        return count;
    }
}
