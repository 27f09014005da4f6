using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Touches a fish that looks like what Pipkin thinks of, and everything that is fun.</summary>
internal sealed class FishingChild : Child<FishingMode_GamePlay>
{
    private int questions;
    private bool wasFun;

    // A level is a question with the fun that follows.
    public override object? Level
    {
        get
        {
            if (wasFun && !Game.isFunLevel) questions++;
            wasFun = Game.isFunLevel;
            return questions;
        }
    }

    public override Gesture? Next() =>
        Game.CanCatch && Seen<FishController>().LastOrDefault(fish => fish.CanBeCaught && (Game.isFunLevel || fish.Kind == Game.RightAnswer)) is { } fish
            ? Gesture.Touch(fish)
            : null;
}
