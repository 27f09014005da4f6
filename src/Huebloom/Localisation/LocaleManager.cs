using Huebloom.Engine;

namespace Huebloom;

/// <summary>Knows the languages of the game, the one it is played in, and all texts.</summary>
public sealed partial class LocaleManager : Singleton<LocaleManager>
{
    /// <summary>A language was loaded, also the same one again: screens fill their texts.</summary>
    public static readonly SharedEvent<Locale> OnLocaleChangedEvent = new();

    private StringTable? english, texts, others;

    /// <summary>The languages that are offered, in the order of the list.</summary>
    public IReadOnlyList<Locale> locales { get; private set; } = [Locale.English];

    public Locale currentLocale { get; private set; } = Locale.English;

    /// <summary>English is read and spoken: some things are only said in English.</summary>
    public static bool IsEnglish => Instance.currentLocale.IsEnglish;

    protected override void OnCreate()
    {
        base.OnCreate();
        locales = [.. LocaleData.LocaleManagerData.DefaultIfEmpty(Locale.English)];
        initLocale(GetCurrentLocale());
        RememberComputerLanguage();
    }

    protected override void OnStart()
    {
        if (World.Device.IsDevelopment) Template.Create("LanguageChangeHandler");
    }

    /// <summary>Changes texts and voice to a language; one that is not offered changes nothing.</summary>
    public void ChangeLocale(string languageCode) => initLocale(GetLocaleFromCode(languageCode));

    public Locale? GetLocaleFromCode(string languageCode) => locales.FirstOrDefault(locale => locale.Is(languageCode));

    /// <summary>The language that was played in last; English when it is not offered any more.</summary>
    public Locale GetCurrentLocale() => GetLocaleFromCode(World.Keys.GetText("currentLocaleCode", "EN")) ?? Locale.English;

    public void initLocale(Locale? locale)
    {
        if (locale is not { languageLocale: not "" }) return;
        currentLocale = locale;
        texts = new StringTable(locale.languageLocale);
        World.Keys.Set("currentLocaleCode", locale.languageLocale);
        // The next start shows these before any table is read.
        World.Keys.Set("DisplayLoadingScreen", locale.Shape(GetTextFromID("txtloading")));
        World.Keys.Set("DisplayLoadingScreenLocale", locale.languageLocale);
        OnLocaleChangedEvent.Raise(locale);
    }

    /// <summary>The text of an id in the language of the game, or in English where its table lacks it; empty when there is none.</summary>
    public string GetTextFromID(string id) => Find(id) ?? "";

    /// <summary>The same in another language, for a family that has not chosen it yet.</summary>
    public string GetTextFromIDByLocaleCode(string id, string code)
    {
        if (others?.Code != code) others = new StringTable(code);
        return others.Find(id) ?? English.Find(id) ?? "";
    }

    /// <summary>The first id with exactly this text in the language of the game or in English; empty when there is none.</summary>
    public string GetIDFromText(string text) => text == "" ? "" : texts?.IdOf(text) ?? English.IdOf(text) ?? "";

    internal string? Find(string id) => texts?.Find(id) ?? English.Find(id);

    private StringTable English => english ??= new StringTable("EN");
}
