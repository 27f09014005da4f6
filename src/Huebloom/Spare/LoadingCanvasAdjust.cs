using Huebloom.Engine;

namespace Huebloom;

/// <summary>Keeps the picture in shape while the game loads.</summary>
public sealed class LoadingCanvasAdjust : Component
{
    protected override void OnEnable() => CallRepeatedly(Letterbox.Fit, 0.1f, 0.1f);

    protected override void OnDisable() => CancelAllCalls();
}
