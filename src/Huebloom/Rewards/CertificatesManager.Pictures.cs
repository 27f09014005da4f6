using Huebloom.Engine;

namespace Huebloom;

// What the gallery asks: earned or not, since when, and whether the picture is here. Two pictures come with the game, the others in a pack.
public sealed partial class CertificatesManager
{
    private const string Pack = "certificates_all", FetchedKey = "CertificateBundleDownloadDataDetails", GatesKey = "CertificateInstaShowSessionCount";
    private const float SecondsUntilCheck = 1.5f;
    private static readonly int[] freeCertificateNumber = [1, 2];

    /// <summary>A pack that the child asked for has come, or not: the certificate, and whether its picture is here.</summary>
    public static readonly SharedEvent<int, bool> OnCertificateDownloadCompleted = new();

    private PackRequest? request;
    private Action? behindGate;

    public static int Count => maxCount.Length;

    /// <summary>The certificate that is shown in full.</summary>
    public int currentlyZoomCertificate { get; set; } = 1;

    /// <summary>The certificate for which the pictures are on their way, or 0.</summary>
    public int Downloading { get; private set; }

    public int DownloadedPercent => (int)(100 * (request?.Progress ?? 0));

    public bool isCertificateUnlock(int certificateID) => CertificateUnlockDate(certificateID) != "";

    /// <summary>The month in which it was earned, as "March/2027"; files of older versions hold seconds since 1970.</summary>
    public string CertificateUnlockDate(int certificateID) => Record(certificateID) is { } record ? Text(record, "completeDate") : "";

    public bool checkCertificateFree(int certificateID) => freeCertificateNumber.Contains(certificateID);

    public bool isCertificateBundleDownloaded(int certificateID) => checkCertificateFree(certificateID) || GameAssetManager.Instance.AssetBundles.Contains(Pack);

    public static Picture? getSpriteFromDownloadAsset(int certificateID) => World.Pictures.Get($"certificates/certificate_{certificateID}");

    /// <summary>Does it at once if a grown-up has passed the gate during this visit, else behind the gate. The screen in front tells when one has come.</summary>
    public void AskGrownUp(ScreenToOpen target, Action act)
    {
        behindGate = act;
        if (isOnceParentOpen)
        {
            OnGrownUpCame();
            return;
        }
        ConstantData._ScreenToOpen.Value = target;
        StackManager.Instance.SpawnUIScreen("GrownUpScreen");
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

    /// <summary>Fetches the pictures. Whatever comes of it is told by <see cref="OnCertificateDownloadCompleted"/>.</summary>
    public void Download(int certificateID)
    {
        if (Downloading == 0) Run(DownloadAssetFromServer(certificateID));
    }

    private IEnumerator<Wait> DownloadAssetFromServer(int certificateID)
    {
        Downloading = certificateID;
        request = PackStore.Instance.Fetch(Pack);
        yield return Until(() => request is null or { IsOver: true });
        bool isHere = isCertificateBundleDownloaded(certificateID);
        if (isHere) addValueInPref(certificateID);
        (Downloading, request) = (0, null);
        OnCertificateDownloadCompleted.Raise(certificateID, isHere);
    }

    private static List<string> Fetched => [.. World.Keys.GetText(FetchedKey, "1").Split(',').Distinct()];

    private static void addValueInPref(int certificateID) => World.Keys.Set(FetchedKey, string.Join(',', Fetched.Append($"{certificateID}").Distinct()));

    protected override void OnStart()
    {
        if (IsCertificateModuleEnable) CallLater(FetchAgain, SecondsUntilCheck);
    }

    // The family had the pictures once, and they are gone.
    private void FetchAgain()
    {
        if (Fetched.Count > 1 && !GameAssetManager.Instance.AssetBundles.Contains(Pack) && PackStore.Instance.IsReachable) PackStore.Instance.Fetch(Pack)?.IsWaitedFor = false;
    }
}
