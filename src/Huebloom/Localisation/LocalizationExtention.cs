using Huebloom.Engine;

namespace Huebloom;

/// <summary>Puts texts on a screen as their language wants it: in its typeface and read from its side.</summary>
public static class LocalizationExtention
{
    private const string FounderId = "txt_messagefromvorl1", FounderInIndia = "Vorlan";

    /// <summary>Shows a text that is written in this language, whatever the language of the game.</summary>
    public static void setText(this Label label, string value, Locale locale)
    {
        label.Font = locale.LanguageFont;
        label.Text = locale.Shape(value);
    }

    /// <summary>Lets a popup speak a language that the family has just chosen while the game still speaks another one.</summary>
    public static void SpeakIn(this Popup popup, Locale language)
    {
        foreach (var text in popup.Node.AllBelow<LocaleText_uGUI>(hiddenToo: true)) text.Language = language;
    }

    /// <summary>Shows the text of an id in the language of the game, and follows the language where the label can. An unknown id changes nothing.</summary>
    public static void setTextWithID(this Label label, string txtID)
    {
        if (Find(txtID) is not { } value) return;
        label.Node.Get<LocaleText_uGUI>()?.txtID = txtID;
        label.setText(value, LocaleManager.Instance.currentLocale);
    }

    /// <summary>What a label shows for an id: "@" stands for nothing, and the founder signs with another first name in India. None for an unknown id.</summary>
    internal static string? Find(string txtID)
    {
        var manager = LocaleManager.Instance;
        if (txtID == FounderId && LocaleManager.IsEnglish && ShopController.detectedCountryCode == "IN") return FounderInIndia;
        string? value = manager.Find(txtID);
        if (value == null) Log.Once($"There is no text '{txtID}'");
        return value == "@" ? "" : value;
    }
}
