using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The list of children, for grown-ups: one row a child, to let it play, change its name or delete it. The newest is on top.</summary>
public sealed class AddUpdateUserDetails : Popup, IResized
{
    private const int MostChildren = 20, RowsInView = 3;
    private const float RowHeight = 100, PeepOfRowAbove = 25, SecondsToRead = 8;

    private static readonly Registered<AddUpdateUserDetails> instance = new();

    [Part] private Node Container = null!;
    [Part] private Node Bar = null!;
    [Part] private Button Addbtn = null!;
    [Part("Btn-Share")] private Button btnShare = null!;
    [Part("Img-BlackHelp")] private Node HintImage = null!;
    [Part] private Node txt_MaxLimit = null!;
    [Part] private Node txt_NotKept = null!;

    public static AddUpdateUserDetails? Instance => instance.Value;

    private static UserDataManager Store => UserDataManager.Instance;

    private List<UserContainEdit> Rows => Container.Children.Select(row => row.Get<UserContainEdit>()!).ToList();

    protected override void OnCreate() => instance.Register(this);

    protected override void OnStart()
    {
        btnShare.Node.Active = GameUIController.Instance.IsNativeShareEnable;
        foreach (string name in Store.LoadCreatedUserDataFromAddUser()) AddRow(name);
        SetScrollPosition(PlaceOfCurrent());
        HintImage.Active = !UserDataManager.AreChildrenNamed && Addbtn.Node.Active;
    }

    public void Resized() => ScrollTo(PlaceOfCurrent());

    public void OnAddBtnCLicked() => Press(() =>
    {
        DestroyHelp();
        StackManager.Instance.SpawnUIScreen("AddUser");
    }, 0);

    public void DestroyHelp() => HintImage.Active = false;

    public void onCloseBtn() => Press(CloseInvoke, 0.1f);

    public void onShareBtnClick(Node currentButton)
    {
        GameUIController.Instance.Object_Scale_Animation(currentButton);
        Press(Share, 0.3f);
    }

    /// <summary>Adds a child, who plays from then on.</summary>
    public void OnCreateNewUserProfile(string UserName)
    {
        if (!Store.CreateNewUserXML(UserName))
        {
            SayThatNothingIsKept();
            return;
        }
        UserDataManager.AreChildrenNamed = true;
        AddRow(UserName);
        LetPlay(UserName);
        SetScrollPosition(1);
    }

    /// <summary>Deletes a child with all it has won. When it was playing, the oldest one plays on.</summary>
    public void Delete(UserContainEdit child)
    {
        bool wasPlaying = child.IsPlaying;
        if (!Store.OnDeleteXml(child.Node.Name))
        {
            SayThatNothingIsKept();
            return;
        }
        child.Node.Destroy();
        if (Store.CheckUsersCount() == 1) UserDataManager.AreChildrenNamed = false;
        if (wasPlaying) LetPlay(UserDataManager.CurrentActiveFile);
        SetScrollPosition(PlaceOfCurrent());
    }

    /// <summary>A change could not be written. After a while the list says so only if that is still the case.</summary>
    public void SayThatNothingIsKept()
    {
        ShowBelowList(canKeep: false);
        CallAnew(LookBelowListAgain, SecondsToRead);
    }

    /// <summary>This child plays from now on, and every row shows it.</summary>
    public void LetPlay(string name)
    {
        UserContainEdit.LetPlay(name, isFromStart: false);
        Rows.ForEach(row => row.ShowWhetherPlaying());
    }

    private void AddRow(string name)
    {
        if (StackManager.Instance.SpawnPrefabFromResources("Prefabs/UIscreens/UserContains", true) is not { } row) return;
        row.Name = name;
        row.SetParent(Container);
        row.Index = 0;
    }

    /// <summary>The row of the child who plays, counted from the top.</summary>
    private int PlaceOfCurrent() => Rows.FindIndex(row => row.IsPlaying) + 1;

    private void SetScrollPosition(int row)
    {
        ScrollTo(row);
        LookBelowListAgain();
        UserChangebtnMainScreen.Refresh();
        CallLater(UpdateDeleteButton, 0.5f);
    }

    private void LookBelowListAgain() => ShowBelowList(Store.CanKeep());

    // The button that adds a child, or why there is none.
    private void ShowBelowList(bool canKeep)
    {
        bool isFull = Rows.Count >= MostChildren;
        txt_NotKept.Active = !canKeep;
        txt_MaxLimit.Active = canKeep && isFull;
        Addbtn.Node.Active = canKeep && !isFull;
    }

    // A long list shows the row that matters near its top, with a peep of the one above, as far as the list goes.
    private void ScrollTo(int row)
    {
        float end = Math.Max(0, RowHeight * Rows.Count - Container.Parent!.Size.Y);
        Bar.Active = end > 0;
        if (row == 1 || row > RowsInView) Container.Position = new Vector2(0, Math.Clamp(RowHeight * (row - 1) - PeepOfRowAbove, 0, end));
    }

    private void UpdateDeleteButton() => Rows.ForEach(row => row.Delete.Interactable = Store.CheckUsersCount() != 1);

    private static void Share() => NativeShareController.Instance.ShareGame();
}
