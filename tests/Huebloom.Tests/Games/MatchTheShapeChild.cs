using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Puts each thing on the silhouette of its shape.</summary>
internal sealed class MatchTheShapeChild : Child<MatchTheShape>
{
    public override Gesture? Next() =>
        Seen<ShapeToy>().FirstOrDefault(toy => !toy.IsPlaced) is { } toy
            ? Gesture.Carry(toy, Seen<Silhouette>().First(place => place.Node.Name == toy.ShapeName))
            : null;
}
