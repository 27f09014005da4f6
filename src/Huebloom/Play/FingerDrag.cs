using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A game whose things a child carries about.</summary>
public interface IDragBoard
{
    /// <summary>False while nothing can be taken yet. Who holds on to a thing has it as soon as it can.</summary>
    bool CanTake => true;

    /// <summary>A finger came down on something of the board. Answers what goes along with the finger: this, something else, or nothing.</summary>
    Node? OnTouchStart(Node touched);

    /// <summary>The thing is being carried.</summary>
    void OnDragObject(Node held) { }

    /// <summary>The child lets go. True: the thing has found its place. Otherwise it goes back to where it was taken.</summary>
    bool OnDragObjectEnd(Node held);

    /// <summary>The finger was taken away, as when the window loses its focus: the thing goes back and nothing is judged.</summary>
    void OnDragCancelled(Node held) { }
}

/// <summary>Lets a child carry the things of a board: one thing, one finger. It stands beside the game on its screen.</summary>
public sealed class FingerDrag : OneFinger
{
    private const string Back = "back to where it was taken";

    /// <summary>What is taken glides to the finger, which may have gone on long ago: so much of the way is left after each frame.</summary>
    private const float Glide = 0.6f;

    /// <summary>So far a finger may slip that only taps.</summary>
    private const float Slip = 45;

    private IDragBoard board = null!;
    private Node held = Node.Nothing, trail = Node.Nothing;
    private Vector2 start, home, size, grip;
    private Vector2? behind;
    private int? order;

    /// <summary>How much larger a thing gets in the hand; 1: it keeps its size.</summary>
    public float Grown { get; set; } = 1.2f;

    /// <summary>Where its middle is carried, as seen from the finger.</summary>
    public Vector2 Beside { get; set; }

    /// <summary>A thing is held where the finger took it instead of by its middle.</summary>
    public bool KeepsGrip { get; set; }

    /// <summary>How long the way back takes.</summary>
    public float BackSeconds { get; set; } = 0.2f;

    /// <summary>The effect that the thing leaves behind; empty for none.</summary>
    public string Trail { get; set; } = "toy_trail";

    /// <summary>Its place in the order of drawing while it is carried: in front of the board, of Pipkin and of all that lies at rest.</summary>
    public int InHand { get; set; } = 8;

    /// <summary>What the child carries now, or none.</summary>
    public Node? Held => IsBusy && held.Alive() ? held : null;

    /// <summary>The finger has never left the place where it came down: the child taps instead of carrying.</summary>
    public bool IsTap { get; private set; }

    protected override bool IsOpen => board.CanTake;

    protected override bool IsLost => IsBusy && !held.Shown;

    protected override void OnCreate() => board = Node.Get<IDragBoard>()!;

    public override T? Over<T>() where T : class => Place is { } place ? Shape.Nearest<T>(held, held.Centre, place) : null;

    protected override bool Begins(Node touched, Vector2 at)
    {
        if (board.OnTouchStart(touched) is not { } thing) return false;
        // A hand that only rested on another thing lets it go.
        Interrupt();
        // Still on its way back: it is at home now.
        World.Tweens.Stop(thing, Back, complete: true);
        (held, start, home, size, order, behind) = (thing, at, thing.Position, thing.Scale, thing.Order, null);
        IsTap = true;
        grip = KeepsGrip ? thing.ScreenPosition - at : Beside;
        return true;
    }

    protected override void Started(Vector2 at)
    {
        Lift(held);
        if (Grown != 1) held.ScaleTo(size * Grown, 0.09f);
        if (Trail == "") return;
        trail = ParticleSpawner.Spawn(Trail, held);
        (trail.Position, trail.Index) = (Vector2.Zero, 0);
    }

    protected override void Moved(Vector2 to)
    {
        IsTap &= Vector2.Distance(start, to) <= Slip;
        behind = (behind ?? held.ScreenPosition - to - grip) * Glide;
        if (behind.Value.Length() < 1) behind = Vector2.Zero;
        held.ScreenPosition = to + grip + behind.Value;
        board.OnDragObject(held);
    }

    protected override void Ended()
    {
        if (trail.Alive()) ParticleSpawner.ParticlePool.Despawn(trail, 0.5f);
        Lay(held, order);
    }

    protected override void Lifted()
    {
        held.ScreenPosition -= behind ?? Vector2.Zero;
        if (!board.OnDragObjectEnd(held)) FlyBack(held);
    }

    protected override void Cancelled()
    {
        if (!held.Alive()) return;
        FlyBack(held);
        board.OnDragCancelled(held);
    }

    private void FlyBack(Node thing)
    {
        int? rest = order;
        Lift(thing);
        thing.ScaleTo(size, BackSeconds).Named(Back);
        thing.MoveTo(home, BackSeconds).Ease(Ease.Linear).Named(Back).WhenDone(() => Lay(thing, rest));
    }

    // In front of everything, and out of the list in which it may lie.
    private void Lift(Node thing) => (thing.Lifted, thing.Order) = (true, InHand);

    private static void Lay(Node thing, int? order) => (thing.Lifted, thing.Order) = (false, order);
}
