using Huebloom.Engine;

namespace Huebloom;

/// <summary>Something in the garden that answers a tap: a tree rustles, a drum plays, a butterfly loops the loop.</summary>
public sealed class GardenThing : Component, IClick
{
    [Part(".")] private Skeleton thing = null!;

    void IClick.Click(Touch touch)
    {
        if (InputController.canInput) thing.Do("Tapped");
    }
}
