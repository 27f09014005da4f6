using Huebloom.Engine;

namespace Huebloom;

/// <summary>A grown-up writes what sounds odd in a translation. The text stays until it has arrived.</summary>
public sealed class TranslationfeedbackPopup : LanguageScreen
{
    private const string Form = "/Kids_Comments/usercomments_kids.php";

    [Part] private TextField InputField = null!;
    [Part("Btn-Send")] private Button Send = null!;
    [Part("Txt_Errormsg")] private Node NotSent = null!;

    protected override void OnEnable()
    {
        InputField.Text = "";
        NotSent.Active = false;
        OnStartInputField();
    }

    private void OnStartInputField() => Send.Interactable = !string.IsNullOrWhiteSpace(InputField.Text);

    private void OnSendBtnClick() => Press(() =>
    {
        NotSent.Active = Send.Interactable = false;
        WebForm.Send(Form, InputField.Text, Languages.currentLocale.languageName, OnAnswer);
    }, 0.1f);

    private void OnAnswer(bool hasArrived)
    {
        if (Gone) return;
        if (hasArrived)
        {
            CloseInvoke();
            StackManager.Instance.SpawnUIScreen("ThanksPopup");
            return;
        }
        NotSent.Active = true;
        OnStartInputField();
    }

    private void OnCloseBtnClick() => Press(CloseInvoke, 0.1f);
}
