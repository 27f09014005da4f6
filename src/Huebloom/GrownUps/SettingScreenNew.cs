using Huebloom.Engine;

namespace Huebloom;

/// <summary>The grown-ups' page of settings: here they come to the list of children.</summary>
public sealed class SettingScreenNew : Popup
{
    [Part] private Label Txt_UserName = null!;

    protected override void OnEnable()
    {
        Hear(UserContainEdit.OnChangeUser, OnUserChange);
        Hear(UpdateUser.OnEditUserDetails, OnEditUserDetails);
        OnUserChange(UserDataManager.CurrentActiveFile, true);
    }

    private void OnUserChange(string profileName, bool DoPlayBGSound) =>
        Txt_UserName.Text = UserDataManager.AreChildrenNamed ? $"( {ProfileName.Shown(profileName)} )" : "";

    private void OnEditUserDetails(string newUserName, string OldUserName) => OnUserChange(UserDataManager.CurrentActiveFile, true);

    private void OnAddUser() => Press(() => StackManager.Instance.SpawnUIScreen("AddUpdateUserDetail"), 0);

    private void OnCloseBtnClicked() => Press(CloseInvoke, 0);
}
