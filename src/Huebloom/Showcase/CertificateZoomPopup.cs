using Huebloom.Engine;

namespace Huebloom;

/// <summary>One certificate in full, to write the child's name on it, to print and to share it.</summary>
public sealed class CertificateZoomPopup : Popup, ISentForGrownUp
{
    [Part] private Node certificateContainer = null!;
    [Part] private Node btnPrint = null!;
    private CertificateScript face = null!;

    private static CertificatesManager Certificates => CertificatesManager.Instance!;

    public static void Open(int certificate)
    {
        Certificates.currentlyZoomCertificate = certificate;
        StackManager.Instance.SpawnUIScreen("CertificateZoomPopup");
    }

    protected override void OnStart()
    {
        face = CertificateScript.Create(Certificates.currentlyZoomCertificate, certificateContainer);
        btnPrint.Active = !KeyboardNavigationController.isKeyBoardNavigation;
    }

    private void onBtnPrintClick() => Press(() => AskGrownUp(CertificateScript.Print), 0.2f);

    private void onBtnShareClick() => Press(() => AskGrownUp(CertificateScript.Share), 0.2f);

    private void AskGrownUp(Action<string> use) => Certificates.AskGrownUp(ScreenToOpen.certificateFullScreen, () => face.Photograph(use));

    void ISentForGrownUp.OnGrownUpCame(ScreenToOpen target)
    {
        CertificatesManager.updteSessionCount();
        Certificates.OnGrownUpCame();
    }

    // From home the way leads on to the collection, where the certificate is kept.
    private void onBacktnClick() => Press(() =>
    {
        CloseInvoke();
        if (TabClickManager_StickerShowCase.Instance == null) MainScreen.Present?.showCertificateAfterZoomPopup();
    }, 0.2f);
}
