/*
 * Draws one certificate of the gallery and passes its button presses on. Create hangs a copy of
 * the template under a parent, sets the number and calls Show, which works out the state anew and
 * derives from it what is visible. Nothing here watches for changes, so the gallery has to call
 * Show again when a download begins or ends. Opening, fetching, printing and sharing are left to
 * the CertificateScreen above the node; without one those presses do nothing.
 */
using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

public enum CertificateState { Locked, Downloadable, Downloading, Earned }

/// <summary>A certificate in the gallery: what has to be done for it, or what was done, and what can be done with it.</summary>
public sealed class CertificateCard : Component
{
    [Part] private Label certificate_name = null!;
    [Part("Certificate_image/Picture")] private Image picture = null!;
    [Part] private Node Lock_Icon = null!, Btn_Download = null!, Icon_Downloding = null!, btn_Zoom_icon = null!, Bn_Share = null!, Bn_Print = null!;
    [Part] private Label per_icon = null!;
    [Part] private Clip? lockSound = null;

    /// <summary>Where keys come to the row.</summary>
    [Part("Certificate_image")] public Button Way = null!;

    public int Certificate { get; private set; }

    public CertificateState State { get; private set; }

    private static CertificatesManager Certificates => CertificatesManager.Instance!;

    private static NativeShareController Outside => NativeShareController.Instance;

    public static CertificateCard Create(int certificate, Node parent)
    {
        var card = Template.Create("Showcase/Certificate", parent)!.Get<CertificateCard>()!;
        card.Node.Name = $"Certificate_{certificate}";
        card.Certificate = certificate;
        card.Show();
        return card;
    }

    public void Show()
    {
        // The order of the tests decides: a lock outweighs a picture that is here, and that
        // outweighs a running download. If 3 is unlocked but not here while 5 is loading, 3 is
        // Downloadable.
        State = !Certificates.isCertificateUnlock(Certificate) ? CertificateState.Locked
            : Certificates.Pictures.IsHere(Certificate) ? CertificateState.Earned
            : Certificates.Pictures.Loading == Certificate ? CertificateState.Downloading : CertificateState.Downloadable;
        bool isWon = State != CertificateState.Locked, canBePrinted = State == CertificateState.Earned;
        certificate_name.setTextWithID($"Huebloom_Task_{Certificate}_{(isWon ? "End" : "Start")}");
        // Only an earned certificate shows its own picture; number 4 shows Game-4 while it is
        // locked, downloadable or downloading.
        picture.Picture = World.Pictures.Get(canBePrinted ? $"Textures/Certificates/{Certificate}" : $"Textures/Certificates/Game-{Certificate}");
        picture.Pale = Lock_Icon.Active = !isWon;
        certificate_name.Node.Alpha = isWon ? 1 : 0.55f;
        Btn_Download.Active = State == CertificateState.Downloadable;
        Icon_Downloding.Active = State == CertificateState.Downloading;
        btn_Zoom_icon.Active = isWon;
        Bn_Share.Active = Bn_Print.Active = canBePrinted;
    }

    public void ShowProgress(int percent) => per_icon.Text = $"{percent}%";

    private CertificateScreen? Gallery => Node.GetAbove<CertificateScreen>();

    private void onZoomButtonClick()
    {
        if (State == CertificateState.Locked) RattleLock();
        else Gallery?.Zoom(this);
    }

    // It is still to be won: the lock says so, and the words how.
    private void RattleLock()
    {
        if (!InputController.canInput) return;
        AudioManager.Play(lockSound);
        Lock_Icon.Play("Rattle");
        // Ending a punch that still runs lets the new one start from the resting size, not from a
        // swollen one.
        World.Tweens.Stop(certificate_name.Node, complete: true);
        certificate_name.Node.PunchScale(new Vector2(0.08f), 0.6f);
    }

    private void onDownloadButtonClick() => Gallery?.Download(this);

    /// <summary>
    /// WasPrinted is read at the press, before this print, so isAgain speaks only of earlier ones.
    /// </summary>
    private void onPrintButtonClick() =>
        Gallery?.Give(this, picture => Outside.Print(Paper.Certificate, Certificate, picture), isAgain: Outside.WasPrinted(Paper.Certificate, Certificate));

    private void onShareButtonClick() => Gallery?.Give(this, picture => Outside.Share(Paper.Certificate, picture));
}
