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
    [Part("Btn-Close")] private Button btnClose = null!;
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
        ConstantData.isNewUserLoaded.Value = true;
        CallLater(ResetBoolOfNewUserLoaded, 0.5f);
        AddRow(UserName);
        SetScrollPosition(1);
    }

    /// <summary>Deletes a child with all it has won. When it was playing, the oldest one plays on.</summary>
    public void Delete(UserContainEdit child)
    {
        if (!Store.OnDeleteXml(child.Node.Name))
        {
            SayThatNothingIsKept();
            return;
        }
        child.Node.Destroy();
        if (Store.CheckUsersCount() == 1) UserDataManager.AreChildrenNamed = false;
        Rows.Find(row => row.IsPlaying)?.SetUserAfterDelete();
        SetScrollPosition(PlaceOfCurrent());
    }

    /// <summary>A change could not be written. After a while the list says so only if that is still the case.</summary>
    public void SayThatNothingIsKept()
    {
        ShowBelowList(canKeep: false);
        CallAnew(LookBelowListAgain, SecondsToRead);
    }

    /// <summary>Every row shows whether its child plays.</summary>
    public void ShowWhoPlays() => Rows.ForEach(row => row.ShowWhetherPlaying());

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
        LinkForKeys();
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

    private void ResetBoolOfNewUserLoaded() => ConstantData.isNewUserLoaded.Value = false;

    private static void Share() => NativeShareController.Instance.onNativeShare("General", "");

    // The way of the arrow keys: along the rows, from the first up to the buttons above, from the last down to the one below.
    private void LinkForKeys()
    {
        var rows = Rows;
        for (int i = 0; i < rows.Count; i++)
        {
            var (row, above, below) = (rows[i], i > 0 ? rows[i - 1] : null, i < rows.Count - 1 ? rows[i + 1] : null);
            Link(row.toggle, above?.Delete ?? Addbtn, row.Edit, above?.toggle ?? btnClose, below?.toggle ?? btnShare);
            Link(row.Edit, row.toggle, row.Delete, above?.Edit ?? Addbtn, below?.Edit ?? btnShare);
            Link(row.Delete, row.Edit, below?.toggle ?? btnShare, above?.Delete ?? Addbtn, below?.Delete ?? btnShare);
        }
        if (rows is not [var first, ..]) return;
        var last = rows[^1];
        Link(btnClose, btnShare, Addbtn, btnClose, first.toggle);
        Link(btnShare, last.Delete, Addbtn, last.toggle, btnShare);
        Link(Addbtn, btnClose, first.toggle, Addbtn, first.toggle);
    }

    private static void Link(Selectable control, Selectable left, Selectable right, Selectable up, Selectable down) =>
        (control.Left, control.Right, control.Up, control.Down) = (left, right, up, down);
}
