using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The line between Pipkin's rod and the hook. The hook hangs from the rod's tip, or goes where the game sends it, and one at a time.</summary>
public sealed class FishingRod : Component, IEachFrame
{
    private const float Hangs = 196;

    [Part] private Node Tip = null!;
    [Part] public Node Hook = null!;
    [Part] private Line Cord = null!;
    private Node? target;
    private Vector2 far;
    private float reach;

    private Vector2 Rest => Tip.ScreenPosition - new Vector2(0, Hangs);

    protected override void OnStart() => Cord.Join(Tip, Hook);

    public void EachFrame()
    {
        if (target.Alive()) far = target.ScreenPosition;
        Hook.ScreenPosition = Vector2.Lerp(Rest, far, reach);
    }

    /// <summary>To the fish, and on with it while it swims.</summary>
    public Tween CastTo(Node fish, float seconds)
    {
        target = fish;
        return Tween.Value(0, 1, seconds, now => reach = now).On(Node);
    }

    /// <summary>Back to the rod, or a part of the way.</summary>
    public Tween Reel(float seconds, float until = 0)
    {
        target = null;
        return Tween.Value(reach, until, seconds, now => reach = now).On(Node).Ease(Ease.Linear);
    }
}
