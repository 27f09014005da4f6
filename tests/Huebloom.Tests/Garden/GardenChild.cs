using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Garden;

/// <summary>Waits until Pipkin has arrived, drops the friends on the toys that are free, taps this and that, and goes home after a while.</summary>
internal sealed class GardenChild : Child<BackGroundMoving>
{
    private int played;

    public override Gesture? Next()
    {
        if (!Game.Pipkin.CanBeCarried) return null;
        GardenThing[] things = [.. Seen<GardenThing>()];
        if (++played % 6 == 0 || things.Length == 0) return Gesture.Touch(Game.Node.Child("BackButton")!);
        var thing = things[Random.Next(things.Length)];
        GardenToy[] toys = [.. Seen<GardenToy>().Where(toy => toy.IsactivityFree)];
        var friend = Seen<GardenFriend>().FirstOrDefault(friend => friend is { Toy: null, CanBeCarried: true });
        return played % 2 == 0 || friend == null || toys.Length == 0
            ? Gesture.Touch(thing)
            : Gesture.Carry(friend.Node.Child("Tummy")!, toys[Random.Next(toys.Length)].Node.Child("Target")!);
    }
}
