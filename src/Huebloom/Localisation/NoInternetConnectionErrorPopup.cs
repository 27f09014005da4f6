namespace Huebloom;

/// <summary>Says that what was touched needs the internet, and that there is none now.</summary>
public sealed class NoInternetConnectionErrorPopup : ConnectionPopup
{
    private void OnClose() => Press(CloseInvoke);
}
