using Huebloom.Engine;

namespace Huebloom;

/// <summary>The one animated Pipkin who is lent to the loading screen and the screens between levels.</summary>
public sealed class MainScreen_Pipkin : Singleton<MainScreen_Pipkin>
{
    /// <summary>Pipkin hides a change of screens.</summary>
    public void OnLoadingScreen() { }
}
