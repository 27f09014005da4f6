using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A game whose things a child carries about.</summary>
public interface IDragBoard
{
    /// <summary>A finger came down on something of the board. Answers what goes along with the finger: this, the end of a line, or nothing.</summary>
    Node? OnTouchStart(Node touched);

    /// <summary>The thing is being carried.</summary>
    void OnDragObject(Node held);

    /// <summary>The child lets go. True: the thing has found its place. Otherwise it goes back to where it was taken.</summary>
    bool OnDragObjectEnd(Node held);

    /// <summary>The finger was taken away, as when the window loses its focus: the thing goes back and nothing is judged.</summary>
    void OnDragCancelled(Node held);
}

/// <summary>
/// Lets a child carry the things of a board: one thing, one finger. It stands beside the game on its screen.
/// A lock of input stops only the next touch, never a drag.
/// </summary>
public sealed class FingerDrag : Component, IEachFrame
{
    private const string Back = "back to where it was taken";

    /// <summary>In front of the board, of Pipkin and of all that lies at rest.</summary>
    private const int InHand = 8;

    [Part("GamePlayClose/Slider", Optional = true)] public Node? slider;
    private IDragBoard board = null!;
    private Touch? finger;
    private Node held = Node.Nothing, trail = Node.Nothing;
    private Vector2 home, size;
    private int? order;

    /// <summary>How large a thing is in the hand.</summary>
    public float Grown { get; set; } = 1.2f;

    /// <summary>Where it is carried, as seen from the finger.</summary>
    public Vector2 Beside { get; set; }

    /// <summary>How long the way back takes.</summary>
    public float BackSeconds { get; set; } = 0.2f;

    /// <summary>The effect that the thing leaves behind.</summary>
    public string Trail { get; set; } = "toy_trail";

    /// <summary>What the child carries now, or none.</summary>
    public Node? Held => finger != null && held.Alive() ? held : null;

    protected override void OnCreate() => board = Node.Get<IDragBoard>()!;

    protected override void OnDisable() => GiveBack();

    public void EachFrame()
    {
        if (!held.Alive()) GiveBack();
        var touches = World.Input.Touches;
        for (int i = 0; i < touches.Count; i++)
            if (touches[i] == finger) Follow(finger);
            else if (finger == null && touches[i].Phase == TouchPhase.Began) Begin(touches[i]);
    }

    /// <summary>Takes the thing out of the child's hand.</summary>
    public void GiveBack()
    {
        if (finger == null) return;
        LetGo();
        if (!held.Alive()) return;
        FlyBack(held);
        board.OnDragCancelled(held);
    }

    private void Begin(Touch touch)
    {
        if (!InputController.canInput || ConstantData.isClosePressed || !IsOpen(touch) || Shape.At(touch.Position)?.Node is not { } touched) return;
        if (board.OnTouchStart(touched) is { } thing) Take(thing, touch);
    }

    // What lies over the board, such as a popup, is touched instead.
    private bool IsOpen(Touch touch)
    {
        var over = touch.Hit;
        while (over != null && over != Node) over = over.Parent;
        return over != null;
    }

    private void Take(Node thing, Touch touch)
    {
        // Still on its way back: it is at home now.
        World.Tweens.Stop(thing, Back, complete: true);
        (finger, held, home, size, order) = (touch, thing, thing.Position, thing.Scale, thing.Order);
        thing.Order = InHand;
        thing.ScaleTo(Grown, 0.09f);
        trail = ParticleSpawner.ParticlePool.Spawn(Trail);
        trail.SetParent(thing);
        (trail.Position, trail.Index) = (Vector2.Zero, 0);
        Engage(true);
    }

    private void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Cancelled)
        {
            GiveBack();
            return;
        }
        var thing = held;
        if (touch.Position != touch.Start)
        {
            thing.ScreenPosition = touch.Position + Beside;
            board.OnDragObject(thing);
        }
        if (touch.Phase != TouchPhase.Ended) return;
        LetGo();
        if (board.OnDragObjectEnd(thing)) thing.Order = order;
        else FlyBack(thing);
    }

    private void LetGo()
    {
        finger = null;
        ParticleSpawner.ParticlePool.Despawn(trail, 0.5f);
        Engage(false);
    }

    private void FlyBack(Node thing)
    {
        int? rest = order;
        thing.ScaleTo(size, BackSeconds).Named(Back);
        thing.MoveTo(home, BackSeconds).Ease(Ease.Linear).Named(Back).WhenDone(() => thing.Order = rest);
    }

    // Pipkin doesn't disturb, and a second finger can't pull the slider that leads home.
    private void Engage(bool busy)
    {
        GamePlay_Lion.Instance?.userIntract = busy;
        slider?.TakesTouches = !busy;
    }
}
