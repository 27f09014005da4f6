using Huebloom.Engine;

namespace Huebloom;

/// <summary>Keeps the links that lead out of the game.</summary>
public sealed class ShopController : Singleton<ShopController>
{
    public static readonly Shared<bool> IsValidCountryForShop = new(false);

    /// <summary>The computer's country as two capitals such as "DE"; empty when it doesn't say.</summary>
    public static string detectedCountryCode => World.Device.Country.ToUpperInvariant();

    /// <summary>Opens a web address in the browser; anything else does nothing.</summary>
    public static void OpenExternalURL(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp))
            World.Device.System.Open(address);
    }
}
