namespace Huebloom;

/// <summary>Asks for the name of another child.</summary>
public sealed class AddUser : NamePopup
{
    protected override void Accept(string name)
    {
        AddUpdateUserDetails.Instance?.OnCreateNewUserProfile(name);
        CloseInvoke();
    }

    protected override void Refuse() => InputField.Text = "";
}
