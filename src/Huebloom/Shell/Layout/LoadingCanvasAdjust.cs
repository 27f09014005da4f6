using Huebloom.Engine;

namespace Huebloom;

/// <summary>Keeps the picture in shape while the game opens, as home does later.</summary>
public sealed class LoadingCanvasAdjust : Component, IResized
{
    protected override void OnCreate() => Letterbox.Fit();

    public void Resized() => Letterbox.Fit();
}
