using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Lays each part into a place of its form.</summary>
internal sealed class CreateShapesChild : Child<CreateShapes>
{
    public override Gesture? Next() =>
        Seen<ShapePart>().FirstOrDefault(part => !part.IsPlaced) is { } part
            ? Gesture.Carry(part, Seen<ShapePlace>().First(place => place.IsFree && place.Form == part.Form))
            : null;
}
