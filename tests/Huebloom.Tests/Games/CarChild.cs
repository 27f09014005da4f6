using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Touches the lane on which the next thing comes that Pipkin asked for, and the road when it rests.</summary>
internal sealed class CarChild : Child<Mode_Car>
{
    public override object? Level => Game.currentLevel;

    public override Gesture? Next()
    {
        var car = Game.carController;
        if (Game.IsResting) return Gesture.Touch(Game.Node.Below($"Touch/lane_{car.currentLane}")!);
        var next = Seen<Obstacle>().Where(thing => thing is { isCorrect: true, IsFresh: true } && thing.Node.Centre.X > car.Node.Centre.X).MinBy(thing => thing.Node.Centre.X);
        return next == null || next.currentLane == car.currentLane ? null : Gesture.Touch(Game.Node.Below($"Touch/lane_{next.currentLane}")!);
    }
}
