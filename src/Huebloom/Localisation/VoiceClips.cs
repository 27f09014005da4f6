using Huebloom.Engine;

namespace Huebloom;

/// <summary>Finds what is spoken, by its phrase, in the pack of a language.</summary>
public static class VoiceClips
{
    public const string English = "englishsound";

    // Their clips have the plain names. All others share packs, so theirs end in the language's code.
    private static readonly string[] FirstLanguages = ["EN", "ES", "MR", "DE", "PT", "RU", "FR", "HI"];

    // Nothing is said for these, whatever lies under the name.
    private static readonly string[] NeverSpoken = ["orange_bg", "orange_sr", "orange_sv"];

    private static readonly Shared<Dictionary<string, string>> packs = new(() => ReadTable("LanguagesBundleNames", "LangCode", "LangBundleName"));
    private static readonly Shared<Dictionary<string, string>> newNames = new(() => ReadTable("SoundsDetails", "OldName", "NewName"));

    /// <summary>Who says each phrase, under all names that its clips may have.</summary>
    private static readonly Shared<Dictionary<string, string>> speakers = new(ReadSpeakers);

    /// <summary>Whose voice a file is, so that the right mouth moves; none for the narrator and for noises.</summary>
    public static Speaker? WhoSpeaks(string file)
    {
        string name = Path.GetFileNameWithoutExtension(file);
        string folder = Path.GetFileName(Path.GetDirectoryName(file))!;
        if (folder == "voices") return name.Split('-') is [var who, _, ..] ? new Speaker(who, InWords: false) : null;
        if (!file.Contains("packs")) return null;
        string? speaker = speakers.Value.GetValueOrDefault(name) ?? speakers.Value.GetValueOrDefault(name[..Math.Max(0, name.LastIndexOf('_'))]);
        return speaker == null ? null : new Speaker(speaker, InWords: true);
    }

    /// <summary>The pack that speaks a language.</summary>
    public static string PackOf(string code) => packs.Value.GetValueOrDefault(code.ToUpperInvariant(), English);

    /// <summary>Its sentences are put together from single words, and its clips have names of their own.</summary>
    public static bool IsNewer(string code) => !FirstLanguages.Contains(code);

    /// <summary>The clip of a phrase such as "Match the shapes", or none. "Sounds/Touch-DE" and its like come with the game.</summary>
    public static Clip? Find(string phrase, string code)
    {
        if (phrase.StartsWith("Sounds/", StringComparison.Ordinal)) return World.Current.Content.Find($"resources/{phrase}", ".ogg") == null ? null : World.Current.Clips.Find($"resources/{phrase}");
        string name = IsNewer(code) ? $"{newNames.Value.GetValueOrDefault(phrase, phrase)}_{code.ToLowerInvariant()}" : phrase;
        return NeverSpoken.Contains(name) ? null : World.Current.Clips.InPack(PackOf(code), name);
    }

    private static Dictionary<string, string> ReadSpeakers()
    {
        var all = new Dictionary<string, string>();
        if (World.Current.Content.Find("voices/en", ".tsv") is not { } file) return all;
        foreach (string line in Patience.ReadLines(file))
        {
            if (line.Split('\t') is not [var phrase, not ("narrator" or "sound" or "speaker") and var speaker, ..]) continue;
            all[Path.GetFileName(phrase)] = speaker;
            all[newNames.Value.GetValueOrDefault(phrase, phrase)] = speaker;
        }
        return all;
    }

    private static Dictionary<string, string> ReadTable(string table, string key, string value)
    {
        var rows = new Dictionary<string, string>();
        foreach (var row in XMLParser.ParseXML("DataFiles/" + table)?.Root!.Elements() ?? [])
        {
            string from = row.Attribute(key)?.Value ?? "", to = row.Attribute(value)?.Value ?? "";
            if (from != "" && to != "") rows.TryAdd(key == "LangCode" ? from.ToUpperInvariant() : from, to);
        }
        return rows;
    }
}
