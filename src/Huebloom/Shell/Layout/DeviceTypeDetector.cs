using Huebloom.Engine;

namespace Huebloom;

/// <summary>Knows whether the game shares the screen with other programs, and whether the screen may be held upright: a tablet may, a phone or a shared screen may not.</summary>
public sealed class DeviceTypeDetector : Component, IResized
{
    private const int NarrowestTablet = 500;

    public event Action<bool>? OnMultiWindowStateChanged;

    public bool isInMultiWindow { get; private set; }

    protected override void OnStart() => DetectDeviceType();

    public void Resized() => DetectDeviceType();

    private void DetectDeviceType()
    {
        var device = World.Device;
        bool changed = isInMultiWindow != device.IsMultiWindow;
        isInMultiWindow = device.IsMultiWindow;
        device.MayStandUpright = !isInMultiWindow && device.ShortSide >= NarrowestTablet;
        if (changed) OnMultiWindowStateChanged?.Invoke(isInMultiWindow);
    }
}
