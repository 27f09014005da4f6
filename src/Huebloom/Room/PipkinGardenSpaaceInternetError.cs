namespace Huebloom;

/// <summary>Says why Pipkin's home or his garden can't be fetched now.</summary>
public sealed class PipkinGardenSpaaceInternetError : Popup
{
    private void OnClose() => Press(CloseInvoke);
}
