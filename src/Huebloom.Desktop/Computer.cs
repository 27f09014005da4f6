using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Net.NetworkInformation;
using Huebloom.Engine;
using static SDL.SDL3;

namespace Huebloom.Desktop;

/// <summary>The person's computer: its language, browser, printer and clipboard. Nothing goes through a shell.</summary>
internal sealed class Computer(string dataFolder) : ISystem
{
    private bool? isOnline;

    public string Language { get; init; } = NameOf(CultureInfo.CurrentUICulture);

    public string Country { get; } = CultureInfo.CurrentCulture is { IsNeutralCulture: false, Name: not "" } here
        ? new RegionInfo(here.Name).TwoLetterISORegionName : "";

    public CultureInfo Writing { get; } = CultureInfo.CurrentCulture;

    public bool IsOnline => isOnline ??= AskForNetwork();

    public DateTime Now => DateTime.Now;

    public long FreeMegabytes
    {
        get
        {
            try { return new DriveInfo(dataFolder).AvailableFreeSpace >> 20; }
            catch (Exception problem) when (Store.IsFileTrouble(problem)) { return long.MaxValue; }
        }
    }

    public string PicturesFolder { get; } = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify);

    public bool Open(Uri address) => (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp) && SDL_OpenURL(address.AbsoluteUri);

    public bool ShowFile(string path) => OpenFile(Path.GetDirectoryName(Path.GetFullPath(path))!);

    public bool OpenFile(string path)
    {
        if (!OperatingSystem.IsWindows()) return SDL_OpenURL(new Uri(path).AbsoluteUri);
        // Windows knows no address of a file with an ö in it.
        try
        {
            using var shown = Process.Start(new ProcessStartInfo(path) { UseShellExecute = true });
            return true;
        }
        catch (Win32Exception) { return false; }
    }

    public void Print(string file, string title, Action<bool> answer)
    {
        file = Path.GetFullPath(file);
        var printer = OperatingSystem.IsWindows()
            ? new ProcessStartInfo(file) { Verb = "print", UseShellExecute = true }
            : new ProcessStartInfo("/usr/bin/lp", ["-t", title, "-o", "fit-to-page", file]);
        try
        {
            if (Process.Start(printer) is not { } printing)
            {
                answer(true);
                return;
            }
            printing.Exited += (_, _) => answer(printing.ExitCode == 0);
            printing.EnableRaisingEvents = true;
        }
        catch (Win32Exception) { answer(false); }
    }

    public bool CopyText(string text) => SDL_SetClipboardText(text);

    public void KeepAwake(bool stays)
    {
        if (stays) SDL_DisableScreenSaver();
        else SDL_EnableScreenSaver();
    }

    public void Send(Uri address, IReadOnlyList<KeyValuePair<string, string>> fields, Action<bool> answer) =>
        Task.Run(async () =>
        {
            try
            {
                using var web = new HttpClient { Timeout = TimeSpan.FromSeconds(20) };
                using var form = new FormUrlEncodedContent(fields);
                using var reply = await web.PostAsync(address, form);
                answer(reply.IsSuccessStatusCode);
            }
            catch (Exception problem) when (problem is HttpRequestException or TaskCanceledException) { answer(false); }
        });

    /// <summary>A language's English name without its country: "German", "ChineseSimplified". A system without one counts as English.</summary>
    internal static string NameOf(CultureInfo culture)
    {
        while (culture.Parent.Name is not ("" or "zh")) culture = culture.Parent;
        return culture.Name switch
        {
            "" => "English",
            "zh-Hant" => "ChineseTraditional",
            _ when culture.TwoLetterISOLanguageName == "zh" => "ChineseSimplified",
            _ => culture.EnglishName,
        };
    }

    private bool AskForNetwork()
    {
        NetworkChange.NetworkAvailabilityChanged += (_, now) => isOnline = now.IsAvailable;
        return NetworkInterface.GetIsNetworkAvailable();
    }
}
