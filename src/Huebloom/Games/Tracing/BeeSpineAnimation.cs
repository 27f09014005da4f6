using Huebloom.Engine;

namespace Huebloom;

/// <summary>The bee, dog, butterfly or rabbit that jumps along the line under the child's finger.</summary>
public sealed class BeeSpineAnimation : Component
{
    private const float Size = 0.88f;

    [Part("Guide")] private Skeleton BEESkeletonAnimation = null!;

    public void Happy() => BEESkeletonAnimation.Do("Happy");

    public void SayNo() => BEESkeletonAnimation.Do("Saying_No");

    /// <summary>No longer says no.</summary>
    public void idle()
    {
        if (BEESkeletonAnimation.Routines.Current == "Saying_No") BEESkeletonAnimation.Do("Idle");
    }

    /// <summary>Comes out of a sparkle.</summary>
    public IEnumerator<Wait> HighLightSpine()
    {
        Sparkle();
        yield return 0.2f;
        Node.Scale = default;
        Node.Active = true;
        Node.ScaleTo(Size, 0.3f).Ease(Ease.OutBack);
    }

    public void Sparkle() => TracingBoard.Sparkle(Node);

    /// <summary>Is there at once, as when a finger comes before it has grown.</summary>
    public void Stay()
    {
        World.Tweens.Stop(Node);
        Node.Scale = new(Size);
        Node.Active = true;
    }

    /// <summary>Jumps to a dot.</summary>
    public void JumpTo(Node dot, float seconds = 0.08f)
    {
        Look(Node, dot);
        Node.LocalMoveTo(dot.LocalPosition, seconds).Ease(Ease.OutQuad);
    }

    /// <summary>Turns to where it goes, or wants to go.</summary>
    public void Look(Node from, Node to)
    {
        float way = to.LocalPosition.X - from.LocalPosition.X;
        if (MathF.Abs(way) > 8) BEESkeletonAnimation.Mirrored = way < 0;
    }

    /// <summary>The work is done: off with a puff.</summary>
    public void Leave()
    {
        var puff = ParticleSpawner.Spawn("TracingSpineDisable", Node.Parent);
        puff.LocalPosition = Node.LocalPosition;
        Node.ScaleTo(0, 0.8f);
    }
}
