using Huebloom.Engine;

namespace Huebloom;

/// <summary>A pencil beside the drawing board; the one that the child draws with has slid out.</summary>
public sealed class BoardPencil : Component
{
    private float rest;

    public PaintColor Paints { get; set; }

    /// <summary>How far it slides out.</summary>
    public float Way { get; set; } = 40;

    protected override void OnCreate() => rest = Node.X;

    public void Slide(bool isOut, float seconds)
    {
        World.Tweens.Stop(Node);
        Node.MoveXTo(rest + (isOut ? Way : 0), seconds).Ease(Ease.Linear);
    }
}
