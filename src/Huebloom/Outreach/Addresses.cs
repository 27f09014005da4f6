using Huebloom.Engine;

namespace Huebloom;

/// <summary>A page outside, and how the shop window shows it: its name, or the id of a text, and its picture.</summary>
public sealed record OutsidePage(string Name, string Address, string Text, string Picture)
{
    public void WriteNameOn(Label label)
    {
        if (LocaleManager.Instance.GetTextFromID(Text) != "") label.setTextWithID(Text);
        else label.setText(Text, LocaleManager.Instance.currentLocale);
    }
}

/// <summary>
/// The pages outside of the game, each by the name that it has in content/resources/DataFiles/Addresses.tsv. "books/bedtime" is one of the "books".
/// Where none is written the game has no such page, and what would lead there isn't shown. "apps/star/mac" is "apps/star" on one system only.
/// </summary>
public static class Addresses
{
    private static readonly string[] Systems = ["windows", "mac", "linux"];

    private static readonly Shared<string?> file = new(static () => World.Current.Content.Find("resources/DataFiles/Addresses", ".tsv"));
    private static readonly Shared<List<OutsidePage>> all = new(static () => Read(file));

    /// <summary>What this computer is called here.</summary>
    public static string SystemHere => Systems[OperatingSystem.IsWindows() ? 0 : OperatingSystem.IsMacOS() ? 1 : 2];

    /// <summary>This page and those of its kind, in the order of the file.</summary>
    public static IEnumerable<OutsidePage> Like(string name) =>
        all.Value.Where(page => Is(page, name) || page.Name.StartsWith(name + "/", StringComparison.OrdinalIgnoreCase));

    /// <summary>Empty when there is no such page.</summary>
    public static string Of(string name) => (all.Value.Find(page => Is(page, name)) ?? Like(name).FirstOrDefault())?.Address ?? "";

    public static bool Has(string name) => Of(name) != "";

    /// <summary>Opens one of the pages in the browser; false when that can't be.</summary>
    public static bool Open(string name) => ShopController.OpenExternalURL(Of(name));

    /// <summary>Whether an address is one of the game's own pages.</summary>
    public static bool AreOwn(string address) => all.Value.Exists(page => page.Address == address);

    /// <summary>Takes the addresses of another file.</summary>
    public static void ReadFrom(string path) => (file.Value, all.Value) = (path, Read(path));

    private static bool Is(OutsidePage page, string name) => page.Name.Equals(name, StringComparison.OrdinalIgnoreCase);

    private static List<OutsidePage> Read(string? path)
    {
        var read = new List<OutsidePage>();
        if (path == null) return read;
        foreach (string line in Patience.ReadLines(path).Skip(1))
        {
            string[] cells = Array.ConvertAll(line.Split('\t'), cell => cell.Trim());
            if (cells.Length < 2 || cells[1] == "") continue;
            if (!CanBeOpened(cells[0], cells[1])) Log.Error($"{Path.GetFileName(path)}: {cells[0]} leads to '{cells[1]}', which can't be opened");
            else read.Add(new OutsidePage(cells[0], cells[1], cells.ElementAtOrDefault(3) ?? "", cells.ElementAtOrDefault(4) ?? ""));
        }
        return [.. read.GroupBy(row => Split(row).Page, StringComparer.OrdinalIgnoreCase).Select(PageHere).OfType<OutsidePage>()];
    }

    // Name and picture need to stand in one of its rows only.
    private static OutsidePage? PageHere(IGrouping<string, OutsidePage> rows) =>
        (rows.FirstOrDefault(row => Split(row).System == SystemHere) ?? rows.FirstOrDefault(row => Split(row).System == "")) is not { } page ? null : page with
        {
            Name = rows.Key,
            Text = rows.Select(row => row.Text).FirstOrDefault(text => text != "", ""),
            Picture = rows.Select(row => row.Picture).FirstOrDefault(picture => picture != "", ""),
        };

    private static (string Page, string System) Split(OutsidePage row) =>
        row.Name.Split('/') is [_, _, var last] && Systems.Contains(last, StringComparer.OrdinalIgnoreCase)
            ? (row.Name[..row.Name.LastIndexOf('/')], last.ToLowerInvariant())
            : (row.Name, "");

    // What a grown-up writes to us goes out sealed or not at all.
    private static bool CanBeOpened(string name, string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttps || (page.Scheme == Uri.UriSchemeHttp && !name.Equals("messages", StringComparison.OrdinalIgnoreCase)));
}

/// <summary>Hides its object where the game has no page of this name to lead to.</summary>
public sealed class NeedsAddress : Component
{
    public string Of = "";

    public bool IsMet => Addresses.Has(Of);

    protected override void OnEnable()
    {
        if (!IsMet) Node.Active = false;
    }
}
