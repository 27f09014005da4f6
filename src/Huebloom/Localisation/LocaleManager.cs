using Huebloom.Engine;

namespace Huebloom;

/// <summary>One language that the game offers.</summary>
public sealed record Locale(string languageName, string languageTitle, string languageLocale);

/// <summary>Knows the language of the game and its texts.</summary>
public sealed class LocaleManager : Singleton<LocaleManager>
{
    public Locale currentLocale { get; } = new("English", "English", "EN");
}
