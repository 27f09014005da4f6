using Huebloom.Engine;

namespace Huebloom;

/// <summary>The sky of a game's background: the landscape stands under it while it is shown.</summary>
public sealed class GamePlaySky : Component
{
    protected override void OnEnable() => BackgroundMove.instance?.CountSky(1);

    protected override void OnDisable() => BackgroundMove.instance?.CountSky(-1);
}
