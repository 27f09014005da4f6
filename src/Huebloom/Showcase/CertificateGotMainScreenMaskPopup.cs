using Huebloom.Engine;

namespace Huebloom;

/// <summary>A child comes home with a new certificate: all grows dark but the button that leads to it, and the certificate itself. The first time a hand points there.</summary>
public sealed class CertificateGotMainScreenMaskPopup : Popup, IEachFrame
{
    private const int AboveTheDark = 8;

    [Part] private Node maskContainer = null!;
    [Part("badge/Certificate")] private Image certificate = null!;
    [Part] private Node Hand_ClickParent = null!;

    private static Node? Collection => MainScreen.Present?.ShowCaseBtn;

    protected override void OnStart()
    {
        World.Keys.Set(CertificatesManager.DueAtHome, 0);
        World.Keys.Set(CertificatesManager.DueInPlay, 0);
        Collection?.Order = AboveTheDark;
        certificate.Picture = CertificatesManager.Instance!.LookOf(World.Keys.GetInt(CertificatesManager.LastEarned));
        Hand_ClickParent.Active = new FirstTime("isOnceCertificateHelpShow").Once();
    }

    // The button may still be on its way.
    public void EachFrame()
    {
        if (Collection is not { } button) return;
        maskContainer.ScreenPosition = button.Centre;
        maskContainer.Scale = button.Scale;
    }

    protected override void OnDisable() => Collection?.Order = null;

    private void onCloseClick() => Press(CloseInvoke, 0);

    private void onButtonClick() => Press(onCollectClick, 0.2f);

    // Certificates whose pictures are still to be fetched are found in the gallery.
    private void onCollectClick()
    {
        CloseInvoke();
        var certificates = CertificatesManager.Instance!;
        int newest = World.Keys.GetInt(CertificatesManager.LastEarned, -1);
        if (!certificates.Pictures.IsOwn(newest)) TabClickManager_StickerShowCase.ShowCertificates();
        else
        {
            // It opens without the collection, whose way out would end a grown-up's visit.
            certificates.isOnceParentOpen = false;
            CertificateZoomPopup.Open(newest);
        }
    }
}
