namespace Huebloom;

/// <summary>A popup that has only something to show: a touch closes it, or the show is over.</summary>
public sealed class Tovik_ParentPopup : Popup
{
    private void OnCloseButtonPressed() => Press(CloseInvoke, 0);
}
