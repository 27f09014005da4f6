using Huebloom.Engine;

namespace Huebloom;

/// <summary>The language that a family did not wait for is there: it takes it now or stays with English.</summary>
public sealed class PreferedLangugaeDownloadedPopup : LanguageScreen
{
    [Part] private Label txtTitle = null!;
    [Part] private Label buttonLeft_text_main = null!;
    [Part] private Label buttonLeft_text_sub = null!;

    private Locale ready = Locale.English;

    protected override void OnStart()
    {
        ready = SpokenLanguage.Instance.Ready ?? ready;
        SpokenLanguage.Instance.ForgetReady();
        txtTitle.setText(Languages.GetTextFromIDByLocaleCode("txt_langdownloaded", ready.languageLocale), ready);
        buttonLeft_text_main.setText(ready.languageTitle, ready);
        buttonLeft_text_sub.Text = ready.languageName;
    }

    private void onOtherLanguageClick() => Choose(ready);

    private void onEnglishLanguageClick() => Choose(Locale.English);

    private void Choose(Locale locale) => Press(() =>
    {
        CloseInvoke();
        Take(locale);
    });
}
