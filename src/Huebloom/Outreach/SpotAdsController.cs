namespace Huebloom;

/// <summary>
/// The makers' other apps, as the addresses tell of them: the row "apps/star" is the page of the app "star", and "apps/star/mac" that for one system.
/// An app without a page for this computer isn't shown.
/// </summary>
public static class SpotAdsController
{
    private static readonly string[] Systems = ["windows", "mac", "linux"];

    /// <summary>What this computer is called in the addresses.</summary>
    public static string SystemHere => Systems[OperatingSystem.IsWindows() ? 0 : OperatingSystem.IsMacOS() ? 1 : 2];

    /// <summary>Each app once, with its page for this computer.</summary>
    public static IEnumerable<OutsidePage> lstSpotAdsDisplay =>
        Addresses.Like("apps").GroupBy(row => Split(row).App, StringComparer.OrdinalIgnoreCase).Select(PageHere).OfType<OutsidePage>();

    /// <summary>Opens the page of an app in the browser; letter case counts for nothing. False when that can't be.</summary>
    public static bool OpenApplicationInDevice(string name) =>
        lstSpotAdsDisplay.FirstOrDefault(app => app.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } app && ShopController.OpenExternalURL(app.Address);

    // Name and picture need to stand in one of its rows only.
    private static OutsidePage? PageHere(IGrouping<string, OutsidePage> rows) =>
        (rows.FirstOrDefault(row => Split(row).System == SystemHere) ?? rows.FirstOrDefault(row => Split(row).System == "")) is not { } page ? null : page with
        {
            Name = rows.Key,
            Text = rows.Select(row => row.Text).FirstOrDefault(text => text != "", ""),
            Picture = rows.Select(row => row.Picture).FirstOrDefault(picture => picture != "", ""),
        };

    private static (string App, string System) Split(OutsidePage row) =>
        row.Name.Split('/') is [.. var app, var last] && app.Length > 1 && Systems.Contains(last, StringComparer.OrdinalIgnoreCase)
            ? (string.Join('/', app), last.ToLowerInvariant())
            : (row.Name, "");
}
