using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>The drawing board in the garden: five pencils, a duster that wipes, and a picture that is still there the next time.</summary>
public sealed class TexturePainter : Component, IStrokeBoard, IEachFrame
{
    private const string savedTextureFilename = "paintedTexture.png", HasWiped = "DusterHelp";
    private const float PencilSeconds = 0.15f;
    private const int StrokesToHint = 2;

    [Part("_texturePainter")] private PaintPaper paper = null!;
    [Part("Duster")] private Skeleton Duster = null!;
    [Part("DusterMoving")] private Node DusterMoving = null!;
    [Part("Red")] private BoardPencil ActivePencil = null!;
    private BackGroundMoving garden = null!;
    private Vector2 lastPaintPosition;
    private bool isWiping, hasMoved, isPainted;
    private int DusterHelpCounter;

    /// <summary>The width of a pencil's line and of the duster, in units of the paper.</summary>
    public float Line { get; set; } = 10;

    public float Wide { get; set; } = 50;

    protected override void OnCreate() => garden = Node.GetAbove<BackGroundMoving>()!;

    protected override void OnStart()
    {
        if (World.Files.Read(savedTextureFilename) is { } saved && !paper.Load(saved)) Log.Warning($"{savedTextureFilename} is no picture: the board is white");
        TakeUp(ActivePencil);
    }

    // Also when the program ends.
    protected override void OnDisable()
    {
        garden.EnableDisbaleScrollHandle(true, this);
        if (isPainted && paper.Save() is { } picture) isPainted = !World.Files.Write(savedTextureFilename, picture);
    }

    // Whatever of the board a finger came down on, it doesn't push the land: it paints as soon as it reaches the paper.
    void IEachFrame.EachFrame() => garden.EnableDisbaleScrollHandle(!World.Input.Touches.Any(finger => finger.Hit?.IsIn(Node) == true), this);

    public void CycleToNextColor(BoardPencil pencil)
    {
        if (!InputController.canInput) return;
        if (pencil != ActivePencil) ActivePencil.Slide(isOut: false, PencilSeconds);
        TakeUp(pencil);
    }

    public void UpdatePaintColor(PaintColor colour) => (paper.Ink, paper.Brush) = (colour.Ink(), Line);

    /// <summary>The board is white again, also the next time.</summary>
    public void ClearTexture()
    {
        paper.Renew();
        isPainted = !World.Files.Delete(savedTextureFilename);
    }

    bool IStrokeBoard.OnStrokeStart(Node touched, Vector2 at)
    {
        isWiping = touched != paper.Node;
        hasMoved = false;
        lastPaintPosition = at;
        if (isWiping) TakeDuster();
        return true;
    }

    void IStrokeBoard.OnStroke(Vector2 from, Vector2 to)
    {
        if (from != to) hasMoved = true;
        if (isWiping && hasMoved) World.Keys.Set(HasWiped, 1);
        if (isWiping && Node.Contains(to)) DusterMoving.ScreenPosition = to;
        // Beside the paper nothing is drawn; a line that comes back goes straight on from where it left.
        if (!paper.Node.Contains(to)) return;
        paper.Paint(paper.Node.Contains(lastPaintPosition) ? lastPaintPosition : to, to);
        (lastPaintPosition, isPainted) = (to, true);
    }

    void IStrokeBoard.OnStrokeEnd()
    {
        if (isWiping) PutDusterBack();
        else if (hasMoved && ++DusterHelpCounter >= StrokesToHint)
        {
            DusterHelpCounter = 0;
            if (World.Keys.GetInt(HasWiped) == 0) Duster.Player.Set("DusterHighlight");
        }
    }

    private void TakeUp(BoardPencil pencil)
    {
        ActivePencil = pencil;
        pencil.Slide(isOut: true, PencilSeconds);
        UpdatePaintColor(pencil.Paints);
    }

    private void TakeDuster()
    {
        Duster.Player.Clear();
        Duster.Figure.StandAsDrawn();
        (Duster.Node.Active, DusterMoving.Active) = (false, true);
        (paper.Ink, paper.Brush) = (SKColors.White, Wide);
        ActivePencil.Slide(isOut: false, PencilSeconds);
    }

    private void PutDusterBack()
    {
        (Duster.Node.Active, DusterMoving.Active) = (true, false);
        TakeUp(ActivePencil);
    }
}
