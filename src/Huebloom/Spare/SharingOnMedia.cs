namespace Huebloom;

/// <summary>A panel to tell friends about the game in a line of text. Families choose themselves where they send it, so one line serves for all.</summary>
public sealed class SharingOnMedia : Popup
{
    private const string GeneralShareText = "Free game for kids that teaches colors and shapes through fun learning games! Download now \n\n";

    private void FacebookSharing() => GeneralShare();

    private void ShareOnWhatsapp() => GeneralShare();

    private void ShareOnTwitter() => GeneralShare();

    private void ShareOnGmail() => GeneralShare();

    private void GeneralShare() => Press(() => World.Device.System.CopyText(GeneralShareText + Addresses.Of("sharing")), 0.2f);

    private void OnCloseBtnClicked() => Press(CloseInvoke, 0);
}
