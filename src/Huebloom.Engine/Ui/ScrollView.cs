using System.Numerics;

namespace Huebloom.Engine;

/// <summary>
/// A list or landscape larger than its window: the finger pushes it, it glides on, and gives way softly at its ends.
/// The object "Content" below it moves inside its parent.
/// </summary>
public class ScrollView : Component, IDragReady, IDragChoice, IDragStart, IDrag, IDragEnd, IWheel, ILayout
{
    // A finger that goes across a list pushes it, too, when it has gone so far along.
    private const float Slant = 25;

    private readonly ScrollMotion level = new(), upright = new();
    private Touch? finger;
    private Vector2 grip;
    private (Vector2 Content, Vector2 Size, Vector2 Window) told;
    private bool followed;
    private long glidedIn;

    public Node? Content { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>So far a finger may slip along the list and still tap what stands there: only then the list follows.</summary>
    public float Slip { get; set; }

    /// <summary>Switched off, the list stops dead at its ends.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>Switched off, the list stays where the finger lets it go.</summary>
    public bool Glides { get; set; } = true;

    /// <summary>Units that a notch of the mouse wheel moves the list by.</summary>
    public float Sensitivity { get; set; } = 60;

    public Scrollbar? HorizontalBar { get; set; }
    public Scrollbar? VerticalBar { get; set; }

    /// <summary>Raised with the new <see cref="Position"/> in the frame in which the list was moved or became longer, by whomever.</summary>
    public event Action<Vector2>? Changed;

    public Handler? Change { get; set; }

    /// <summary>The window that the content is seen through.</summary>
    public Node Window => Content?.Parent ?? Node;

    /// <summary>Where the list stands: 0 0 at its left and lower end, 1 1 at its right and upper end.</summary>
    public Vector2 Position
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    /// <summary>0 at the left end, 1 at the right end.</summary>
    public float HorizontalPosition
    {
        get => Hidden.X > 0.01f ? -Low.X / Hidden.X : 0;
        set => MoveTo(new Vector2(-value * Math.Max(0, Hidden.X), Low.Y), level);
    }

    /// <summary>1 at the upper end, where a list begins, 0 at the lower one.</summary>
    public float VerticalPosition
    {
        get => Hidden.Y > 0.01f ? -Low.Y / Hidden.Y : 1;
        set => MoveTo(new Vector2(Low.X, -value * Math.Max(0, Hidden.Y)), upright);
    }

    public bool IsDragged => finger != null;

    /// <summary>Ends gliding.</summary>
    public void Stop()
    {
        level.Stop();
        upright.Stop();
    }

    /// <summary>Lets the list glide until an object in it stands in the middle of the window, as far as the list goes.</summary>
    public virtual void Centre(Node row)
    {
        var way = Window.Corner + Window.Size / 2 - Window.FromScreen(row.Centre);
        Stop();
        if (Horizontal) level.Push(way.X);
        if (Vertical) upright.Push(way.Y);
    }

    /// <summary>Moves a list that lies across on by a distance within the next moments.</summary>
    protected void Push(float distance) => level.Push(distance);

    protected bool IsPushed => level.IsPushed;

    /// <summary>The lower left corner of the content, from that of the window.</summary>
    protected Vector2 Low
    {
        get => Content is { } content ? content.LocalPosition + content.Corner * content.Scale - Window.Corner : Vector2.Zero;
        set
        {
            if (Content is { } content) content.LocalPosition += value - Low;
        }
    }

    /// <summary>How much larger the content is than the window.</summary>
    protected Vector2 Hidden => Content is { } content ? content.Size * content.Scale - Window.Size : Vector2.Zero;

    protected internal override void OnCreate()
    {
        Content ??= Node.Below("Content");
        if (HorizontalBar != null) HorizontalBar.Changed += value => Follow(() => HorizontalPosition = value);
        if (VerticalBar != null) VerticalBar.Changed += value => Follow(() => VerticalPosition = value);
    }

    protected internal override void OnDisable()
    {
        finger = null;
        Stop();
    }

    private void MoveTo(Vector2 low, ScrollMotion motion)
    {
        motion.Stop();
        Low = low;
    }

    // The bars follow the list, and the list the bars, but not both at once.
    private void Follow(Action move)
    {
        if (!followed) move();
    }

    void IDragReady.DragReady(Touch touch) => Stop();

    bool IDragChoice.Takes(Touch touch)
    {
        var way = Vector2.Abs(touch.Position - touch.Start);
        return Horizontal && way.X >= (way.X > way.Y ? Slip : Slant) || Vertical && way.Y >= (way.X > way.Y ? Slant : Slip);
    }

    void IDragStart.DragStart(Touch touch)
    {
        if (finger == null) Grip(touch);
    }

    private void Grip(Touch touch)
    {
        finger = touch;
        var low = Low;
        grip = Window.FromScreen(touch.Position) - new Vector2(Limits(0).Pull(low.X), Limits(1).Pull(low.Y));
        Stop();
    }

    void IDrag.Drag(Touch touch)
    {
        // Of two fingers the one that stays goes on alone.
        if (finger == null) Grip(touch);
        if (touch != finger) return;
        var wanted = Window.FromScreen(touch.Position) - grip;
        var low = Low;
        if (Horizontal) low.X = Limits(0).Held(wanted.X, Elastic);
        if (Vertical) low.Y = Limits(1).Held(wanted.Y, Elastic);
        Low = low;
    }

    void IDragEnd.DragEnd(Touch touch)
    {
        if (touch != finger) return;
        finger = null;
        LetGo();
    }

    void IWheel.Wheel(Vector2 notches) => Roll(notches);

    /// <summary>The finger has let the list go.</summary>
    protected virtual void LetGo()
    {
        if (!Glides) Stop();
    }

    /// <summary>The mouse wheel was turned over the list.</summary>
    protected virtual void Roll(Vector2 notches)
    {
        if (Vertical) upright.Push(-notches.Y * Sensitivity);
        if (Horizontal) level.Push(-(Vertical ? notches.X : notches.X + notches.Y) * Sensitivity);
    }

    /// <summary>Moves the list on by a frame.</summary>
    protected virtual void Glide()
    {
        var low = Low;
        if (finger != null)
        {
            // Switched off for a while, the list goes on from where it is by then.
            if (!Horizontal && !Vertical) Grip(finger);
            level.Watch(low.X);
            upright.Watch(low.Y);
            return;
        }
        if (Horizontal) low.X = level.Next(low.X, Limits(0), Elastic);
        if (Vertical) low.Y = upright.Next(low.Y, Limits(1), Elastic);
        if (low != Low) Low = low;
    }

    // How far the lower left corner may go: a long content to either end, a short one stays where its pivot holds it.
    private ScrollLimits Limits(int axis)
    {
        float hidden = Hidden[axis], rest = Math.Max(0, -hidden) * Content!.Pivot[axis];
        return new ScrollLimits(Math.Min(rest, -hidden), rest, Window.Size[axis]);
    }

    /// <summary>Lets the list glide once a frame, when its rows have their places, and tells of changes, whoever made them.</summary>
    public bool Arrange()
    {
        if (Content is not { } content) return false;
        if (glidedIn != World.Clock.Frame) Glide();
        glidedIn = World.Clock.Frame;
        var now = (content.LocalPosition, content.Size, Window.Size);
        if (now == told) return false;
        told = now;
        followed = true;
        Show(HorizontalBar, HorizontalPosition, Hidden.X, Window.Size.X);
        Show(VerticalBar, VerticalPosition, Hidden.Y, Window.Size.Y);
        followed = false;
        var position = Position;
        Listeners.Call(Changed, position);
        Change?.Call(position);
        return true;
    }

    private static void Show(Scrollbar? bar, float position, float hidden, float window)
    {
        if (bar == null) return;
        bar.Size = window / Math.Max(window, window + hidden);
        if (!bar.IsPressed) bar.Value = position;
    }
}
