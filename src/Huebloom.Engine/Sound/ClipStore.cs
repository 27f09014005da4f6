namespace Huebloom.Engine;

/// <summary>
/// Finds every sound of the game: by its path in the folder "content", or by who plays it and under which name,
/// which the table effects/effects.tsv answers. A missing or broken sound is reported once and is none.
/// </summary>
/// <param name="find">Gives the file of a path without extension, whatever the letter case, or none.</param>
/// <param name="report">Says a thing once, from any thread.</param>
public sealed class ClipStore(Func<string, string, string?> find, Action<string> report)
{
    private const string Table = "effects/effects", Spoken = "packs/englishsound/";

    private readonly Dictionary<(string File, DateTime Written), Clip> opened = [];
    private Dictionary<string, List<string>>? asked;

    /// <summary>The clip of a path such as "music/home" or "effects/play/right".</summary>
    public Clip? Find(string path)
    {
        var clip = Open(path);
        if (clip == null) report($"There is no sound {path}");
        return clip;
    }

    /// <summary>The clip of a pack such as "sound_de"; packs may lack names, and nothing is said about it.</summary>
    public Clip? InPack(string pack, string name) => Open($"packs/{pack}/{name}");

    /// <summary>What a class plays under a name of its own: "RightMatchSound" of "MatchTheShape".</summary>
    public Clip? For(string owner, string name) => AllFor(owner, name).FirstOrDefault();

    /// <summary>The same for a name that stands for several clips, in their order.</summary>
    public Clip[] AllFor(string owner, string name)
    {
        asked ??= ReadTable();
        if (asked.GetValueOrDefault(Key(owner, name)) is { } paths) return [.. paths.Select(Find).OfType<Clip>()];
        if (Open(Spoken + name) is { } word) return [word];
        report($"There is no sound '{name}'{(owner == "" ? "" : $" for {owner}")}: neither a line of {Table}.tsv nor {Spoken}{name}");
        return [];
    }

    private Clip? Open(string path)
    {
        if (find(path, ".ogg") is not { } file) return null;
        try
        {
            var key = (file, File.GetLastWriteTimeUtc(file)); // a pack may be delivered anew while the game runs
            if (opened.TryGetValue(key, out var clip)) return clip;
            return opened[key] = new Clip(Path.GetFileNameWithoutExtension(file), file, OggFile.Seconds(file));
        }
        catch (Exception problem)
        {
            report($"{file}: {problem.Message}");
            return null;
        }
    }

    private Dictionary<string, List<string>> ReadTable()
    {
        var table = new Dictionary<string, List<string>>(StringComparer.OrdinalIgnoreCase);
        if (find(Table, ".tsv") is not { } file) return table;
        int number = 0;
        foreach (string line in Patience.ReadLines(file))
        {
            if (++number == 1) continue;
            if (line.Split('\t') is not [var name, var owner, var path, ..])
            {
                report($"{file} line {number}: name, owner and file are wanted");
                continue;
            }
            string key = Key(owner, name);
            if (!table.TryGetValue(key, out var paths)) table[key] = paths = [];
            paths.Add(path);
        }
        return table;
    }

    private static string Key(string owner, string name) => $"{owner}\t{name}";
}
