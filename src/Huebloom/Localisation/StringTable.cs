namespace Huebloom;

/// <summary>All texts of one language, by their ids.</summary>
internal sealed class StringTable
{
    private readonly Dictionary<string, string> texts = [];

    public StringTable(string code)
    {
        Code = code;
        foreach (var text in XMLParser.ParseXML("Locales/strings-" + code.ToUpperInvariant())?.Descendants("string") ?? [])
            if (text.Attribute("name")?.Value is { } id)
                texts.TryAdd(id, text.Value);
    }

    public string Code { get; }

    /// <summary>None when the table lacks it; empty when the language needs no word there.</summary>
    public string? Find(string id) => texts.GetValueOrDefault(id);

    /// <summary>The first id with exactly this text.</summary>
    public string? IdOf(string text) => texts.FirstOrDefault(entry => entry.Value == text).Key;
}
