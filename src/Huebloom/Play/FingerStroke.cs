using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A game in which a child draws: along a line, from one thing to another, or on a <see cref="PaintPaper"/>.</summary>
public interface IStrokeBoard
{
    /// <summary>
    /// A finger is on something of the board, wherever it came down. True: a stroke begins here. Otherwise this is asked in each frame,
    /// for the child may only have to go on a little.
    /// </summary>
    bool OnStrokeStart(Node touched, Vector2 at);

    /// <summary>A finger came down on something where no stroke begins.</summary>
    void OnTouchInVain(Node touched, Vector2 at) { }

    /// <summary>The finger goes on. The first time both are the place where the stroke begins.</summary>
    void OnStroke(Vector2 from, Vector2 to);

    /// <summary>The child lifts its finger. When that was taken away, as by a window that loses its focus, it lies over nothing.</summary>
    void OnStrokeEnd() { }
}

/// <summary>Lets a child draw on a board, one stroke at a time. It stands beside the game on its screen. Places are those of the screen.</summary>
public sealed class FingerStroke : OneFinger
{
    private const float Glance = 30;

    private IStrokeBoard board = null!;
    private Vector2 last;

    /// <summary>The way of a quick finger is told in pieces no longer than this; 0: as a whole.</summary>
    public float Step { get; set; }

    protected override void OnCreate() => board = Node.Get<IStrokeBoard>()!;

    protected override bool GivesWay => IsResting;

    // A quick finger jumps over a place from one frame to the next: all its way is looked at.
    protected override void Watch(Touch touch, bool mayBegin)
    {
        if (!mayBegin) return;
        int pieces = Pieces(touch.Before, touch.Position, Glance);
        for (int i = 0; i <= pieces; i++)
        {
            var at = Vector2.Lerp(touch.Before, touch.Position, i / (float)pieces);
            if (Shape.Reached(at) is { } shape && Begin(touch, shape.Node, at)) return;
        }
        if (touch.Phase == TouchPhase.Began && Shape.Reached(touch.Start) is { } reached && reached.Node.IsIn(Node)) board.OnTouchInVain(reached.Node, touch.Start);
    }

    private static int Pieces(Vector2 from, Vector2 to, float longest) => Math.Max(1, (int)MathF.Ceiling(Vector2.Distance(from, to) / longest));

    protected override bool Begins(Node touched, Vector2 at) => board.OnStrokeStart(touched, at);

    protected override void Started(Vector2 at) => board.OnStroke(last = at, at);

    protected override void Moved(Vector2 to)
    {
        var from = last;
        if (from == to) return;
        int pieces = Step > 0 ? Pieces(from, to, Step) : 1;
        for (int i = 1; i <= pieces && IsBusy; i++)
        {
            var next = Vector2.Lerp(from, to, i / (float)pieces);
            Place = next;
            board.OnStroke(last, next);
            last = next;
        }
    }

    protected override void Lifted() => board.OnStrokeEnd();

    protected override void Cancelled() => board.OnStrokeEnd();
}
