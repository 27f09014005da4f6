using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Puts each shape on its silhouette.</summary>
internal sealed class WaterSlideChild : Child<Mode_WaterSlide>
{
    public override Gesture? Next() =>
        Seen<SlideShape>().FirstOrDefault(shape => !shape.IsPlaced) is { } shape
            ? Gesture.Carry(shape, Seen<SlidePlace>().First(place => place.Wanted == shape.Info))
            : null;
}
