using Huebloom.Engine;

namespace Huebloom;

/// <summary>A popup in which a grown-up writes a child's name.</summary>
public abstract class NamePopup : Popup
{
    private const float ErrorSeconds = 1;

    [Part] protected TextField InputField = null!;
    [Part("Btn-Confirm")] protected Button Confirm = null!;
    [Part("Txt_Errormsg")] protected Node ErrorMsg = null!;

    protected override void OnStart()
    {
        InputField.Allows = ProfileName.IsAllowed;
        OnStartInputField();
        InputField.StartEditing();
    }

    protected virtual bool CanHave(string name) => UserDataManager.Instance.IsNameFree(name);

    /// <summary>Does what the popup is for, and closes it.</summary>
    protected abstract void Accept(string name);

    /// <summary>The name can't be had.</summary>
    protected virtual void Refuse() { }

    // The name is read from the field itself, as it stands now.
    protected void OnConfirm()
    {
        AudioManager.Instance.PlayButtonClickSound();
        string name = ProfileName.Clean(InputField.Text);
        if (name == "") return;
        if (CanHave(name))
        {
            Accept(name);
            return;
        }
        Refuse();
        Run(ShowError());
        InputField.StartEditing();
    }

    protected void OnStartInputField() => Confirm.Interactable = !string.IsNullOrWhiteSpace(InputField.Text);

    // Enter says yes, too; a touch elsewhere only ends the writing.
    protected void OnEnterFieldEnd()
    {
        if (World.Input.WentDown(Key.Enter) || World.Input.WentDown(Key.KeypadEnter)) OnConfirm();
    }

    protected void OnCloseBtnClick() => Press(CloseInvoke, 0.2f);

    private IEnumerator<Wait> ShowError()
    {
        ErrorMsg.Active = true;
        yield return ErrorSeconds;
        ErrorMsg.Active = false;
    }
}
