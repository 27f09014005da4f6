using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Puts a group in the opposite order where the game is read from the right; each of its objects stays the right way round.</summary>
public sealed class MirrorDirectionForAllChild : MirroredLayout
{
    protected override void Mirror(bool mirrored)
    {
        var turned = new Vector2(-1, 1);
        Node.Scale *= turned;
        foreach (var child in Node.Children) child.Scale *= turned;
    }
}
