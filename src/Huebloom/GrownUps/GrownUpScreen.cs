using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The gate before everything that is meant for grown-ups: it asks for four number words as digits, or for a small sum.
/// <see cref="Ask"/> opens it and says what lies behind it.
/// </summary>
public sealed partial class GrownUpScreen : Popup, IEachFrame
{
    private const float SecondsUntilOpen = 0.2f, SecondsUntilShake = 0.1f, SecondsOfShake = 1, SecondsBetweenDigits = 0.06f;

    // A grown-up has typed a right digit by then. A toddler who has hit the button is back at the games.
    private const float Patience = 30;

    [Part] private Node grownUpSectionText = null!;
    [Part] private Node grownUpSectionAnswer = null!;
    [Part] private Label RandomPassword = null!;
    [Part] private Label RandomPassword_English = null!;
    [Part] private Node MiniText = null!;
    [Part] private Label Equation = null!;
    [Part] private Node Boxes = null!;
    [Part("Boxes/*")] private Node[] passwordText = [];
    [Part("InputBack")] private Node backBtn = null!;

    private GateQuestion question = new("");
    private string combinedpassword = "";
    private bool isWrong;

    /// <summary>The answer was right.</summary>
    private bool DoesCodeMatch;

    private static LocaleManager Languages => LocaleManager.Instance;

    /// <summary>Opens the gate. Who passes it finds this behind it.</summary>
    public static void Ask(ScreenToOpen target)
    {
        ConstantData._ScreenToOpen.Value = target;
        StackManager.Instance.SpawnUIScreen("GrownUpScreen");
    }

    protected override void OnEnable()
    {
        GameUIController.Instance.UpdateMainMenuSafeAreaAlpha(0, false);
        World.Keys.Set("LaunchCountUpdate", World.Keys.GetInt("LaunchCountUpdate") + 1);
        ShowQuestion();
        WaitAnew();
    }

    private void WaitAnew() => CallAnew(CloseInvoke, Patience);

    // Only now is the wish to let another child play granted or taken back: the gate is gone, whichever way.
    protected override void OnDisable()
    {
        Narrator.Present?.Hush();
        if (ConstantData._ScreenToOpen == ScreenToOpen.ChangeUser)
        {
            if (DoesCodeMatch) UserChangebtnMainScreen.Instance?.OnSuccessfulPasswordMatch();
            else UserChangebtnMainScreen.Instance?.OnWrongPassword();
        }
        if (!MainScreen.isOpen) GameUIController.Present?.UpdateMainMenuSafeAreaAlpha(1, true);
    }

    private void ShowQuestion()
    {
        var kind = GateQuestion.Kind;
        if (kind == GateQuestionKind.Words && ConstantData._ScreenToOpen == ScreenToOpen.WoodenToyStore) kind = GateQuestionKind.Plus;
        question = GateQuestion.Ask(kind);
        bool isSum = question.Text != null;
        grownUpSectionAnswer.Active = isSum && LocaleManager.IsEnglish;
        grownUpSectionText.Active = !grownUpSectionAnswer.Active;
        RandomPassword.Node.Active = RandomPassword_English.Node.Active = MiniText.Active = !isSum;
        Equation.Node.Active = isSum;
        Equation.Text = question.Text ?? "";
        // Each digit stands below its word; numbers are written from the left everywhere.
        Boxes.IsReversed = !isSum && Languages.currentLocale.IsRightToLeft;
        if (!isSum) ShowWords(Languages.currentLocale, Languages.GetLocaleFromCode(Languages.getSystemLanguageCode())!);
        ShowDigits();
    }

    // Also in the language of the computer: who helps out may not read that of the game.
    private void ShowWords(Locale ofGame, Locale ofComputer)
    {
        RandomPassword.setText(question.WordsIn(ofGame), ofGame);
        RandomPassword_English.Node.Active = !ofComputer.Equals(ofGame);
        RandomPassword_English.setText($"( {question.WordsIn(ofComputer)} )", ofComputer);
    }

    public void EachFrame()
    {
        for (var key = Key.D0; key <= Key.D9; key++)
            if (World.Input.WentDown(key))
            {
                OnNumberClick((key - Key.D0).ToString());
                return;
            }
        if (World.Input.WentDown(Key.Backspace)) OnInputBack();
    }

    private void OnNumberClick(string num)
    {
        AudioManager.Instance.PlayButtonClickSound();
        if (combinedpassword.Length == question.Answer.Length) return;
        combinedpassword += num;
        ShowDigits();
        if (question.Answer.StartsWith(combinedpassword, StringComparison.Ordinal)) WaitAnew();
        if (combinedpassword == question.Answer) RunAnew(Match(), nameof(Match));
        else if (combinedpassword.Length == question.Answer.Length) Run(Wrong());
    }

    private void OnInputBack()
    {
        AudioManager.Instance.PlayButtonClickSound();
        if (!isWrong) DeleteDigit();
    }

    private void DeleteDigit()
    {
        if (combinedpassword == "") return;
        combinedpassword = combinedpassword[..^1];
        ShowDigits();
    }

    /// <summary>Each digit in its box, and a line under those that are still to come.</summary>
    private void ShowDigits()
    {
        for (int i = 0; i < passwordText.Length; i++)
        {
            passwordText[i].Active = i < question.Answer.Length;
            passwordText[i].GetBelow<Label>()?.Text = i < combinedpassword.Length ? combinedpassword[i].ToString() : "";
            passwordText[i].Child("Line")?.Active = i >= combinedpassword.Length;
        }
        backBtn.Active = combinedpassword != "";
    }

    // The last digit is seen first. An answer that is given while input is locked counts when the lock ends.
    private IEnumerator<Wait> Match()
    {
        yield return SecondsUntilOpen;
        yield return Until(() => InputController.canInput);
        if (combinedpassword == question.Answer) LetThrough();
    }

    private IEnumerator<Wait> Wrong()
    {
        isWrong = true;
        yield return SecondsUntilShake;
        foreach (var box in passwordText) box.Shake(new(6, 3), SecondsOfShake);
        yield return SecondsOfShake;
        while (combinedpassword != "")
        {
            AudioManager.Instance.PlayButtonClickSound();
            DeleteDigit();
            yield return SecondsBetweenDigits;
        }
        isWrong = false;
    }

    private void AskForHelp()
    {
        if (LocaleManager.IsEnglish) Narrator.Praise("please_ask_an_adult_for_help");
    }

    private void OnCloseButtonPressed() => Press(CloseInvoke, 0);
}
