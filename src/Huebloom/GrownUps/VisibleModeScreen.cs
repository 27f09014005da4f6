using Huebloom.Engine;

namespace Huebloom;

/// <summary>An earlier page of visible games, with two lists. A few games of each can be hidden; then the others can't be pressed.</summary>
public sealed class VisibleModeScreen : VisibleModeNew
{
    /// <summary>So many games of a list may be hidden.</summary>
    public int _maxDisableCountForColors = 3, _maxDisableCountForShapes = 4;

    /// <summary>The names of the games among the colours. All others lie among the shapes.</summary>
    public string[] ColorGames = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var game in HomeGame.All)
            if (game.Pack is AssetDeliveryGoogleController.mode_waterslideName or AssetDeliveryGoogleController.mode_fishingName)
                Node.Below(game.Name)!.Active = GameAssetManager.Instance.AssetBundles.Contains(game.Pack);
        ShowWhatCanBePressed();
    }

    protected override Node PageOf(HomeGame game) => ColorGames.Contains(game.Name) ? Colours : Shapes;

    protected override bool CanHideOneMore(Node page) =>
        page.AllBelow<ModeListner>().Count(game => !game.Togglevalue) < (page == Colours ? _maxDisableCountForColors : _maxDisableCountForShapes);

    public override void OnModeButtonClick(ModeListner pressed)
    {
        base.OnModeButtonClick(pressed);
        ShowWhatCanBePressed();
    }

    private void ShowWhatCanBePressed()
    {
        foreach (var page in new[] { Colours, Shapes })
            foreach (var game in page.AllBelow<ModeListner>())
                game.Node.Get<Button>()!.Interactable = !game.Togglevalue || CanHideOneMore(page);
    }
}
