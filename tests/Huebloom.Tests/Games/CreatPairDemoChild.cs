using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Draws a line from a thing to its twin.</summary>
internal sealed class CreatPairDemoChild : Child<CreatPairDemo>
{
    public override Gesture? Next() =>
        Seen<PairRing>().FirstOrDefault(ring => !ring.IsJoined) is { } ring ? Gesture.Carry(ring, Seen<PairRing>().Last(twin => twin.Thing == ring.Thing)) : null;
}
