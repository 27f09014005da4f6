using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets grown-ups choose which games the home screen offers the child who plays: one tab for each kind, in which one game always stays.</summary>
public sealed class VisibleModeNew : Popup
{
    [Part("ColorsContent")] private Node colours = null!;
    [Part("ShapesContent")] private Node shapes = null!;
    [Part("FunContent")] private Node fun = null!;

    protected override void OnCreate()
    {
        foreach (var game in HomeGame.All) Template.Create("GrownUps/GameSwitch", PageOf(game.View))?.Get<ModeListner>()?.Show(game);
    }

    private Node PageOf(GamePlayButtonStatus kind) => kind switch
    {
        GamePlayButtonStatus.Colors => colours,
        GamePlayButtonStatus.Shapes => shapes,
        _ => fun,
    };

    private static void OnTab() => AudioManager.Instance.PlayButtonClickSound();

    public void OnModeButtonClick(ModeListner pressed)
    {
        AudioManager.Instance.PlayButtonClickSound();
        bool isLastOfItsKind = pressed.Node.Parent!.AllBelow<ModeListner>().Count(game => game.Togglevalue) == 1;
        if (!pressed.Togglevalue || !isLastOfItsKind) pressed.Toggle();
    }

    private void OncloseVisibleMode() => Press(CloseInvoke);
}
