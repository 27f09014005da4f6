namespace Huebloom;

/// <summary>The list of languages in content/resources/Locale.xml, in its order.</summary>
public static class LocaleData
{
    public static List<Locale> LocaleManagerData => [.. XMLParser.ParseXML("Locale")?.Root!.Elements("language").Select(Locale.Read) ?? []];
}
