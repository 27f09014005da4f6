using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Turns a picture round in its place where the game is read from the right, such as an arrow that means "go on".</summary>
public sealed class MirrorDirectionForSingleObject : MirroredLayout
{
    private Vector2 home;

    /// <summary>Another place for it while it is turned round.</summary>
    public Vector2? PositionUpdate { get; set; }

    protected override void Mirror(bool mirrored)
    {
        Node.IsFlipped = mirrored;
        if (PositionUpdate is not { } other) return;
        if (mirrored) home = Node.Position;
        Node.Position = mirrored ? other : home;
    }
}
