using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>One child in the list of children: its name, who is awake because it plays, and the buttons to change and delete it.</summary>
public sealed class UserContainEdit : Component
{
    /// <summary>Another child plays: its name, and whether the program rather than a person says so.</summary>
    public static readonly SharedEvent<string, bool> OnChangeUser = new();

    /// <summary>The colour of the name of the child who plays, and of those who don't.</summary>
    public SKColor Playing, Waiting;

    [Part("Toggle")] public Toggle toggle = null!;
    [Part("Btn-Delete")] public Button Delete = null!;
    [Part] private Label Txt_UserName = null!;

    public bool IsPlaying => Node.Name == UserDataManager.CurrentActiveFile;

    protected override void OnEnable() => Hear(UpdateUser.OnEditUserDetails, OnEditUserDetails);

    protected override void OnStart()
    {
        Txt_UserName.Text = ProfileName.Shown(Node.Name);
        ShowWhetherPlaying();
    }

    /// <summary>Lets a child play from now on, with its own games, music and sound.</summary>
    public static void LetPlay(string name, bool isFromStart)
    {
        // Who plays already is not read again: on a full disk the last changes would be lost.
        if (name != UserDataManager.CurrentActiveFile || UserDataManager.StudentData == null)
        {
            UserDataManager.Instance.SaveWhatWasRefused();
            UserDataManager.CurrentActiveFile = name;
            UserDataManager.Instance.LoadCurrentUserData();
        }
        UserDataManager.Instance.ToSetBoolValuesOfUsers();
        ConstantData.Instance.CheckToggleStatus();
        AudioManager.Instance.SetMusicStatus(UserDataManager.IsSwitchedOn("isMusicEnabled"));
        AudioManager.Instance.SetSoundStatus(UserDataManager.IsSwitchedOn("isSoundEnabled"));
        OnChangeUser.Raise(name, isFromStart);
    }

    public void ShowWhetherPlaying()
    {
        Txt_UserName.Colour = IsPlaying ? Playing : Waiting;
        toggle.Fill(IsPlaying);
    }

    // Who plays already can't be switched off.
    private void OnBoolChange(bool IsonToggle)
    {
        InputController.Press();
        if (IsonToggle) AddUpdateUserDetails.Instance?.LetPlay(Node.Name);
        else ShowWhetherPlaying();
    }

    private void OnEditBtnClicked()
    {
        AudioManager.Instance.PlayButtonClickSound();
        StackManager.Instance.SpawnUIScreen("UpdateUser")?.Get<UpdateUser>()?.OldName = Node.Name;
    }

    private void DeleteUserAndData()
    {
        AudioManager.Instance.PlayButtonClickSound();
        if (UserDataManager.Instance.CheckUsersCount() < 2) return;
        StackManager.Instance.SpawnUIScreen("DeleteUser")?.Get<DeleteUserDataPopup>()?.ObjToDelete = this;
    }

    private void OnEditUserDetails(string newXmlName, string OldXmlName)
    {
        if (Node.Name == OldXmlName) Node.Name = Txt_UserName.Text = newXmlName;
    }
}
