using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Touches the balloons that are like the big one, and at last that one itself.</summary>
internal sealed class BalloonAndShapePopModeChild : Child<BalloonAndShapePopMode>
{
    public override Gesture? Next() =>
        Seen<BalloonExplosion>().FirstOrDefault(balloon => balloon.IsDown && balloon.Look == Game.CornderBalloonObj.Look) is { } found ? Gesture.Touch(found) : null;
}
