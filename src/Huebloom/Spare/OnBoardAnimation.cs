using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets an object slide to its place or pop up each time it is shown.</summary>
public sealed class OnBoardAnimation : Component
{
    public Vector2 NewPos, OldPos;
    public Vector2 OldScale = new(1, 0);
    public bool isPosAnim;

    /// <summary>The first page comes a little quicker.</summary>
    public bool FirstTab;

    protected override void OnEnable() => CallLater(Come, 0.1f);

    protected override void OnDisable()
    {
        CancelAllCalls();
        World.Tweens.Stop(Node);
        if (isPosAnim) Node.Position = OldPos;
        else Node.Scale = OldScale;
    }

    private void Come()
    {
        if (isPosAnim) Node.MoveTo(NewPos, FirstTab ? 0.2f : 0.3f).Ease(Ease.Linear);
        else Node.ScaleTo(1, 0.4f).Ease(Ease.OutBack);
    }
}
