using Huebloom.Engine;

namespace Huebloom;

/// <summary>Asks before a child is deleted with everything it has won.</summary>
public sealed class DeleteUserDataPopup : Component
{
    [Part("Content/Text")] private Label Question = null!;

    /// <summary>The row of the child in question.</summary>
    public UserContainEdit? ObjToDelete { get; set; }

    protected override void OnStart() =>
        Question.setText(LocaleManager.Instance.GetTextFromID("txtDeleteProfileConfirm").Replace("###", ObjToDelete?.Node.Name), LocaleManager.Instance.currentLocale);

    private void OnYesBtnClick()
    {
        if (!InputController.canInput || !ObjToDelete.Alive()) return;
        AudioManager.Instance.PlayButtonClickSound();
        AddUpdateUserDetails.Instance?.Delete(ObjToDelete);
        CallLater(CloseInvoke, 0.1f);
    }

    private void OnNoBtnClick()
    {
        AudioManager.Instance.PlayButtonClickSound();
        CallLater(CloseInvoke, 0.2f);
    }

    private static void CloseInvoke() => StackManager.Instance.OnBackButtonPressed(true);
}
