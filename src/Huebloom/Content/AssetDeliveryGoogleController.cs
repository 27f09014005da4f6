using Huebloom.Engine;

namespace Huebloom;

/// <summary>Owner of the content that is fetched while the game runs.</summary>
public sealed class AssetDeliveryGoogleController : Singleton<AssetDeliveryGoogleController>
{
    /// <summary>The connection was lost while a language was being fetched: Escape acts although input is locked.</summary>
    public static readonly Shared<bool> calledFromInternetError = new(false);

    protected override void OnCreate() { }
}
