namespace Huebloom;

/// <summary>Invites grown-ups to a page outside, or to tell friends. Its button opens the page in the browser, and the invitation goes.</summary>
public sealed class InvitationPopup : Popup
{
    /// <summary>The page that was asked for, where it isn't always the same.</summary>
    public string UrlOpen { get; set; } = "";

    private void OpenPage(string name) => Leave(Addresses.Of(name));

    // What leads out of a popup that a child may see begins at the gate.
    private void AskGrownUp(ScreenToOpen target) => Press(() =>
    {
        CloseInvoke();
        GrownUpScreen.Ask(target);
    });

    private void OpenAskedPage() => Leave(UrlOpen);

    private void Leave(string address) => Press(() =>
    {
        CloseInvoke();
        ShopController.OpenExternalURL(address);
    });

    private void Share() => Press(() => NativeShareController.Instance.ShareGame());

    private void OnCloseButtonPressed() => Press(CloseInvoke, 0);
}
