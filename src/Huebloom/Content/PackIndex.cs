using System.Globalization;

namespace Huebloom;

/// <summary>What the store promises of a pack: how many bytes its zip has, and their SHA-256.</summary>
internal sealed record PackEntry(string Name, long Size, string Sha256)
{
    public string File => Name + ".zip";
}

/// <summary>The list of all packs that the store has, from its file index.tsv.</summary>
internal sealed class PackIndex
{
    private const string File = "index.tsv", Columns = "name\tsize\tsha256";
    private const int MostBytes = 1 << 20;

    private readonly Dictionary<string, PackEntry> entries = new(StringComparer.OrdinalIgnoreCase);

    public PackEntry? Find(string pack) => entries.GetValueOrDefault(pack);

    public static async Task<PackIndex> Read(IPackSource store)
    {
        using var text = new StreamReader(await store.Bring(File, MostBytes, static _ => { }, CancellationToken.None));
        var index = new PackIndex();
        // A network that wants to be paid first answers everything with a page of its own.
        if (text.ReadLine() != Columns) throw new InvalidDataException($"{File} is no list of packs");
        while (text.ReadLine() is { } line)
        {
            if (line.Split('\t') is not [var name, var size, { Length: 64 } sum] || !long.TryParse(size, CultureInfo.InvariantCulture, out long bytes))
                throw new InvalidDataException($"{File}: a name, a size and a SHA-256 are wanted in each line");
            index.entries[name] = new PackEntry(name, bytes, sum);
        }
        return index;
    }
}
