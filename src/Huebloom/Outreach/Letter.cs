using Huebloom.Engine;

namespace Huebloom;

/// <summary>A grown-up writes to the makers of the game. The text stays until it has arrived.</summary>
public sealed class Letter : Popup
{
    /// <summary>What on the makers' web page takes it.</summary>
    public string Form = "";

    /// <summary>Called when the letter has arrived.</summary>
    public Handler? Arrived { get; set; }

    [Part] private TextField InputField = null!;
    [Part("Btn-Send")] private Button Send = null!;
    [Part("Txt_Errormsg")] private Node NotSent = null!;
    private bool isOnItsWay;

    protected override void OnEnable()
    {
        InputField.Text = "";
        NotSent.Active = false;
        OnText();
    }

    private void OnText() => Send.Interactable = !isOnItsWay && !string.IsNullOrWhiteSpace(InputField.Text);

    private void OnSend() => Press(() =>
    {
        isOnItsWay = true;
        NotSent.Active = false;
        OnText();
        WebForm.Send(Form, InputField.Text, LocaleManager.Instance.currentLocale.languageName, OnAnswer);
    }, 0.1f);

    private void OnAnswer(bool hasArrived)
    {
        if (Gone) return;
        isOnItsWay = false;
        NotSent.Active = !hasArrived;
        OnText();
        if (hasArrived) Arrived?.Call();
    }
}
