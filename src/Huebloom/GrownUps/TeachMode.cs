using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets grown-ups choose the shapes that the child who plays will trace, and begin at once.</summary>
public sealed class TeachMode : Popup, IOwnWayBack, IAppEvents
{
    /// <summary>Keys of the child's file: 1 while it traces the chosen shapes, and their names.</summary>
    public const string ModeKey = "teachmode", ShapesKey = "SelectedShape";

    private const float SecondsUntilGame = 1;

    [Part("Shapes/*")] private Toggle[] cards = [];
    [Part("TeachSwitch")] private Toggle istoggle = null!;

    /// <summary>None on a page where the shapes are only chosen.</summary>
    [Part("Btn-Start", Optional = true)] public Button? BtnStart;


    /// <summary>The names of the chosen shapes, in the order in which they were chosen.</summary>
    private readonly List<string> ShapeSelection = [];

    private static UserDataManager Child => UserDataManager.Instance;

    protected override void OnStart()
    {
        foreach (string name in GameUIController.StringToListConvert(UserDataManager.GetPrefsValueString(ShapesKey), '/'))
            if (Array.Find(cards, card => card.Node.Name == name) is { On: false } card)
            {
                card.Fill(true);
                ShapeSelection.Add(name);
            }
        istoggle.Fill(UserDataManager.GetPrefsValueInt(ModeKey) == 1);
        ShowWhetherReady();
        CallRepeatedly(LetOneMove, 1.2f, 0.4f);
    }

    private void ShowWhetherReady() => BtnStart?.Interactable = istoggle.On && ShapeSelection.Count > 0;

    private void LetOneMove() => cards.Pick().Node.Play("idle");

    private void OnShapeSelection(Toggle card)
    {
        AudioManager.Instance.PlayButtonClickSound();
        card.Node.Play("tab_click");
        ShapeSelection.Remove(card.Node.Name);
        if (card.On) ShapeSelection.Add(card.Node.Name);
        ShowWhetherReady();
    }

    private void ToggleSelectBtn()
    {
        AudioManager.Instance.PlayButtonClickSound();
        Save();
        ShowWhetherReady();
    }

    // Switched off, the game forgets about it, and the page remembers the shapes.
    private void Save()
    {
        Child.SetPrefsValue(ModeKey, istoggle.On && ShapeSelection.Count > 0 ? "1" : "0");
        if (ShapeSelection.Count > 0) Child.SetPrefsValue(ShapesKey, string.Concat(ShapeSelection.Select(name => name + "/")));
    }

    private void OnStartButtton()
    {
        if (InputController.Press(0.9f)) Run(Trace());
    }

    // The game opens from home as its card opens it; these pages go while the leaves are closed.
    private IEnumerator<Wait> Trace()
    {
        Save();
        var panel = Setting_Panel_New.Instance;
        var tracing = HomeGame.Find("TraceShape")!;
        MainScreen.Instance.Play(tracing);
        yield return SecondsUntilGame;
        if (panel != null) StackManager.Instance.TakeOff(panel.Node).Destroy();
        StackManager.Instance.TakeOff(Node).Destroy();
        InputController.Instance.DisableInput();
    }

    public void GoBack(bool ignoreTouch)
    {
        Save();
        StackManager.Instance.CloseWindow();
    }

    void IAppEvents.Paused(bool paused) => Save();

    void IAppEvents.Quitting() => Save();

    private void OnBackBtnPressed() => Press(CloseInvoke);
}
