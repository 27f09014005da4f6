using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Hits whatever Pipkin asks for.</summary>
internal sealed class HammerChild : Child<Mode_Hammer>
{
    private int levels, score;

    private Hammer_MainPanel Panel => Game.Node.GetBelow<Hammer_MainPanel>()!;

    // The count begins anew with each level.
    public override object? Level
    {
        get
        {
            if (Panel.currentScore < score) levels++;
            score = Panel.currentScore;
            return levels;
        }
    }

    public override Gesture? Next() =>
        Panel.isGameActive && Seen<ShapeRingControllerHammer>().FirstOrDefault(ring => ring.IsUp && ring.currentShape == Panel.currentTargetShape) is { } ring
            ? Gesture.Touch(ring)
            : null;
}
