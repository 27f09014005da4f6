using Huebloom.Engine;

namespace Huebloom;

/// <summary>Gives a child another name.</summary>
public sealed class UpdateUser : NamePopup
{
    /// <summary>A child has a new name; the old one comes second. The current child still goes by its old name while this is told.</summary>
    public static readonly SharedEvent<string, string> OnEditUserDetails = new();

    public string OldName { get; set; } = "";

    protected override void OnStart()
    {
        InputField.Text = OldName;
        base.OnStart();
    }

    protected override bool Accept(string name)
    {
        if (!UserDataManager.Instance.OnEditUserDetails(name, OldName)) return false;
        UserDataManager.AreChildrenNamed = true;
        OnEditUserDetails.Raise(name, OldName);
        if (UserDataManager.CurrentActiveFile == OldName) UserDataManager.CurrentActiveFile = name;
        UserChangebtnMainScreen.Refresh();
        CallLater(CloseInvoke, 0.1f);
        return true;
    }
}
