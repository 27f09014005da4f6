using System.Globalization;
using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Counts finished levels towards the seven certificates of the child who plays, and says when one was earned.</summary>
public sealed partial class CertificatesManager : Component, IAppEvents
{
    /// <summary>Keys of the device: 1 while an earned certificate has still to be shown, in the game or at home, and which one it is.</summary>
    public const string DueInPlay = "isCertificateUnlockPopupShow", DueAtHome = "isCertificateUnlockMaskPopupShow", LastEarned = "lastUnlockCertificateIndex";

    private static readonly Registered<CertificatesManager> instance = new();

    /// <summary>Levels for each certificate: pictures painted, colours found, baskets filled, pairs joined, shapes matched, traced and built.</summary>
    private static readonly int[] maxCount = [10, 10, 10, 30, 30, 10, 10];

    public static readonly Shared<bool> IsCertificateModuleEnable = new(true);

    private string earnedBy = "";

    public static CertificatesManager? Instance => instance.Value;

    /// <summary>The gate was passed while the collection is open.</summary>
    public bool isOnceParentOpen { get; set; }

    protected override void OnCreate()
    {
        instance.Register(this);
        Pictures = (PicturePack)Node.Add(new PicturePack("certificates_all", "CertificateBundleDownloadDataDetails", OnCertificateDownloadCompleted, 1, 2));
    }

    protected override void OnStart()
    {
        if (IsCertificateModuleEnable) Pictures.BringBack();
    }

    protected override void OnEnable()
    {
        // Which one it was is not known any more: nothing is due.
        World.Keys.Set(LastEarned, -1);
        World.Keys.Set(DueInPlay, 0);
        Hear(UserContainEdit.OnChangeUser, OnChangeUser);
        Hear(UpdateUser.OnEditUserDetails, OnEditUserDetails);
    }

    // Home points at a new certificate only in the run in which it was earned.
    protected override void OnDisable() => World.Keys.Set(DueAtHome, 0);

    void IAppEvents.Quitting() => World.Keys.Set(DueAtHome, 0);

    /// <summary>One more finished level towards a certificate, 1 to 7. An earned certificate stays as it is.</summary>
    public void updateCertificateStauts(int certificateID)
    {
        if (!IsCertificateModuleEnable || certificateID < 1 || certificateID > maxCount.Length) return;
        if (Record(certificateID) is not { } record || Text(record, "completeDate") != "") return;
        if (!int.TryParse(Text(record, "completeCount"), NumberStyles.None, CultureInfo.InvariantCulture, out int count)) return;
        bool isEarned = ++count == maxCount[certificateID - 1];
        string date = isEarned ? ConstantData.GetCurrentDateTime().ToString("MMMM/yyyy", CultureInfo.InvariantCulture) : "";
        UserDataManager.Instance.updateCertificateDataInStudentData($"{certificateID}", date, $"{count}");
        if (isEarned) Announce(certificateID);
    }

    private void Announce(int certificate)
    {
        earnedBy = UserDataManager.CurrentActiveFile;
        World.Keys.Set(DueInPlay, 1);
        World.Keys.Set(DueAtHome, 1);
        World.Keys.Set(LastEarned, certificate);
        LocalNotificationController.Instance.OnCertificateEarned();
        UserDataManager.Instance.SetPrefsValue(TabClickManager_StickerShowCase.CertificateNews, "0");
    }

    // Whoever plays next has not earned it. The star at home still waits for the child who has.
    private void OnChangeUser(string name, bool isFromStart)
    {
        if (name == earnedBy) return;
        World.Keys.Set(DueInPlay, 0);
        World.Keys.Set(DueAtHome, 0);
    }

    private void OnEditUserDetails(string newName, string oldName)
    {
        if (earnedBy == oldName) earnedBy = newName;
    }

    private static XElement? Record(int certificate) =>
        UserDataManager.Instance.getCurrentChildElements()?.FirstOrDefault(record => Text(record, "id") == $"{certificate}");

    private static string Text(XElement record, string attribute) => record.Attribute(attribute)?.Value ?? "";
}
