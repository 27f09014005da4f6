using Huebloom.Engine;

namespace Huebloom;

/// <summary>Stands where a game is still being built: its card swings in the wind, and the way home is the same as from every game.</summary>
public sealed class StandInGame : PlayScreen
{
    private const float SecondsBehindCurtain = 1.2f;

    [Part] private Image Picture = null!;
    [Part] private Label Title = null!;

    protected override void Begin()
    {
        Picture.Picture = World.Pictures.Get("ui/cards/" + Card.Name);
        Title.setTextWithID("ui_game_" + Card.Name);
        LetIn(SecondsBehindCurtain);
    }
}
