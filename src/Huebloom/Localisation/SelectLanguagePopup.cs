using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>All languages, each by its own name in its own script, those of the family's country first.</summary>
public sealed class SelectLanguagePopup : LanguageScreen, IResized, IOwnWayBack
{
    private const string India = "IN";
    private const float Margin = 10;

    [Part] private Label Title = null!;
    [Part] private Label title_filtered = null!;
    [Part] private Label title_All = null!;
    [Part] private GridLayout Content_Filtered = null!;
    [Part] private GridLayout Content_All = null!;
    [Part] private ScrollView ScrollParent = null!;
    [Part] private LanguageBlock CloneObject = null!;
    [Part("btnContinue/Text")] private Label ContinueText = null!;
    [Part("QuickButtons")] private Node quickButtons = null!;
    [Part] private LanguageBlock btnOtherLang = null!;
    [Part] private LanguageBlock btnEnglishLang = null!;
    [Part("Feedbackbtn")] private Node translationFeedback = null!;
    [Part] private Node topShadow = null!;
    [Part] private Node bottomShadow = null!;

    private readonly List<LanguageBlock> blocks = [];
    private Locale chosen = Locale.English;

    private static bool IsFirstChoice => SelectLangugaeFromSystemLangaugeController.Present?.IsFirstChoice == true;

    /// <summary>A way to the list begins: the typefaces of all languages take a while.</summary>
    public static void Prepare()
    {
        World.Current.Fonts.Prepare();
        StackManager.Instance.Prepare(nameof(SelectLanguagePopup));
    }

    protected override void OnEnable() => World.Keys.Set("ShowChangeLanguageButtonHelp", 2);

    protected override void OnDisable() => World.Keys.Set("LanguageDetectionCompleted", 1);

    protected override void OnStart()
    {
        var own = Languages.GetLocaleFromCode(LocaleManager.DeviceSystemLanguage) ?? Locale.English;
        translationFeedback.Active = !LocaleManager.IsEnglish && Addresses.Has("messages");
        quickButtons.Active = IsFirstChoice && !own.IsEnglish;
        btnOtherLang.Show(own);
        btnEnglishLang.Show(Locale.English);
        FillLanguagesButtons();
        Resized();
        Choose(quickButtons.Active ? own : Languages.currentLocale);
        CallLater(ScrollToSelectedItem, 0.1f);
    }

    // Escape also ends the first choice of a language.
    public void GoBack(bool ignoreTouch)
    {
        StackManager.Instance.CloseWindow();
        if (!ignoreTouch) SelectLangugaeFromSystemLangaugeController.Present?.SetPrefsForSelectLanguageFlow();
    }

    private void FillLanguagesButtons()
    {
        var current = Languages.currentLocale;
        var suggested = Languages.SuggestedLocales.ToList();
        var others = Languages.locales.Except(suggested);
        if (suggested.Count > 0) others = others.OrderBy(locale => locale.languageName, StringComparer.Ordinal);
        Add(suggested, Content_Filtered);
        Add(others.OrderBy(locale => locale == current ? 0 : locale.IsEnglish ? 1 : 2), Content_All);
        foreach (var part in new Component[] { title_filtered, Content_Filtered, title_All }) part.Node.Active = suggested.Count > 0;
        CloneObject.Node.Active = false;
    }

    private void Add(IEnumerable<Locale> locales, GridLayout group)
    {
        foreach (var locale in locales)
        {
            var block = CloneObject.Node.Copy(group.Node).Get<LanguageBlock>()!;
            block.Show(locale);
            blocks.Add(block);
        }
    }

    /// <summary>Five languages stand in a row, more on a very wide window; a high window gives them more room.</summary>
    public void Resized()
    {
        float width = ScrollParent.Node.Size.X - 2 * Margin;
        int columns = Math.Max(5, (int)(width / 210));
        var cell = new Vector2((width - (columns - 1) * Content_All.Spacing.X) / columns, Node.Size.Y > 750 ? 88 : 66);
        (Content_All.Cell, Content_Filtered.Cell, Content_All.Columns, Content_Filtered.Columns) = (cell, cell, columns, columns);
    }

    private void OnButtonLanguageItemClick(LanguageBlock block) => Pick(block.Locale, Choose);

    // Everything speaks the chosen language at once, so that whoever reads it sees that it is the right one.
    private void Choose(Locale locale)
    {
        chosen = locale;
        foreach (var block in blocks.Append(btnOtherLang).Append(btnEnglishLang)) block.Mark(block.Locale == locale);
        Title.setText(TextIn("txtSelectLanguage"), locale);
        title_filtered.setText(TextIn(Languages.Country == India ? "title_IndianLanguages" : "txt_SuggestedLanguages"), locale);
        title_All.setText(TextIn("title_OtherLanguages"), locale);
        ContinueText.setText(ContinueIn(locale), locale);
    }

    private string TextIn(string id) => Languages.GetTextFromIDByLocaleCode(id, chosen.languageLocale);

    private void ScrollToSelectedItem()
    {
        if (blocks.Find(block => block.Locale == chosen) is { } block) ScrollParent.Centre(block.Node);
    }

    private void OnScrollValueChanged(Vector2 position)
    {
        topShadow.Active = position.Y < 0.99f;
        bottomShadow.Active = position.Y > 0.01f;
    }

    private void OnContinueButtonClick() => Press(Continue);

    private void Continue()
    {
        bool isHere = SpokenLanguage.IsHere(chosen);
        if (SpokenLanguage.IsOutOfReach(chosen))
        {
            CommonPopup.Say("ui_connection_failed", chosen);
            return;
        }
        // While voices are fetched the list stays below, for a family that doesn't want to wait. At the first start it has done its work.
        if (isHere || IsFirstChoice) CloseInvoke();
        if (IsFirstChoice || !isHere || chosen != Languages.currentLocale) Take(chosen);
    }

    /// <summary>Closing the list without a choice is a choice, too, the first time: English.</summary>
    private void OnBackbuttonClicked() => Press(() =>
    {
        CloseInvoke();
        if (IsFirstChoice) Take(Locale.English);
    });

    private void onTranslationFeedbackButtonClicked() => Press(() => StackManager.Instance.SpawnUIScreen("TranslationFeedbackPopup"));
}
