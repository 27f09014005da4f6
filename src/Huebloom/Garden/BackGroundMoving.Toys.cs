using Huebloom.Engine;

namespace Huebloom;

// The view moves so that a child sees the toy on which it has dropped a friend, and all that happens there until he has hopped off.
public sealed partial class BackGroundMoving
{
    // At the edges of the window stand the arrows that lead to the other one, or he himself when he has stepped aside.
    private const float SnapSeconds = 0.5f, ArrowRoom = 240;

    public void SnapObjectToScreenEdge(GardenToy toy)
    {
        var (from, to) = View;
        float left = toy.Stage.From - ArrowRoom, right = toy.Stage.To + ArrowRoom;
        if (left < from) GlideTo(left, SnapSeconds);
        else if (right > to) GlideTo(right - (to - from), SnapSeconds);
    }

    /// <summary>A toy comes to the middle of the window, as far as the land goes.</summary>
    public Tween Centre(Node toy, float seconds) => GlideTo(toy.X - land.Window.Size.X / 2, seconds);
}
