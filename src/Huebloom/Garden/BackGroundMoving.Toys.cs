using Huebloom.Engine;

namespace Huebloom;

// The view moves so that a child sees the toy on which it has dropped a friend, and all that happens there until he has hopped off.
public sealed partial class BackGroundMoving
{
    private const float SnapSeconds = 0.5f, Beyond = 40;

    public void SnapObjectToScreenEdge(GardenToy toy)
    {
        var ((from, to), (left, right)) = (View, toy.Stage);
        if (left < from) GlideTo(left - Beyond, SnapSeconds);
        else if (right > to) GlideTo(right + Beyond - (to - from), SnapSeconds);
    }

    /// <summary>A toy comes to the middle of the window, as far as the land goes.</summary>
    public Tween Centre(Node toy, float seconds) => GlideTo(toy.X - land.Window.Size.X / 2, seconds);
}
