using Huebloom.Engine;

namespace Huebloom;

/// <summary>The card of a game.</summary>
public sealed class ModeButton : Component
{
    [Part] private Image Picture = null!;
    [Part] private Label Title = null!;
    [Part] private PackIcons Icons = null!;

    public HomeGame Game { get; private set; } = HomeGame.All[0];

    /// <summary>The game can be played at once.</summary>
    public bool IsHere => Icons.IsHere;

    public void Show(HomeGame game)
    {
        Game = game;
        Node.Name = "Btn-" + game.Name;
        Picture.Picture = game.Picture;
        Title.setTextWithID("ui_game_" + game.Name);
        Icons.Pack = game.Pack;
    }

    /// <summary>Says whether the game is new, or must be fetched first.</summary>
    public void ShowNews() => Icons.Show(Game.IsNew);

    public void ShowStar() => Icons.Show(isNew: true);

    // A game that is not here yet is fetched; the next press plays it.
    private void OnPressed()
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayGameplayClickSound();
        if (IsHere)
        {
            Node.Play("Pressed");
            MainScreen.Instance.Play(Game);
            return;
        }
        InputController.Instance.LockFor(0.5f);
        if (PackStore.Instance.IsReachable) Icons.Fetch();
        else StackManager.Instance.SpawnUIScreen("NoInternetConnectionErrorPopup");
    }
}
