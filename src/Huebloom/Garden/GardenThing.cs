using Huebloom.Engine;

namespace Huebloom;

/// <summary>Something in the garden that answers a tap: a tree rustles, a drum plays, a butterfly loops the loop.</summary>
public sealed class GardenThing : Button
{
    [Part(".")] private Skeleton thing = null!;

    protected override void OnClick()
    {
        if (InputController.canInput) thing.Do("Tapped");
    }
}
