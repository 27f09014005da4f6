using Huebloom.Engine;

namespace Huebloom;

/// <summary>What the language screens share: how a family's choice is taken over.</summary>
public abstract class LanguageScreen : Popup
{
    [Part("btnContinue", Optional = true)] private Button? onward = null!;

    protected static LocaleManager Languages => LocaleManager.Instance;

    /// <summary>"Continue in Deutsch", in the language itself.</summary>
    protected static string ContinueIn(Locale locale) =>
        locale.PutIn(Languages.GetTextFromIDByLocaleCode("txt_ContinueIn", locale.languageLocale), locale.languageTitle);

    /// <summary>Plays on in a language, or shows how far its voices are. Where nobody has recorded them yet, English speaks and the family is told.</summary>
    protected static void Take(Locale locale)
    {
        var language = SpokenLanguage.Instance;
        language.Choose(locale);
        if (language.Fetch != null) DownloadingLanguage.Show();
        else if (language.Spoken != locale) CommonPopup.Say("ui_language_unspoken");
        else SelectLangugaeFromSystemLangaugeController.Present?.SetPrefsForSelectLanguageFlow();
    }

    /// <summary>A touch marks a language. Whoever has chosen may go on at once.</summary>
    protected void Pick(Locale locale, Action<Locale> mark)
    {
        if (!InputController.canInput) return;
        ShowPress();
        mark(locale);
        Node.GetOrAdd<ExplicitKeyboardNavigation>().BeginWith(onward);
    }
}
