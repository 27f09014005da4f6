namespace Huebloom;

/// <summary>Asks for the name of another child.</summary>
public sealed class AddUser : NamePopup
{
    protected override bool Accept(string name)
    {
        if (AddUpdateUserDetails.Instance?.OnCreateNewUserProfile(name) == true)
        {
            CloseInvoke();
            return true;
        }
        InputField.Text = "";
        return false;
    }
}
