using Huebloom.Engine;

namespace Huebloom;

/// <summary>The pages that families take out of the game.</summary>
public enum Paper { Certificate, Worksheet }

/// <summary>
/// Helps grown-ups to tell others about the game, and to keep a certificate or page: the words are copied, ready to be pasted into a message,
/// and the picture is shown in its folder. It also prints.
/// </summary>
public sealed class NativeShareController : Singleton<NativeShareController>
{
    private const string StoreTitle = "Huebloom - Kids Learn Color and Shape";
    private const int CertificateMessages = 3;

    /// <summary>The next picture is a certificate, and the words are about it.</summary>
    public bool isFromCertificate { get; set; }

    /// <summary>Prints the photograph of a page.</summary>
    public void Print(Paper kind, string picture) => PrintButtonClicked("Landscape", $"{kind}", picture);

    /// <summary>Keeps the photograph of a page, and finds the words to send with it.</summary>
    public void Share(Paper kind, string picture)
    {
        isFromCertificate = kind == Paper.Certificate;
        onNativeShare("General", picture);
    }

    public void onNativeShare(string ApplicationName, string filePath)
    {
        World.Device.System.CopyText($"{Message} {Addresses.Of("sharing")}");
        isFromCertificate = false;
        if (filePath != "") World.Device.System.ShowFile(filePath);
    }

    /// <param name="screenType">What is printed: "Certificate" or "Worksheet".</param>
    public void PrintButtonClicked(string orientation, string screenType, string filePath) => World.Device.System.Print(filePath, $"{StoreTitle} {screenType}");

    private string Message => isFromCertificate
        ? LocaleManager.Instance.GetTextFromID($"txtCertiShare{World.Random.Next(CertificateMessages) + 1}").Replace("###", StoreTitle)
        : LocaleManager.Instance.GetTextFromID("txtOurStory_message");
}
