using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Lets the game be played with the keyboard alone. The first key that the help tells of turns this on, a finger or the mouse turns it off;
/// in between some control of the screen in front always has the focus.
/// </summary>
public sealed partial class KeyboardNavigationController : Singleton<KeyboardNavigationController>, IEachFrame
{
    // A popup has slid in by then.
    private const float SecondsUntilFocus = 0.6f;

    private static readonly Key[] Arrows = [Key.Left, Key.Right, Key.Up, Key.Down], Presses = [Key.Enter, Key.KeypadEnter, Key.Space];

    /// <summary>The keyboard is what is being used now.</summary>
    public static readonly Shared<bool> isKeyBoardNavigation = new(false);

    private Node? screen;
    private Selectable? focus;
    private bool isDropped;

    private static Selection Selection => World.Selection;

    protected override void OnCreate()
    {
        base.OnCreate();
        Selection.HearsKeys = false;
    }

    public void EachFrame()
    {
        // What a key would press behind Pipkin's leaves nobody sees.
        Selection.HearsKeys = isKeyBoardNavigation && !LoadingScreen_Vx.IsClosed;
        if (!isKeyBoardNavigation)
        {
            bool isPress = IsDown(Presses);
            if (isPress && ExplicitKeyboardNavigation.InFront?.PressOffered() == true) return;
            if (World.Input.WentDown(Key.Tab) || ((isPress || IsDown(Arrows)) && Selection.Current is not TextField { IsEditing: true })) TurnOn();
        }
        else if (IsFingerDown()) TurnOff();
        else KeepFocus();
    }

    /// <summary>Takes the focus away; the next key brings it back.</summary>
    public void ResetHighlightImageProperties()
    {
        if (!isKeyBoardNavigation) return;
        Selection.Clear();
        isDropped = true;
    }

    /// <summary>The keyboard is used again, as before a game that was played with the fingers. The screen in front gets the focus.</summary>
    public void TakeUp()
    {
        if (isKeyBoardNavigation) return;
        isKeyBoardNavigation.Value = true;
        isDropped = false;
        WatchConnection();
    }

    private void TurnOn()
    {
        TakeUp();
        Enter(StackManager.Instance.PeekScreen());
        // Tab leads on from a text that is being written.
        if (Selection.Current is TextField { IsEditing: true }) Selection.GoOn();
        else SelectFirst();
    }

    private void TurnOff()
    {
        isKeyBoardNavigation.Value = false;
        CancelCall(nameof(SelectFirst));
        if (Selection.Current is not TextField) Selection.Clear();
        focus = null;
        ForgetConnection();
    }

    private void KeepFocus()
    {
        if (World.Input.WentDown(Key.Escape)) ResetHighlightImageProperties();
        if (StackManager.Instance.PeekScreen() is { } front && front != screen) Enter(front);
        if (Selection.Current is { IsOn: true } current)
        {
            if (current != focus) Notice(current);
        }
        else if (IsDown(Arrows) || IsDown(Presses)) SelectFirst();
        else if (!isDropped && !IsCallPending(nameof(SelectFirst))) CallLater(SelectFirst, SecondsUntilFocus);
        ShowHelpOnce();
        ShowSign();
    }

    private void Enter(Node? front)
    {
        screen = Selection.Screen = front;
        isDropped = false;
        CancelCall(nameof(SelectFirst));
        if (front == null || Selection.Current?.Node.IsIn(front) != true) Selection.Clear();
    }

    private void SelectFirst()
    {
        isDropped = false;
        ExplicitKeyboardNavigation.InFront?.SelectFirstSelectable();
    }

    private void Notice(Selectable current)
    {
        focus = current;
        current.Node.GetAbove<ScrollView>()?.Centre(current.Node);
        ExplicitKeyboardNavigation.InFront?.LastSelected = current;
    }

    private static bool IsDown(Key[] keys)
    {
        foreach (var key in keys)
            if (World.Input.WentDown(key))
                return true;
        return false;
    }

    private static bool IsFingerDown()
    {
        var touches = World.Input.Touches;
        for (int i = 0; i < touches.Count; i++)
            if (touches[i].Phase == TouchPhase.Began)
                return true;
        return false;
    }
}
