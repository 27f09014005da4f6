using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The game was left right after a certificate had been earned: home leads to it the next time, as soon as the child plays who has earned it.
/// </summary>
public sealed class LocalNotificationController : Singleton<LocalNotificationController>, IAppEvents
{
    /// <summary>Keys of the device: the certificate, or -1, and the child.</summary>
    private const string Certificate = "IsCertUnlockNotification", Child = "CertUnlockNotificationChild";

    /// <summary>Who has earned a certificate while the game is open and did not look at the gallery since.</summary>
    private string earnedBy = "";

    /// <summary>The child who plays has still to be led to a certificate of an earlier day.</summary>
    public bool IsDue => earnedBy == "" && World.Keys.GetInt(Certificate, -1) != -1 && IsForWhoPlays;

    private static bool IsForWhoPlays => World.Keys.GetText(Child) is var child && (child == "" || child == UserDataManager.CurrentActiveFile);

    protected override void OnEnable() => Hear(UpdateUser.OnEditUserDetails, OnEditUserDetails);

    public void OnCertificateEarned() => earnedBy = UserDataManager.CurrentActiveFile;

    /// <summary>The gallery was opened, or is about to be. Another child's way to its certificate stays.</summary>
    public void ResetNotification()
    {
        if (earnedBy == UserDataManager.CurrentActiveFile) earnedBy = "";
        if (IsForWhoPlays) World.Keys.Set(Certificate, -1);
    }

    /// <summary>This child was deleted: nobody is to be led to what it has earned.</summary>
    public static void Forget(string child)
    {
        if (Present?.earnedBy == child) Instance.earnedBy = "";
        if (World.Keys.GetText(Child) != child) return;
        World.Keys.Set(Certificate, -1);
        World.Keys.Set(Child, "");
    }

    void IAppEvents.Paused(bool paused)
    {
        if (paused) SetNotification();
    }

    void IAppEvents.Focused(bool focused)
    {
        if (!focused) SetNotification();
    }

    void IAppEvents.Quitting() => SetNotification();

    private void SetNotification()
    {
        if (earnedBy == "") return;
        World.Keys.Set(Certificate, World.Keys.GetInt(CertificatesManager.LastEarned, -1));
        World.Keys.Set(Child, earnedBy);
    }

    private void OnEditUserDetails(string newName, string oldName)
    {
        if (earnedBy == oldName) earnedBy = newName;
        if (World.Keys.GetText(Child) == oldName) World.Keys.Set(Child, newName);
    }
}
