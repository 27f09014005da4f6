using Huebloom.Engine;

namespace Huebloom;

/// <summary>Stands in the garden for a toy that is still to come: a friend who is dropped there is set down.</summary>
public sealed class NewDummyActivity : Component, IGardenActivities
{
    public bool IsactivityFree { get; private set; } = true;

    public void EnterState(GardenFriend friend)
    {
        IsactivityFree = false;
        friend.Do("Set down", () => IsactivityFree = true);
    }
}
