/*
 * Stores which kind of question the gate asks and shows a fixed example of it. OnEnable fills the
 * tabs from GateQuestion.Kind, and OnKind writes a newly chosen tab back to it. Both then call
 * ShowExample, which reads the stored kind again, so the example follows what is stored.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets grown-ups choose what the gate asks on this computer, and shows an example.</summary>
public sealed class ModifyGrownUpScreen : Popup
{
    [Part("Kinds")] private Tabs kinds = null!;
    [Part] private Label mainDefaultText = null!;
    [Part] private Label childDefaultText = null!;

    protected override void OnEnable()
    {
        // A tab's number is one less than its kind: kind 2 fills tab 1, and OnKind adds the 1
        // again. The two must change together.
        kinds.Fill((int)GateQuestion.Kind - 1);
        ShowExample();
    }

    private void OnKind(int number)
    {
        AudioManager.Instance.PlayButtonClickSound();
        GateQuestion.Kind = (GateQuestionKind)(number + 1);
        ShowExample();
    }

    private void ShowExample()
    {
        var languages = LocaleManager.Instance;
        Locale ofGame = languages.currentLocale, ofComputer = languages.GetLocaleFromCode(languages.getSystemLanguageCode())!;
        var example = GateQuestion.Kind switch
        {
            GateQuestionKind.Plus => GateQuestion.Sum(5, "+", 2),
            GateQuestionKind.Minus => GateQuestion.Sum(3, "-", 1),
            GateQuestionKind.Times => GateQuestion.Sum(2, "x", 3),
            _ => new GateQuestion("1234"),
        };
        // A sum is written from the left everywhere.
        if (example.Text != null) mainDefaultText.Text = example.Text;
        else mainDefaultText.setText(example.WordsIn(ofGame), ofGame);
        // Digits and signs need no translation, and the same language twice would only repeat the
        // line above.
        childDefaultText.Node.Active = example.Text == null && !ofComputer.Equals(ofGame);
        childDefaultText.setText($"( {example.WordsIn(ofComputer)} )", ofComputer);
    }

    private void onCloseButtonClick() => Press(CloseInvoke);
}
