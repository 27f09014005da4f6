using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>One child in the list of children: its name, who is awake because it plays, and the buttons to change and delete it.</summary>
public sealed class UserContainEdit : Component
{
    /// <summary>Another child plays: its name, and whether a list that was opened says so rather than a person.</summary>
    public static readonly SharedEvent<string, bool> OnChangeUser = new();

    /// <summary>The colour of the name of the child who plays, and of those who don't.</summary>
    public SKColor Playing, Waiting;

    [Part("Toggle")] public Toggle toggle = null!;
    [Part("Btn-Edit")] public Button Edit = null!;
    [Part("Btn-Delete")] public Button Delete = null!;
    [Part] private Label Txt_UserName = null!;

    private bool isFromStart;

    public bool IsPlaying => Node.Name == UserDataManager.CurrentActiveFile;

    protected override void OnEnable() => Hear(UpdateUser.OnEditUserDetails, OnEditUserDetails);

    protected override void OnStart()
    {
        Txt_UserName.Text = ProfileName.Shown(Node.Name);
        isFromStart = !ConstantData.isNewUserLoaded;
        toggle.On = IsPlaying;
        CallLater(EnableOnChangeUser, 0.2f);
    }

    /// <summary>Lets a child play from now on, with its own games, music and sound.</summary>
    public static void LetPlay(string name, bool isFromStart)
    {
        UserDataManager.CurrentActiveFile = name;
        UserDataManager.Instance.LoadCurrentUserData();
        UserDataManager.Instance.ToSetBoolValuesOfUsers();
        ConstantData.Instance.CheckToggleStatus();
        AudioManager.Instance.SetMusicStatus(UserDataManager.IsSwitchedOn("isMusicEnabled"));
        AudioManager.Instance.SetSoundStatus(UserDataManager.IsSwitchedOn("isSoundEnabled"));
        OnChangeUser.Raise(name, isFromStart);
    }

    public void ShowWhetherPlaying()
    {
        Txt_UserName.Colour = IsPlaying ? Playing : Waiting;
        toggle.On = IsPlaying;
    }

    /// <summary>The child who played was deleted: this one plays on.</summary>
    public void SetUserAfterDelete() => toggle.On = true;

    private void OnBoolChange(bool IsonToggle)
    {
        if (!isFromStart && InputController.canInput)
        {
            AudioManager.Instance.PlayButtonClickSound();
            InputController.Instance.DisableInputForDelay(0.5f);
        }
        if (IsonToggle)
        {
            LetPlay(Node.Name, isFromStart);
            AddUpdateUserDetails.Instance?.ShowWhoPlays();
        }
        else if (IsPlaying) toggle.On = true;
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

    private void EnableOnChangeUser() => isFromStart = false;
}
