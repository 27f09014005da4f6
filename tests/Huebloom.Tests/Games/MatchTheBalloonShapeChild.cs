using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Carries each balloon to the place of its shape.</summary>
internal sealed class MatchTheBalloonShapeChild : Child<MatchTheBalloonShape>
{
    public override Gesture? Next() =>
        Seen<ShapeToy>().FirstOrDefault(toy => !toy.IsPlaced) is { } toy
            ? Gesture.Carry(toy, Seen<Silhouette>().First(place => place.Node.Name == toy.ShapeName))
            : null;
}
