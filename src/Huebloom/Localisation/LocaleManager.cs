using System.Xml;
using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>One language that the game offers.</summary>
public sealed record Locale(string languageName, string languageTitle, string languageLocale);

/// <summary>Knows the language of the game and its texts.</summary>
public sealed class LocaleManager : Singleton<LocaleManager>
{
    /// <summary>Another language: screens fill their texts again.</summary>
    public static readonly SharedEvent<Locale> OnLocaleChangedEvent = new();

    private Dictionary<string, string>? texts;

    public Locale currentLocale { get; } = new("English", "English", "EN");

    /// <summary>The text of an id in the language of the game; empty when there is none.</summary>
    public string GetTextFromID(string id) => (texts ??= ReadTable(currentLocale.languageLocale)).GetValueOrDefault(id, "");

    private static Dictionary<string, string> ReadTable(string code)
    {
        string path = $"resources/Locales/strings-{code}";
        var table = new Dictionary<string, string>();
        if (World.Content.Find(path, ".xml") is not { } file)
        {
            Log.Error($"There is no {path}.xml");
            return table;
        }
        try
        {
            foreach (var text in XDocument.Load(file).Descendants("string"))
                if (text.Attribute("name")?.Value is { } id)
                    table.TryAdd(id, text.Value);
        }
        catch (XmlException problem)
        {
            Log.Error($"{path}.xml, line {problem.LineNumber}: {problem.Message}");
        }
        return table;
    }
}
