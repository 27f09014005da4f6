using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Garden;

/// <summary>Waits until Pipkin has arrived, carries the friends to whatever there is to see, taps this and that, and goes home after a while.</summary>
internal sealed class GardenChild : Child<BackGroundMoving>
{
    private int played;

    public override Gesture? Next()
    {
        if (!Game.Pipkin.CanBeCarried) return null;
        GardenThing[] things = [.. Seen<GardenThing>()];
        if (++played % 6 == 0 || things.Length == 0) return Gesture.Touch(Game.Node.Child("BackButton")!);
        var thing = things[Random.Next(things.Length)];
        var friend = Seen<GardenFriend>().FirstOrDefault();
        return played % 2 == 0 || friend == null ? Gesture.Touch(thing) : Gesture.Carry(friend.Node.Child("Tummy")!, thing.Node);
    }
}
