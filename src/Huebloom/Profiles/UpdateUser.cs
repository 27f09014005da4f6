using Huebloom.Engine;

namespace Huebloom;

/// <summary>Gives a child another name.</summary>
public sealed class UpdateUser : NamePopup
{
    /// <summary>A child has a new name; the old one comes second.</summary>
    public static readonly SharedEvent<string, string> OnEditUserDetails = new();

    public string OldName { get; set; } = "";

    protected override void OnStart()
    {
        InputField.Text = ProfileName.Shown(OldName);
        base.OnStart();
    }

    protected override bool CanHave(string name) => IsUnchanged(name) || UserDataManager.Instance.CanBeRenamed(OldName, name);

    private bool IsUnchanged(string name) => name == ProfileName.Clean(ProfileName.Shown(OldName));

    protected override void Accept(string name)
    {
        if (IsUnchanged(name))
        {
            CloseInvoke();
            return;
        }
        if (UserDataManager.Instance.OnEditUserDetails(name, OldName))
        {
            UserDataManager.AreChildrenNamed = true;
            OnEditUserDetails.Raise(name, OldName);
            UserChangebtnMainScreen.Refresh();
        }
        else AddUpdateUserDetails.Instance?.SayThatNothingIsKept();
        CallLater(CloseInvoke, 0.1f);
    }
}
