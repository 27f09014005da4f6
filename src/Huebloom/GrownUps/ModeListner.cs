using Huebloom.Engine;

namespace Huebloom;

/// <summary>A game on the page of visible games, with a tick while the child who plays sees it at home.</summary>
public sealed class ModeListner : Component
{
    private const float AlphaOfHidden = 0.45f;

    [Part] private Image Picture = null!;
    [Part] private Label Title = null!;
    [Part] private Node Checkmark = null!;

    private HomeGame game = HomeGame.All[0];

    /// <summary>The game is seen at home.</summary>
    public bool Togglevalue => game.Visible;

    public void Show(HomeGame shown)
    {
        game = shown;
        Node.Name = game.Name;
        Picture.Picture = game.Picture;
        Title.setTextWithID("ui_game_" + game.Name);
        ShowWhetherVisible();
    }

    private void OnPressed() => Node.GetAbove<VisibleModeNew>()?.OnModeButtonClick(this);

    public void Toggle()
    {
        UserDataManager.Instance.SetPrefsValue(game.HiddenKey, Togglevalue ? "1" : "0");
        ConstantData.Instance.CheckToggleStatus();
        ShowWhetherVisible();
    }

    private void ShowWhetherVisible()
    {
        Checkmark.Active = Togglevalue;
        Picture.Node.Alpha = Title.Node.Alpha = Togglevalue ? 1 : AlphaOfHidden;
    }
}
