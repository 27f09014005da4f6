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
    private const double SecondsOfPrinter = 6;

    private byte[]? printed;
    private double printedAt;

    /// <summary>The next picture is a certificate, and the words are about it.</summary>
    public bool isFromCertificate { get; set; }

    /// <summary>Prints the photograph of a page.</summary>
    public void Print(Paper kind, string picture) => PrintButtonClicked("Landscape", $"{kind}", picture);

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
        World.Device.System.CopyText(Message);
        string? picture = filePath != "" && World.Files.Read(filePath) is { } photograph
            ? FamilyPictures.Keep($"{Name} {(isFromCertificate ? Paper.Certificate : Paper.Worksheet)}", Path.GetExtension(filePath), photograph)
            : KeepPictureOfGame();
        isFromCertificate = false;
        if (picture == null) CommonPopup.Say("ui_children_not_kept");
        else if (!World.Device.System.ShowFile(picture)) CommonPopup.Say("ui_picture_kept", place: picture);
    }

    /// <param name="screenType">What is printed: "Certificate" or "Worksheet".</param>
    /// <param name="filePath">None: the picture of the game.</param>
    public void PrintButtonClicked(string orientation, string screenType, string filePath)
    {
        if (filePath == "") filePath = KeepPictureOfGame() ?? "";
        if (filePath == "") return;
        byte[]? page = World.Files.Read(filePath);
        if (!IsUnderWay(page) && World.Device.System.Print(filePath, $"{StoreTitle} {screenType}")) (printed, printedAt) = (page, World.Clock.Real);
    }

    // Paper takes its time: who presses again meanwhile wants this one page.
    private bool IsUnderWay(byte[]? page) =>
        page != null && printed != null && World.Clock.Real < printedAt + SecondsOfPrinter && page.AsSpan().SequenceEqual(printed);

    private static string? KeepPictureOfGame()
    {
        var drawing = World.Pictures.Get("ui/share")!;
        using var picture = drawing.Copy((int)drawing.Width, (int)drawing.Height);
        using var file = picture.Encode(SKEncodedImageFormat.Png, 100);
        return FamilyPictures.Keep(Name, ".png", file.ToArray(), isOftenTheSame: true);
    }

    // "Have a look:" needs something that comes after it.
    private string Message => Addresses.Of("sharing") is { Length: > 0 } address ? $"{Words} {address}" : Words.TrimEnd(' ', '\u00A0', ':', '：');

    private string Words => isFromCertificate
        ? LocaleManager.Instance.GetTextFromID($"txtCertiShare{World.Random.Next(CertificateMessages) + 1}").Replace("###", StoreTitle)
        : LocaleManager.Instance.GetTextFromID("txtOurStory_message");
}
