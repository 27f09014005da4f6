using System.Numerics;

namespace Huebloom.Engine;

/// <summary>
/// A handle that is pulled along its track, the object that holds it. A finger anywhere else on the slider brings the handle there.
/// </summary>
public class Slider : Selectable, IDragReady, IDrag, ITellsItself
{
    private const float KeyStep = 0.1f;
    private float value;
    private float grip;

    /// <summary>The object "Handle" below the slider, unless another one is named.</summary>
    public Node? Handle { get; set; }

    /// <summary>Reaches from the beginning of the track to the handle; the object "Fill", where there is one.</summary>
    public Node? Fill { get; set; }

    /// <summary>The way from 0 to 1.</summary>
    public Direction Direction { get; set; } = Direction.Right;

    /// <summary>Raised for every change, also one by code.</summary>
    public event Action<float>? Changed;

    public Handler? Change { get; set; }

    /// <summary>Where the handle is, 0..1. Set by the game, it slips out of the finger that pulls it.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (value == this.value) return;
            LetGo();
            Put(value);
        }
    }

    /// <summary>The part of the track that the handle covers.</summary>
    protected virtual float Length => 0;

    private bool IsLevel => Direction is Direction.Left or Direction.Right;

    protected internal override void OnCreate()
    {
        Handle ??= Node.Below("Handle");
        Fill ??= Node.Below("Fill");
        Show();
    }

    private void Put(float to)
    {
        to = float.IsNaN(to) ? 0 : Math.Clamp(to, 0, 1);
        if (to == value) return;
        value = to;
        Show();
        if (!Bound) return;
        Listeners.Call(Changed, to);
        Change?.Call(to);
    }

    /// <summary>Puts the handle and the fill where the value says.</summary>
    protected void Show()
    {
        float begin = value * (1 - Length), end = begin + Length;
        if (Handle is { } handle) Span(handle, begin, end);
        if (Fill is { } fill) Span(fill, 0, begin);
    }

    private void Span(Node part, float from, float to)
    {
        if (Direction is Direction.Left or Direction.Down) (from, to) = (1 - to, 1 - from);
        part.AnchorMin = IsLevel ? new Vector2(from, part.AnchorMin.Y) : new Vector2(part.AnchorMin.X, from);
        part.AnchorMax = IsLevel ? new Vector2(to, part.AnchorMax.Y) : new Vector2(part.AnchorMax.X, to);
    }

    void IDragReady.DragReady(Touch touch) => touch.DragsAtOnce = true;

    protected override void Pressed()
    {
        bool held = Handle is { } handle && handle.Contains(Finger!.Position);
        grip = held ? FingerAt() - value * (1 - Length) - Length / 2 : 0;
        if (!held) Pull();
    }

    void IDrag.Drag(Touch touch)
    {
        if (touch == Finger && Interactable) Pull();
    }

    private void Pull()
    {
        if (Length < 1) Put((FingerAt() - grip - Length / 2) / (1 - Length));
    }

    // Where the finger is on the track, 0..1 and beyond.
    private float FingerAt()
    {
        if (Handle?.Parent is not { } track) return 0;
        var at = track.FromScreen(Finger!.Position) - track.Corner;
        float way = IsLevel ? at.X / track.Size.X : at.Y / track.Size.Y;
        return Direction is Direction.Left or Direction.Down ? 1 - way : way;
    }

    internal override void Move(Direction direction)
    {
        if ((direction is Direction.Left or Direction.Right) != IsLevel) base.Move(direction);
        else Value += direction == Direction ? KeyStep : -KeyStep;
    }

    string ITellsItself.Tell() => $"at {(int)MathF.Round(value * 100)}%";
}

/// <summary>A slider beside a list: its handle is as long as the part of the list that is seen.</summary>
public sealed class Scrollbar : Slider
{
    private const float Shortest = 0.08f;
    private float size = 0.2f;

    public Scrollbar() => ForKeys = false;

    /// <summary>The part of the list that is seen, 0..1.</summary>
    public float Size
    {
        get => size;
        set
        {
            if (value == size) return;
            size = value;
            Show();
        }
    }

    protected override float Length => Math.Clamp(size, Shortest, 1);
}
