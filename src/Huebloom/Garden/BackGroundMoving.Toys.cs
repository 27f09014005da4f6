using Huebloom.Engine;

namespace Huebloom;

// The view moves so that a child sees the toy on which it has dropped a friend, with room for all that happens there.
public sealed partial class BackGroundMoving
{
    private const float SnapSeconds = 0.5f, Room = 100, RoomForProps = 250, RoomToSlide = 350;

    public void SnapObjectToScreenEdge(Node toy)
    {
        var (from, to) = View;
        float half = toy.Size.X * toy.Scale.X / 2, left = toy.X - half, right = toy.X + half;
        // A ball is kicked, a doll boxed and a balloon pricked from the left.
        (float near, float margin) = toy.Name switch { "BallonStand" => (80, 80), "FootBall" => (150, 150), "WoobleToy" => (150, 100), _ => (0, 0) };
        bool isAtLeft = toy.X - from < (to - from) / 2, isInside = left >= from && right <= to;
        if (isInside && isAtLeft && left - from < near) GlideTo(left - margin, SnapSeconds);
        else if (!isInside && isAtLeft) GlideTo(left - Room - (near > 0 ? RoomForProps : 0), SnapSeconds);
        else if (!isInside) GlideTo(right + Room + (toy.Name == "Slide" ? RoomToSlide : 0) - (to - from), SnapSeconds);
    }

    /// <summary>A toy comes to the middle of the window, as far as the land goes.</summary>
    public Tween Centre(Node toy, float seconds) => GlideTo(toy.X - land.Window.Size.X / 2, seconds);
}
