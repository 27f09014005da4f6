using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The pages outside of the game, each by the name that it has in content/resources/DataFiles/Addresses.tsv.
/// Where none is written the game has no such page, and what would lead there isn't shown.
/// </summary>
public static class Addresses
{
    private static readonly Shared<string?> file = new(static () => World.Current.Content.Find("resources/DataFiles/Addresses", ".tsv"));
    private static readonly Shared<Dictionary<string, string>> all = new(static () => Read(file));

    /// <summary>Empty when there is no such page.</summary>
    public static string Of(string name) => all.Value.GetValueOrDefault(name, "");

    public static bool Has(string name) => Of(name) != "";

    /// <summary>Opens one of the pages in the browser.</summary>
    public static void Open(string name) => ShopController.OpenExternalURL(Of(name));

    /// <summary>Whether an address is one of the game's own pages.</summary>
    public static bool AreOwn(string address) => address != "" && all.Value.ContainsValue(address);

    /// <summary>Takes the addresses of another file.</summary>
    public static void ReadFrom(string path) => (file.Value, all.Value) = (path, Read(path));

    private static Dictionary<string, string> Read(string? path)
    {
        var read = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        if (path == null) return read;
        foreach (string line in File.ReadLines(path).Skip(1))
            if (line.Split('\t') is [var name, var address, ..] && address.Trim() is { Length: > 0 } written)
                read[name] = written;
        return read;
    }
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
