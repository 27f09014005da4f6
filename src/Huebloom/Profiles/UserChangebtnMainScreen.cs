using Huebloom.Engine;

namespace Huebloom;

/// <summary>The home screen's badge with the name of the child who plays. A touch lists all children; a grown-up must agree to a change.</summary>
public sealed class UserChangebtnMainScreen : Component, IEachFrame
{
    private const int OrderWhenOpen = 7;

    private static readonly Registered<UserChangebtnMainScreen> instance = new();

    [Part(".")] private Dropdown DropDownBtn = null!;
    [Part("Dropdown List")] private Node list = null!;
    [Part("Img-BlackBG")] private Node Img_BlackBG = null!;

    private List<string> userName = [];
    private string NewUser = "";

    public static UserChangebtnMainScreen? Instance => instance.Value;

    /// <summary>The list is open.</summary>
    public bool IsBlackBgON => Img_BlackBG.Active;

    /// <summary>Another child plays, or children were added, renamed or deleted: shows the badge if there is a choice, with the names as they are now.</summary>
    public static void Refresh()
    {
        MainScreen.Present?.CheckUserBtnOnOff();
        Instance?.LoadUserName();
    }

    protected override void OnCreate()
    {
        instance.Register(this);
        DropDownBtn.Clicked += OnOpened;
        DropDownBtn.Changed += OnDropDown_UserChange;
        Img_BlackBG.Get<Button>()?.Clicked += OnBlackBgClick;
    }

    protected override void OnEnable() => Hear(LocaleManager.OnLocaleChangedEvent, _ => LoadUserName());

    protected override void OnStart() => LoadUserName();

    protected override void OnDisable() => CloseList();

    /// <summary>Fills the list: the child who plays comes first.</summary>
    public void LoadUserName()
    {
        string current = UserDataManager.CurrentActiveFile;
        userName = [current, .. UserDataManager.Instance.LoadCreatedUserDataFromAddUser().Where(name => name != current)];
        DropDownBtn.Options = userName.ConvertAll(ProfileName.Shown);
        DropDownBtn.Value = 0;
    }

    /// <summary>A grown-up has agreed: the chosen child plays from now on.</summary>
    public void OnSuccessfulPasswordMatch()
    {
        GameUIController.Instance.OnSuccessUserChange();
        UserContainEdit.LetPlay(NewUser, isFromStart: false);
    }

    public void OnWrongPassword() => DropDownBtn.Value = 0;

    /// <summary>Escape closes the list without a choice.</summary>
    public void OnEscapedPressed()
    {
        CloseList();
        InputController.Instance.DisableInputForDelay(0.8f);
        CallLater(StackManager.Instance.EventFireForScreenChange, 0.4f);
    }

    // A touch on the child who plays already closes the list and changes nothing.
    public void EachFrame()
    {
        if (IsBlackBgON && !DropDownBtn.IsOpen) CloseList();
    }

    private void OnOpened()
    {
        if (IsBlackBgON) return;
        AudioManager.Instance.PlayButtonClickSound();
        StackManager.Instance.PushScreen(list);
        Img_BlackBG.Active = true;
        Node.Order = OrderWhenOpen;
    }

    private void OnDropDown_UserChange(int userIndex)
    {
        if (!IsBlackBgON) return;
        NewUser = userName[userIndex];
        CloseList();
        AudioManager.Instance.PlayButtonClickSound();
        GrownUpScreen.Ask(ScreenToOpen.ChangeUser);
    }

    private void OnBlackBgClick()
    {
        if (!IsBlackBgON || !InputController.canInput) return;
        InputController.Instance.DisableInputForDelay(0.5f);
        CloseList();
    }

    private void CloseList()
    {
        if (!IsBlackBgON) return;
        Img_BlackBG.Active = false;
        Node.Order = null;
        StackManager.Instance.TakeOff(list);
        DropDownBtn.Close();
    }
}

/// <summary>Leads Escape from the open list of children back to its badge.</summary>
public sealed class UserListWayBack : Component, IOwnWayBack
{
    public void GoBack(bool ignoreTouch) => UserChangebtnMainScreen.Instance?.OnEscapedPressed();
}
