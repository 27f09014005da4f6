using Huebloom.Engine;

namespace Huebloom;

// What the gallery asks: earned or not, since when, and whether the picture is here. Two pictures come with the game, the others in a pack.
public sealed partial class CertificatesManager
{
    private const string GatesKey = "CertificateInstaShowSessionCount";

    /// <summary>A pack that the child asked for has come, or not: the certificate, and whether its picture is here.</summary>
    public static readonly SharedEvent<int, bool> OnCertificateDownloadCompleted = new();

    private Action? behindGate;

    public static int Count => maxCount.Length;

    /// <summary>The certificate that is shown in full.</summary>
    public int currentlyZoomCertificate { get; set; } = 1;

    public PicturePack Pictures { get; private set; } = null!;

    public bool isCertificateUnlock(int certificateID) => CertificateUnlockDate(certificateID) != "";

    /// <summary>The month in which it was earned, as "March/2027"; files of older versions hold seconds since 1970.</summary>
    public string CertificateUnlockDate(int certificateID) => Record(certificateID) is { } record ? Text(record, "completeDate") : "";

    /// <summary>As it is printed.</summary>
    public static Picture? getSpriteFromDownloadAsset(int certificateID) => World.Pictures.Get($"certificates/certificate_{certificateID}");

    /// <summary>As it is seen. While its drawing is still to be fetched, a sheet with the card of its game takes its place.</summary>
    public Picture? LookOf(int certificateID) => World.Pictures.Get(Pictures.IsHere(certificateID) ? $"Textures/Certificates/{certificateID}" : $"Textures/Certificates/Sheet-{certificateID}");

    /// <summary>Does it at once if a grown-up has passed the gate during this visit, else behind the gate. The screen in front tells when one has come.</summary>
    /// <param name="isAgain">A grown-up has to come once more.</param>
    public void AskGrownUp(ScreenToOpen target, Action act, bool isAgain = false)
    {
        behindGate = act;
        if (isOnceParentOpen && !isAgain) OnGrownUpCame();
        else GrownUpScreen.Ask(target);
    }

    public void OnGrownUpCame()
    {
        isOnceParentOpen = true;
        var act = behindGate;
        behindGate = null;
        act?.Invoke();
    }

    /// <summary>Counts how often grown-ups have come to print or share.</summary>
    public static void updteSessionCount() => World.Keys.Set(GatesKey, World.Keys.GetInt(GatesKey) + 1);
}
