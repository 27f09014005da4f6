using Huebloom.Engine;

namespace Huebloom;

/// <summary>Fills the text beside it in the language of the game, and again whenever that changes.</summary>
public class LocaleText_uGUI : Component
{
    private string? defaultFont;

    [Part(".")] public Label thisText = null!;

    /// <summary>The name of the text in content/resources/Locales. None: that of the text that stands in the template.</summary>
    public string txtID { get; set; } = "";

    public bool isCapitalLetter { get; set; }

    /// <summary>Read from the left in every language.</summary>
    public bool isEnglishText { get; set; }

    /// <summary>Keeps the typeface of the template in every language.</summary>
    public bool isEnglishFont { get; set; }

    /// <summary>The language of this text alone; none: that of the game.</summary>
    public Locale? Language
    {
        get;
        set
        {
            field = value;
            if (IsOn) Fill(LocaleManager.Instance.currentLocale);
        }
    }

    protected override void OnCreate() => defaultFont = thisText.Font;

    protected override void OnEnable()
    {
        Hear(LocaleManager.OnLocaleChangedEvent, Fill);
        if (txtID == "") txtID = LocaleManager.Instance.GetIDFromText(thisText.Text);
        Fill(LocaleManager.Instance.currentLocale);
    }

    protected virtual string? TextIn(Locale locale) => LocalizationExtention.Find(txtID);

    private void Fill(Locale locale)
    {
        if (Language != null)
        {
            thisText.setText(LocaleManager.Instance.GetTextFromIDByLocaleCode(txtID, Language.languageLocale), Language);
            return;
        }
        thisText.Font = isEnglishFont ? defaultFont : locale.LanguageFont ?? defaultFont;
        if (txtID == "" || TextIn(locale) is not { } text) return;
        if (isCapitalLetter) text = Capitals.Of(text, locale.languageLocale);
        thisText.Text = isEnglishText ? text : locale.Shape(text);
    }
}
