using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>The pages that families take out of the game.</summary>
public enum Paper { Certificate, Worksheet }

/// <summary>
/// Helps grown-ups to tell others about the game, and to pass on a certificate or page: the words are copied, ready to be pasted into a message,
/// and the picture lies in their folder of pictures, which is shown. It also prints.
/// </summary>
public sealed class NativeShareController : Singleton<NativeShareController>
{
    private const string Name = "Huebloom", StoreTitle = "Huebloom - Kids Learn Color and Shape";
    private const int CertificateMessages = 3;

    /// <summary>The folder of pictures is still in front of somebody who shares once more within this time.</summary>
    private const double SecondsOfFolder = 10;

    private readonly HashSet<(Paper, int)> printed = [];
    private double? folderShownAt;

    /// <summary>The next picture is a certificate, and the words are about it.</summary>
    public bool isFromCertificate { get; set; }

    /// <summary>This page came out of the printer since a grown-up has last passed the gate. Paper is dear: whoever wants it again asks one.</summary>
    public bool WasPrinted(Paper kind, int number) => printed.Contains((kind, number));

    public void OnGrownUpCame() => printed.Clear();

    /// <summary>Prints the photograph of a page.</summary>
    public void Print(Paper kind, int number, string picture)
    {
        printed.Add((kind, number));
        PrintButtonClicked("Landscape", $"{kind}", picture, failed: () => printed.Remove((kind, number)));
    }

    /// <summary>Keeps the photograph of a page, and finds the words to send with it.</summary>
    public void Share(Paper kind, string picture)
    {
        isFromCertificate = kind == Paper.Certificate;
        onNativeShareWithImage(picture);
    }

    /// <summary>Tells others about the game itself.</summary>
    public void ShareGame() => onNativeShareWithImage("");

    /// <param name="ApplicationName">The program to send it with. Families choose theirs themselves: the words fit everywhere.</param>
    public void onNativeShare(string ApplicationName, string filePath) => onNativeShareWithImage(filePath);

    /// <param name="filePath">A photograph among the files of the game; none: the picture of the game.</param>
    public void onNativeShareWithImage(string filePath)
    {
        bool isCopied = World.Device.System.CopyText(Message);
        string? picture = KeepForFamily($"{(isFromCertificate ? Paper.Certificate : Paper.Worksheet)}", filePath);
        isFromCertificate = false;
        if (picture == null) CommonPopup.Say("ui_children_not_kept");
        else if (!ShowFolder(picture)) CommonPopup.Say("ui_picture_kept", place: picture);
        else if (isCopied) CommonPopup.SayOf("ui_message_copied", Path.GetFileName(picture));
    }

    /// <param name="screenType">What is printed: "Certificate" or "Worksheet".</param>
    /// <param name="filePath">None: the picture of the game.</param>
    /// <param name="failed">Neither was it printed, nor could the family be shown a picture of its own instead.</param>
    public void PrintButtonClicked(string orientation, string screenType, string filePath, Action? failed = null)
    {
        if ((filePath == "" ? KeepPictureOfGame() : filePath) is not { } page) return;
        var device = World.Device;
        device.System.Print(page, $"{StoreTitle} {screenType}", isPrinted => device.TakeOver(() =>
        {
            if (!isPrinted && (KeepForFamily(screenType, filePath) is not { } copy || !device.System.OpenFile(copy))) failed?.Invoke();
        }));
    }

    private bool ShowFolder(string picture)
    {
        if (World.Clock.Real < folderShownAt + SecondsOfFolder) return true;
        if (!World.Device.System.ShowFile(picture)) return false;
        folderShownAt = World.Clock.Real;
        return true;
    }

    // The next photograph takes the place of this one.
    private static string? KeepForFamily(string kind, string photograph) => photograph != "" && World.Files.Read(photograph) is { } page
        ? FamilyPictures.Keep($"{Name} {kind}", Path.GetExtension(photograph), page)
        : KeepPictureOfGame();

    private static string? KeepPictureOfGame()
    {
        var drawing = World.Pictures.Get("ui/share")!;
        using var picture = drawing.Copy((int)drawing.Width, (int)drawing.Height);
        using var file = picture.Encode(SKEncodedImageFormat.Png, 100);
        return FamilyPictures.Keep(Name, ".png", file.ToArray());
    }

    // "Have a look:" needs something that comes after it.
    private string Message => Addresses.Of("sharing") is { Length: > 0 } address ? $"{Words} {address}" : Words.TrimEnd(' ', '\u00A0', ':', '：');

    private string Words => isFromCertificate
        ? LocaleManager.Instance.GetTextFromID($"txtCertiShare{World.Random.Next(CertificateMessages) + 1}").Replace("###", StoreTitle)
        : LocaleManager.Instance.GetTextFromID("txtOurStory_message");
}
