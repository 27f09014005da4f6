using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// A toy in the garden that plays with a friend who is dropped on it. A shape below it, on an object that takes no touches, tells where:
/// there the toy pulses while a friend is held over it.
/// </summary>
public interface IGardenActivities
{
    Node Node { get; }

    /// <summary>Nobody plays on it. Otherwise it doesn't pulse, and whoever is dropped there lands beside it.</summary>
    bool IsactivityFree { get; }

    /// <summary>A friend was dropped on it, and nothing of the carrying is left to be done. He stands in the land where he was let go.</summary>
    void EnterState(GardenFriend friend);
}
