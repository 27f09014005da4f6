using Huebloom.Engine;

namespace Huebloom;

/// <summary>Says whether this computer has a network. Whether anybody answers there is another question.</summary>
public static class InternetConnectionController
{
    public static bool IsInternetAvailable() => World.Current.Device.IsOnline;
}
