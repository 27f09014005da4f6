using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Touches the things of the colour that is asked for or, where there is a basket, puts them into it.</summary>
internal sealed class SelectColorObjChild : Child<SelectColorObj>
{
    public override Gesture? Next()
    {
        if (Seen<CollectThing>().FirstOrDefault(thing => !thing.IsFound && thing.Colour == Game.RunningColor) is not { } wanted) return null;
        return Seen<Basket>().FirstOrDefault() is { } basket ? Gesture.Carry(wanted.Node, basket.Opening) : Gesture.Touch(wanted);
    }
}
