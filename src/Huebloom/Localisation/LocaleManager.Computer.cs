using Huebloom.Engine;

namespace Huebloom;

// The language of the computer, which is offered at the first start.
public sealed partial class LocaleManager
{
    /// <summary>The code of the computer's language, as it was found at the first start or when it changed since.</summary>
    public static readonly Shared<string> DeviceSystemLanguage = new(() => World.Keys.GetText("getDeviceSystemLanguage", "EN"));

    /// <summary>The code of the computer's language now; English for one that the game doesn't speak.</summary>
    public string getSystemLanguageCode() => FindByComputerName(World.Device.Language)?.languageLocale ?? "EN";

    /// <summary>
    /// The family's country as two capitals. A computer that doesn't tell it counts as at home in its language,
    /// unless that is English, which is at home nearly everywhere.
    /// </summary>
    public string Country => ShopController.detectedCountryCode is { Length: > 0 } told ? told
        : GetLocaleFromCode(DeviceSystemLanguage) is { IsEnglish: false, regionData: [var home, ..] } ? home.regionId : "";

    /// <summary>The languages that are spoken in the family's country, in their order there.</summary>
    public IEnumerable<Locale> SuggestedLocales => locales.Where(locale => locale.PlaceIn(Country) != null).OrderBy(locale => locale.PlaceIn(Country));

    /// <summary>
    /// Computers say "German", "de" or "de-AT"; of "zh-Hant-TW" as much is taken as some language is called. Of names that lie in each other,
    /// such as Malay in Malayalam, the longer one is meant.
    /// </summary>
    private Locale? FindByComputerName(string name)
    {
        for (string tag = name.Replace('_', '-'); tag != ""; tag = tag[..Math.Max(0, tag.LastIndexOf('-'))])
            if (locales.FirstOrDefault(locale => locale.Is(tag) || locale.ComputerNames.Contains(tag, StringComparer.OrdinalIgnoreCase)) is { } called)
                return called;
        return locales.Where(locale => name.Contains(locale.languageName, StringComparison.OrdinalIgnoreCase)).MaxBy(locale => locale.languageName.Length);
    }

    private void RememberComputerLanguage()
    {
        var keys = World.Keys;
        string code = getSystemLanguageCode();
        if (keys.GetInt("IsFirstTimeLaunchGameLangauge") == 0)
        {
            keys.Set("IsFirstTimeLaunchGameLangauge", 1);
            // 1: the home screen points at the globe, where another language can be chosen.
            keys.Set("ShowChangeLanguageButtonHelp", code != "EN" && currentLocale.IsEnglish ? 1 : 2);
        }
        keys.Set("getDeviceSystemLanguage", code);
        keys.Set("getDeviceCodeforSpeech", code);
        DeviceSystemLanguage.Value = code;
    }
}
