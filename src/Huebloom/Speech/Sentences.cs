using System.Globalization;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Puts together what is said. Some languages have a clip for a whole sentence, others for its words only, each in an order of its own:
/// content/resources/DataFiles/Sentences.tsv tells. What isn't there is said as it is given, one clip after another.
/// </summary>
internal sealed class Sentences
{
    private const string Table = "resources/DataFiles/Sentences";
    private const float UsualPause = 0.2f;

    private static readonly Shared<Sentences> all = new(() => new Sentences());

    private readonly List<Row> rows = [];

    private Sentences()
    {
        if (World.Current.Content.Find(Table, ".tsv") is not { } file) return;
        foreach (string line in Patience.ReadLines(file).Skip(1))
        {
            if (line.Split('\t') is [var name, var languages, var words, ..] cells)
                rows.Add(new Row(name, languages.Split(' ', StringSplitOptions.RemoveEmptyEntries), words.Split(" | "), Pause(cells)));
            else Log.Error($"{Table}.tsv: '{line}' should have a sentence, languages and words");
        }
    }

    /// <summary>What is heard in the language that is spoken. A clip that it lacks is left out.</summary>
    /// <param name="words">The sentence's name, and the words that are put into it.</param>
    public static Speech Find(string[] words)
    {
        string code = SpokenLanguage.Instance.Spoken.languageLocale.ToUpperInvariant();
        var row = all.Value.rows.Find(row => row.Name == words.FirstOrDefault() && (row.Languages.Length == 0 || row.Languages.Contains(code)));
        var names = row?.Words.Select(word => Fill(word, words, code)) ?? words;
        return new Speech([.. names.Select(AssetDeliveryGoogleController.LoadAudioFromAssetBundle).OfType<Clip>()], row?.Pause ?? UsualPause);
    }

    private static string Fill(string pattern, string[] words, string code)
    {
        for (int i = 1; i < words.Length; i++) pattern = pattern.Replace($"{{{i}}}", words[i]);
        return pattern.Replace("{code}", code);
    }

    private static float Pause(string[] cells) => cells.ElementAtOrDefault(3) is { Length: > 0 } text ? float.Parse(text, CultureInfo.InvariantCulture) : UsualPause;

    /// <param name="Languages">Their codes; none for all others.</param>
    private sealed record Row(string Name, string[] Languages, string[] Words, float Pause);
}

/// <summary>Clips that are said one after another.</summary>
/// <param name="Pause">Seconds between two of them.</param>
internal sealed record Speech(Clip[] Clips, float Pause)
{
    public float Seconds => Clips.Sum(clip => clip.Length) + Math.Max(0, Clips.Length - 1) * Pause;
}
