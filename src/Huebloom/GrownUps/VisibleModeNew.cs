using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets grown-ups choose which games the home screen offers the child who plays: one tab for each kind, in which one game always stays.</summary>
public class VisibleModeNew : Popup
{
    [Part("ColorsContent")] protected Node Colours = null!;
    [Part("ShapesContent")] protected Node Shapes = null!;
    [Part("FunContent", Optional = true)] private Node fun = null!;

    protected override void OnCreate()
    {
        foreach (var game in HomeGame.All) Template.Create("GrownUps/GameSwitch", PageOf(game))?.Get<ModeListner>()?.Show(game);
    }

    protected virtual Node PageOf(HomeGame game) => game.View switch
    {
        GamePlayButtonStatus.Colors => Colours,
        GamePlayButtonStatus.Shapes => Shapes,
        _ => fun,
    };

    protected void OnTab() => AudioManager.Instance.PlayButtonClickSound();

    /// <summary>So many games of a page are still seen that one more can be hidden.</summary>
    protected virtual bool CanHideOneMore(Node page) => page.AllBelow<ModeListner>().Count(game => game.Togglevalue) > 1;

    public virtual void OnModeButtonClick(ModeListner pressed)
    {
        AudioManager.Instance.PlayButtonClickSound();
        if (!pressed.Togglevalue || CanHideOneMore(pressed.Node.Parent!)) pressed.Toggle();
    }

    protected void OncloseVisibleMode() => Press(CloseInvoke);
}
