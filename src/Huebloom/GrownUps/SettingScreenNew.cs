using Huebloom.Engine;

namespace Huebloom;

/// <summary>The grown-ups' page of settings: here they come to the list of children.</summary>
public sealed class SettingScreenNew : Component
{
    [Part] private Label Txt_UserName = null!;

    protected override void OnEnable()
    {
        UserContainEdit.OnChangeUser.Add(OnUserChange);
        UpdateUser.OnEditUserDetails.Add(OnEditUserDetails);
        OnUserChange(UserDataManager.CurrentActiveFile, true);
    }

    protected override void OnDisable()
    {
        UserContainEdit.OnChangeUser.Remove(OnUserChange);
        UpdateUser.OnEditUserDetails.Remove(OnEditUserDetails);
    }

    private void OnUserChange(string profileName, bool DoPlayBGSound) =>
        Txt_UserName.Text = World.Keys.GetInt("IsFirstTimeUserAdd") == 1 ? $"( {profileName} )" : "";

    private void OnEditUserDetails(string newUserName, string OldUserName)
    {
        if (UserDataManager.CurrentActiveFile == OldUserName) OnUserChange(newUserName, true);
    }

    private void OnAddUser()
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayButtonClickSound();
        StackManager.Instance.SpawnUIScreen("AddUpdateUserDetail");
    }

    private void OnCloseBtnClicked()
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayButtonClickSound();
        StackManager.Instance.OnBackButtonPressed(false);
    }
}
