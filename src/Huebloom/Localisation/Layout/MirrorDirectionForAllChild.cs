namespace Huebloom;

/// <summary>Puts the children of an object in the opposite order where the game is read from the right; each of them stays the right way round.</summary>
public sealed class MirrorDirectionForAllChild : MirroredLayout
{
    protected override void Mirror(bool mirrored) => Node.IsReversed = mirrored;
}
