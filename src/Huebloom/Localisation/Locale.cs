using System.Globalization;
using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A country in which a language is offered, and its place in the list there.</summary>
public sealed record LangaugeRegion(int langaugeOrder, string regionId);

/// <summary>One language of the game: how it calls itself, and where its families live.</summary>
public sealed record Locale(string languageName, string languageTitle, string languageLocale)
{
    public static readonly Locale English = new("English", "English", "EN");

    /// <summary>A family of tools/fonts/fonts.tsv; none: the first one that has the letters.</summary>
    public string? LanguageFont { get; init; }

    /// <summary>A letter that shows at a glance what its script looks like.</summary>
    public string Letter { get; init; } = "A";

    /// <summary>What computers call it, beside its code and its English name.</summary>
    public IReadOnlyList<string> ComputerNames { get; init; } = [];

    /// <summary>The first one is its home.</summary>
    public IReadOnlyList<LangaugeRegion> regionData { get; init; } = [];

    public bool IsEnglish => Is("EN");

    public bool IsRightToLeft => languageLocale is "AR" or "FA" or "UR" or "IW";

    /// <summary>Games in this language never ask for orange.</summary>
    public bool IsWithoutOrange => languageLocale is "SW" or "UK" or "UR" or "BG" or "AR" or "BN" or "FA" or "HR" or "KO" or "LT" or "SK" or "SR";

    /// <summary>Stands between the words of a list.</summary>
    public string Comma => languageLocale switch
    {
        "AR" or "FA" or "UR" => "، ",
        "JA" or "ZHSI" or "ZHTR" => "、",
        _ => ", ",
    };

    private bool WritesWordsSmall => languageLocale is "FR" or "ES" or "PT" or "IT" or "CA" or "RO" or "DA" or "SV" or "NO" or "IN" or "MS" or "VI";

    /// <summary>Codes are written in many ways: "ZHSI" and "ZHsi" are the same.</summary>
    public bool Is(string code) => languageLocale.Equals(code, StringComparison.OrdinalIgnoreCase);

    public bool Equals(Locale? other) => other != null && Is(other.languageLocale);

    public override int GetHashCode() => languageLocale.GetHashCode(StringComparison.OrdinalIgnoreCase);

    /// <summary>Makes a text of this language ready to be shown: read from its side, also if it begins with a name of another script.</summary>
    public string Shape(string text) => IsRightToLeft ? RightToLeft.ShapeRightToLeft(text) : RightToLeft.KeepFromLeft(text);

    /// <summary>Puts a word of this language where a sentence has "###". Many languages write it small there, unless the sentence begins with it.</summary>
    public string PutIn(string sentence, string word) =>
        sentence.Replace("###", WritesWordsSmall && !sentence.StartsWith("###", StringComparison.Ordinal) && word != "" ? char.ToLowerInvariant(word[0]) + word[1..] : word);

    /// <summary>"March 2026", in the order of this language.</summary>
    public string MonthOf(string year, string month) => languageLocale switch
    {
        "HU" => $"{year}. {month}",
        "LT" => $"{year} m. {month}",
        "JA" or "ZHSI" or "ZHTR" => $"{year}年{month}",
        "KO" => $"{year}년 {month}",
        _ => $"{month} {year}",
    };

    /// <summary>Its place among the languages of a country, or none.</summary>
    public int? PlaceIn(string country) =>
        regionData.FirstOrDefault(region => region.regionId.Equals(country, StringComparison.OrdinalIgnoreCase))?.langaugeOrder;

    internal static Locale Read(XElement element)
    {
        string Text(string name) => element.Attribute(name)?.Value ?? "";
        return new Locale(Text("name"), Text("title"), Text("code").ToUpperInvariant())
        {
            LanguageFont = element.Attribute("font")?.Value,
            Letter = Text("letter"),
            ComputerNames = Text("computer").Split(' ', StringSplitOptions.RemoveEmptyEntries),
            regionData = [.. Text("countries").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Region)],
        };
    }

    // "PH:2" is the second place in the Philippines, "PH" the first.
    private static LangaugeRegion Region(string text) =>
        new(text.Split(':') is [_, var place] ? int.Parse(place, CultureInfo.InvariantCulture) : 1, text.Split(':')[0]);
}
