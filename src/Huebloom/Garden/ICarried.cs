using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>What a child can carry through the garden. Exactly one of the last three ends each carrying.</summary>
public interface ICarried
{
    Node Node { get; }

    bool CanBeCarried { get; }

    /// <summary>A finger came down on it and went, without taking it anywhere.</summary>
    void Tapped();

    /// <summary>It hangs from the finger now, in front of everything. Told the part that was touched.</summary>
    void PickedUp(Node by);

    /// <summary>It was carried on. Its size follows its height.</summary>
    void Carried();

    /// <summary>Let go with a swing, in world units a second.</summary>
    void Thrown(Vector2 velocity);

    /// <summary>Let go gently, or the finger was taken away.</summary>
    /// <param name="busy">A toy below it on which somebody plays: it lands beside that.</param>
    void SetDown(Node? busy = null);

    /// <summary>Let go over a toy that is free: it plays there from now on.</summary>
    void DroppedOn(IGardenActivities toy) { }
}
