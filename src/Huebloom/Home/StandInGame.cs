using Huebloom.Engine;

namespace Huebloom;

/// <summary>Stands where a game is still being built: its card swings in the wind, and the way home is the same as from every game.</summary>
public sealed class StandInGame : Component, IPlayMode
{
    private const float SecondsBehindCurtain = 1.2f, SecondsToClose = 0.7f;

    [Part] private Image Picture = null!;
    [Part] private Label Title = null!;

    protected override void OnStart()
    {
        if (Picture.Picture == null) Show(HomeGame.All.First(game => game.Screen == Node.Name));
        InputController.Instance.DisableInputForDelay(SecondsBehindCurtain);
    }

    public void Show(HomeGame game)
    {
        Picture.Picture = World.Pictures.Get("ui/cards/" + game.Name);
        Title.setTextWithID("ui_game_" + game.Name);
    }

    public IEnumerator<Wait> OnClose()
    {
        yield return SecondsToClose;
        Node.Destroy();
    }
}
