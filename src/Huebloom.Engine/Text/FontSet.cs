using System.Globalization;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Huebloom.Engine;

/// <summary>
/// The typefaces of the game, from a folder with the table fonts.tsv: finds one for every letter.
/// Each is opened when a text first needs it, or ahead. What the folder lacks is taken from the system.
/// </summary>
public sealed class FontSet(string folder)
{
    private static readonly uint Common = Script.Common, Inherited = Script.Inherited, Latin = Script.Latin;

    private readonly Dictionary<(int Letter, bool Bold), FontFace?> systemLetters = [];
    private readonly Dictionary<string, FontFace> systemFaces = [];
    private List<FontFamily>? families;

    /// <summary>The scripts whose signs (digits, points, brackets, spaces) serve many others.</summary>
    internal static bool IsShared(uint script) => script == Common || script == Inherited;

    /// <summary>Digits and brackets count as Latin letters: numbers look the same in every language, and so do both brackets of a pair.</summary>
    internal static uint ScriptOf(int letter) => letter is >= '0' and <= '9' or '(' or ')' ? Latin : UnicodeFunctions.Default.GetScript(letter);

    /// <summary>The letters of a text that none of the game's own typefaces has, for tests of texts.</summary>
    public string Missing(string text) =>
        string.Concat(text.EnumerateRunes().Distinct().Where(letter =>
            Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format) && Own(letter.Value, ScriptOf(letter.Value), null, false) == null));

    /// <summary>Another thread opens all bold typefaces, before a screen that speaks in every language: the large ones take a while.</summary>
    public void Prepare()
    {
        families ??= ReadTable();
        Aside.Run(() => families.ForEach(family => family.Face(bold: true)));
    }

    internal FontFace? Find(int letter, uint script, string? preferred, bool bold)
    {
        if (Own(letter, script, preferred, bold) is { } own) return own;
        if (!systemLetters.TryGetValue((letter, bold), out var found)) systemLetters[(letter, bold)] = found = FromSystem(letter, bold);
        return found;
    }

    private FontFace? Own(int letter, uint script, string? preferred, bool bold)
    {
        families ??= ReadTable();
        FontFace? first = null;
        foreach (var family in families)
        {
            bool isPreferred = family.Name == preferred;
            if ((first != null && !isPreferred) || !(IsShared(script) || family.Writes(script))) continue;
            if (family.Face(bold) is not { } face || !face.Has(letter)) continue;
            if (isPreferred) return face;
            first = face;
        }
        return first;
    }

    private List<FontFamily> ReadTable()
    {
        var found = new List<FontFamily>();
        string table = Path.Combine(folder, "fonts.tsv");
        if (!File.Exists(table)) return found;
        string[] lines = Patience.ReadLines(table);
        for (int i = 0; i < lines.Length; i++)
        {
            if (lines[i].StartsWith('#') || lines[i].StartsWith("family\t", StringComparison.Ordinal)) continue;
            string[] row = lines[i].Split('\t');
            if (row.Length > 5 && float.TryParse(row[5], CultureInfo.InvariantCulture, out float size)) found.Add(new FontFamily(folder, row, size));
            else Log.Once($"{table}, line {i + 1}: not a row of fonts");
        }
        return found;
    }

    private FontFace? FromSystem(int letter, bool bold)
    {
        using var style = new SKFontStyle(bold ? SKFontStyleWeight.Black : SKFontStyleWeight.Bold, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        var typeface = SKFontManager.Default.MatchCharacter(null, style, null, letter);
        if (typeface == null) return null;
        string name = $"{typeface.FamilyName} {typeface.FontWeight}";
        if (!systemFaces.TryGetValue(name, out var face))
            systemFaces[name] = face = new FontFace(typeface, typeface.OpenStream(out int index).ToHarfBuzzBlob(), index, 1);
        return face;
    }
}

/// <summary>A row of fonts.tsv: a family with a normal and a bold typeface, and the scripts it is used for.</summary>
internal sealed class FontFamily(string folder, string[] row, float size)
{
    private readonly uint[] scripts = Array.ConvertAll(row[4].Split(' '), name => (uint)Script.Parse(name));
    private readonly Lock opening = new();
    private FontFace? normal, bold;

    public string Name => row[0];

    public bool Writes(uint script) => scripts.Contains(script);

    /// <summary>None when its file can't be read; the next one who asks may have more luck.</summary>
    public FontFace? Face(bool bold)
    {
        bool thicken = row[3] == "-";
        lock (opening) return bold ? this.bold ??= Open(row[thicken ? 2 : 3], thicken) : normal ??= Open(row[2], thicken: false);
    }

    private FontFace? Open(string name, bool thicken)
    {
        string file = Path.Combine(folder, name + ".ttf");
        if (!File.Exists(file) || SKTypeface.FromFile(file) is not { } typeface) return null;
        return new FontFace(typeface, typeface.OpenStream(out int index).ToHarfBuzzBlob(), index, size, thicken);
    }
}
