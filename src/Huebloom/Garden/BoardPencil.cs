using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// A pencil beside the drawing board; the one that the child draws with has slid out. It is taken up as soon as a finger is on it, which may
/// go on to the paper.
/// </summary>
public sealed class BoardPencil : Selectable
{
    private TexturePainter board = null!;
    private float rest;

    public PaintColor Paints { get; set; }

    /// <summary>How far it slides out.</summary>
    public float Way { get; set; } = 40;

    protected override void OnCreate() => (board, rest) = (Node.GetAbove<TexturePainter>()!, Node.X);

    protected override void Pressed() => board.CycleToNextColor(this);

    protected override void OnSubmit() => board.CycleToNextColor(this);

    public void Slide(bool isOut, float seconds)
    {
        World.Tweens.Stop(Node);
        Node.MoveXTo(rest + (isOut ? Way : 0), seconds).Ease(Ease.Linear);
    }
}
