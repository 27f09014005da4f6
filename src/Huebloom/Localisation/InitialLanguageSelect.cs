using Huebloom.Engine;

namespace Huebloom;

/// <summary>The first choice of a family: two toy blocks, one for English and one for the language of its computer.</summary>
public sealed class InitialLanguageSelect : LanguageScreen, IOwnWayBack
{
    [Part] private Label HeadingLocalized = null!;
    [Part] private Label HeadingEnglish = null!;
    [Part] private Node LeftBox = null!;
    [Part] private Node RightBox = null!;
    [Part("btnContinue/Text")] private Label ContinueText = null!;

    private Locale own = Locale.English, chosen = Locale.English;

    protected override void OnStart()
    {
        own = Languages.GetLocaleFromCode(LocaleManager.DeviceSystemLanguage) ?? Locale.English;
        // Its voices come while the grown-up still thinks.
        SpokenLanguage.Prepare(own);
        HeadingEnglish.setText(TitleIn(Locale.English), Locale.English);
        HeadingLocalized.setText($"({Capitals.Of(TitleIn(own), own.languageLocale)})", own);
        Show(LeftBox, Locale.English);
        Show(RightBox, own);
        Select(Locale.English);
    }

    private static string TitleIn(Locale locale) => Languages.GetTextFromIDByLocaleCode("title_selectLanguage", locale.languageLocale);

    private static void Show(Node box, Locale locale)
    {
        box.Below("Letter")!.Get<Label>()!.setText(locale.Letter, locale);
        box.Below("Text_main")!.Get<Label>()!.setText(locale.languageTitle, locale);
    }

    private void EnglishlanguageSelect() => Pick(Locale.English, Select);

    private void DeviceLanguageSelect() => Pick(own, Select);

    private void Select(Locale locale)
    {
        chosen = locale;
        World.Keys.Set("ALDLanguageSelect", locale.IsEnglish ? 1 : 0);
        LeftBox.Get<Animator>()?.Play(locale.IsEnglish ? "Chosen" : "Left");
        RightBox.Get<Animator>()?.Play(locale.IsEnglish ? "Left" : "Chosen");
        ContinueText.setText(ContinueIn(locale), locale);
    }

    private void OnContinueBtnClick()
    {
        StackManager.Instance.isContinuebuttonClickedOnALD = true;
        Press(() =>
        {
            StackManager.Instance.Close();
            Take(chosen);
        });
    }

    /// <summary>There is no way back: the game needs a language.</summary>
    public void GoBack(bool ignoreTouch)
    {
        if (StackManager.Instance.isContinuebuttonClickedOnALD) StackManager.Instance.Close();
    }
}
