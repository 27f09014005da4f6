using Huebloom.Engine;

namespace Huebloom;

/// <summary>Opens the reward or special screen that follows a level and knows whether it is still up.</summary>
public sealed class ScreenManager : Singleton<ScreenManager>
{
    public Node? SpwnedScreenName { get; private set; }

    public bool checkPreiousScreen() => SpwnedScreenName.Alive();
}
