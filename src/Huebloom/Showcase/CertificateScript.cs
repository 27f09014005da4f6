using System.Globalization;
using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// A certificate as it is seen in full, printed and shared: what was done, when, and the child's name, which is written on it once and stands
/// on all others from then on.
/// </summary>
public sealed class CertificateScript : Component
{
    private const string NameKey = "CertificateChildName";

    /// <summary>Far beside the window: a certificate that is only printed is not seen.</summary>
    private static readonly Vector2 OutOfSight = new(6000, 0);

    [Part] private Image certificate_Image = null!;
    [Part] private Label txt_title = null!, txt_middle = null!, txt_date = null!;
    [Part] private Node txt_bottom = null!;
    [Part] private TextField InputField = null!;
    [Part("InputField/Placeholder")] private Node placeholder = null!;
    [Part] private Node EditIcon = null!;
    [Part] private Node HandParent = null!;
    [Part] private Node Stars = null!;

    public int Certificate { get; set; } = 1;

    /// <summary>The name on the child's certificates: what was written there, else the one that a grown-up has given it in the game. Empty while it has none.</summary>
    public static string ChildName => UserDataManager.GetPrefsValueString(NameKey) is { Length: > 0 } written ? written : ProfileName.Given(UserDataManager.CurrentActiveFile);

    public static CertificateScript Create(int certificate, Node parent) =>
        Template.Create($"Prefabs/UIscreens/Certificates/certificate_{certificate}", parent)!.Get<CertificateScript>()!;

    /// <summary>Makes a picture of a certificate that nobody looks at now.</summary>
    public static IEnumerator<Wait> Photograph(int certificate, Action<string> then)
    {
        var face = Create(certificate, GameUIController.Instance.UICanvas);
        face.Node.Position = OutOfSight;
        // Texts find their size in the first frame.
        yield return Wait.Frame;
        yield return Wait.Frame;
        face.Photograph(then);
        yield return Wait.Frame;
        yield return Wait.Frame;
        face.Node.Destroy();
    }

    protected override void OnStart()
    {
        var locale = LocaleManager.Instance.currentLocale;
        var certificates = CertificatesManager.Instance!;
        certificate_Image.Picture ??= certificates.Pictures.IsHere(Certificate) ? CertificatesManager.getSpriteFromDownloadAsset(Certificate) : certificates.LookOf(Certificate);
        txt_title.setTextWithID($"txt_certi_title_{Certificate}");
        txt_middle.setTextWithID($"Huebloom_Task_{Certificate}_End");
        txt_date.setText(Month(certificates.CertificateUnlockDate(Certificate)), locale);
        txt_bottom.Active = !AudioManager.IsNewIndianLanguageRegioWise();
        InputField.Text = ChildName;
        HandParent.Active = ChildName == "";
    }

    private static string Month(string date)
    {
        if (long.TryParse(date, NumberStyles.None, CultureInfo.InvariantCulture, out long seconds))
            date = DateTimeOffset.FromUnixTimeSeconds(Math.Min(seconds, int.MaxValue)).LocalDateTime.ToString("MMMM/yyyy", CultureInfo.InvariantCulture);
        return date.Split('/') is [var month, var year, ..] ? LocaleManager.Instance.currentLocale.MonthOf(year, LocaleManager.Instance.GetTextFromID(month)) : "";
    }

    /// <summary>It is looked at, not written on or printed.</summary>
    public void OnlyShow()
    {
        certificate_Image.Picture = CertificatesManager.Instance!.LookOf(Certificate);
        InputField.Interactable = false;
        EnableDisablePlaceHolder(false);
        Stars.Active = ChildName == "";
    }

    /// <summary>Without what only helps to write the name.</summary>
    public void Photograph(Action<string> then)
    {
        InputField.StopEditing();
        EnableDisablePlaceHolder(false);
        CameraScript.Instance.CapturedScreen_Obj = Node;
        CameraScript.Instance.loadScreenForCapture(then);
        Run(ShowHelpAgain());
    }

    private IEnumerator<Wait> ShowHelpAgain()
    {
        yield return Wait.EndOfFrame;
        EnableDisablePlaceHolder(true);
    }

    private void EnableDisablePlaceHolder(bool isEnable)
    {
        placeholder.Scale = isEnable ? Vector2.One : Vector2.Zero;
        EditIcon.Active = isEnable;
        HandParent.Alpha = isEnable ? 1 : 0;
    }

    private void onInputStart() => HandParent.Active = false;

    private void endInput()
    {
        if (InputField.Text.Trim() is var name && name != ChildName) UserDataManager.Instance.SetPrefsValue(NameKey, name);
    }

    private void OnEditButtonClick()
    {
        onInputStart();
        InputField.StartEditing();
    }
}
