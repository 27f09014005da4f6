namespace Huebloom;

/// <summary>Invites grown-ups to a page outside. Its button opens the page in the browser, and the invitation goes.</summary>
public sealed class InvitationPopup : Popup
{
    private void OpenPage(string name) => Press(() =>
    {
        CloseInvoke();
        Addresses.Open(name);
    });

    private void OnCloseButtonPressed() => Press(CloseInvoke, 0);
}
