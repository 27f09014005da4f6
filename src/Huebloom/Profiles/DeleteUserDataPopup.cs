using Huebloom.Engine;

namespace Huebloom;

/// <summary>Asks before a child is deleted with everything it has won.</summary>
public sealed class DeleteUserDataPopup : Popup
{
    [Part("Content/Text")] private Label Question = null!;

    /// <summary>The row of the child in question.</summary>
    public UserContainEdit? ObjToDelete { get; set; }

    protected override void OnStart()
    {
        string name = ProfileName.Shown(ObjToDelete?.Node.Name ?? "");
        Question.setText(LocaleManager.Instance.GetTextFromID("txtDeleteProfileConfirm").Replace("###", name), LocaleManager.Instance.currentLocale);
    }

    private void OnYesBtnClick() => Press(() =>
    {
        if (ObjToDelete.Alive()) AddUpdateUserDetails.Instance?.Delete(ObjToDelete);
        CloseInvoke();
    }, 0.1f);

    private void OnNoBtnClick() => Press(CloseInvoke, 0.2f);
}
