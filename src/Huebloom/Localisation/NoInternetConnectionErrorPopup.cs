using Huebloom.Engine;

namespace Huebloom;

/// <summary>Says that what was touched needs the internet, until there is one again.</summary>
public sealed class NoInternetConnectionErrorPopup : ConnectionPopup, IEachFrame
{
    private bool wasOffline;

    public void EachFrame()
    {
        if (wasOffline && World.Device.IsOnline) CloseInvoke();
        wasOffline = !World.Device.IsOnline;
    }

    private void OnClose() => Press(CloseInvoke);
}
