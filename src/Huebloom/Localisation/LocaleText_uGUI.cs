using Huebloom.Engine;

namespace Huebloom;

/// <summary>Fills the text beside it in the language of the game, and again whenever that changes.</summary>
public sealed class LocaleText_uGUI : Component
{
    [Part(".")] public Label thisText = null!;

    /// <summary>The name of the text in content/resources/Locales.</summary>
    public string txtID { get; set; } = "";

    public bool isCapitalLetter { get; set; }

    protected override void OnEnable()
    {
        LocaleManager.OnLocaleChangedEvent.Add(Fill);
        Fill(LocaleManager.Instance.currentLocale);
    }

    protected override void OnDisable() => LocaleManager.OnLocaleChangedEvent.Remove(Fill);

    private void Fill(Locale locale)
    {
        if (txtID == "") return;
        if (LocaleManager.Instance.GetTextFromID(txtID) is { Length: > 0 } text) thisText.Text = isCapitalLetter ? text.ToUpperInvariant() : text;
        else Log.Once($"There is no text '{txtID}' in {locale.languageName}");
    }
}
