using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Home;

/// <summary>Goes through one of the doors, and chooses a game there.</summary>
internal sealed class HomeChild : Child<MainScreen>
{
    public override Gesture? Next()
    {
        var known = Game.Node.AllBelow<ModeButton>().Where(card => card.Node.Active && IsKnown(card.Game)).ToArray();
        var seen = known.Where(card => card.Node.Shown).ToArray();
        if (seen.Length > 0) return Gesture.Touch(seen[Random.Next(seen.Length)]);
        if (known.Length == 0) return null;
        var door = Game.currentGamePlayButtonStatus == GamePlayButtonStatus.Home ? Game.Node.Below(DoorTo(known[Random.Next(known.Length)].Game.View)) : Game.HomeButton;
        return door == null ? null : Gesture.Touch(door);
    }

    private static string DoorTo(GamePlayButtonStatus view) => view == GamePlayButtonStatus.Funs ? "Btn-Fun" : $"Btn-{view}";
}
