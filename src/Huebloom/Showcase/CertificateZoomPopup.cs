using Huebloom.Engine;

namespace Huebloom;

/// <summary>One certificate in full, to write the child's name on it and, once its drawing is here, to print and to share it.</summary>
public sealed class CertificateZoomPopup() : PaperPopup(Paper.Certificate)
{
    [Part] private Node certificateContainer = null!, Buttons = null!;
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
        Buttons.Active = Certificates.Pictures.IsHere(face.Certificate);
    }

    protected override int Number => face.Certificate;

    protected override void AskGrownUp(Action act, bool isAgain) => Certificates.AskGrownUp(ScreenToOpen.certificateFullScreen, act, isAgain);

    protected override void Photograph(Action<string> then) => face.Photograph(then);

    public override void OnGrownUpCame(ScreenToOpen target)
    {
        CertificatesManager.updteSessionCount();
        Certificates.OnGrownUpCame();
    }

    // From home the way leads on to the collection, where the certificate is kept.
    private void onBacktnClick() => Press(() =>
    {
        CloseInvoke();
        if (TabClickManager_StickerShowCase.Instance == null) MainScreen.Present?.showCertificateAfterZoomPopup();
    }, SecondsToSee);
}
