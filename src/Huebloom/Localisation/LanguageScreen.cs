using Huebloom.Engine;

namespace Huebloom;

/// <summary>What the language screens share: a button acts once, after it was seen and heard, and closing takes away this screen and no other.</summary>
public abstract class LanguageScreen : Component
{
    protected const float SecondsToSeeButton = 0.35f;

    protected static LocaleManager Languages => LocaleManager.Instance;

    protected void Press(Action act, float after = SecondsToSeeButton)
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayButtonClickSound();
        InputController.Instance.LockFor(0.5f);
        CallLater(act, after, nameof(Press));
    }

    /// <summary>Also while input is locked.</summary>
    protected void Close()
    {
        if (StackManager.Instance.PeekScreen() == Node) StackManager.Instance.OnBackButtonPressed(true);
    }

    /// <summary>"Continue in Deutsch", in the language itself.</summary>
    protected static string ContinueIn(Locale locale) =>
        Languages.GetTextFromIDByLocaleCode("txt_ContinueIn", locale.languageLocale).Replace("###", locale.languageTitle);

    /// <summary>Plays on in a language, or shows how far its voices are. Where nobody has recorded them yet, English speaks and the family is told.</summary>
    protected static void Take(Locale locale)
    {
        var language = SpokenLanguage.Instance;
        language.Choose(locale);
        if (language.Fetch != null) DownloadingLanguage.Show();
        else if (language.Spoken != locale) CommonPopup.Say("ui_language_failed");
        else SelectLangugaeFromSystemLangaugeController.Present?.SetPrefsForSelectLanguageFlow();
    }
}
