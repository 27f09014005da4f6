using System.Numerics;

namespace Huebloom.Engine;

/// <summary>
/// What all controls share: they can be pressed by one finger at a time, have the focus, be switched off,
/// and know their neighbours for the arrow keys.
/// </summary>
public abstract class Selectable : Component, IPress, IRelease
{
    private bool interactable = true;

    /// <summary>The finger that presses the control.</summary>
    protected Touch? Finger { get; private set; }

    /// <summary>Under a finger now.</summary>
    public bool IsPressed => Finger != null;

    /// <summary>Switched off, the control stays where it is and takes touches, but does nothing.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            if (AlphaWhenOff < 1) Node.Alpha = value ? 1 : AlphaWhenOff;
        }
    }

    /// <summary>How pale the control becomes while it is switched off.</summary>
    public float AlphaWhenOff { get; set; } = 1;

    // The neighbours for the arrow keys. A control that names none goes to the nearest one on the screen.
    public Selectable? Left { get; set; }
    public Selectable? Right { get; set; }
    public Selectable? Up { get; set; }
    public Selectable? Down { get; set; }

    /// <summary>The control that an arrow key leads to, or none; it may be hidden.</summary>
    public Selectable? Neighbour(Direction direction)
    {
        if ((Left ?? Right ?? Up ?? Down) == null) return Nearest(direction);
        var named = direction switch
        {
            Direction.Left => Left,
            Direction.Right => Right,
            Direction.Up => Up,
            _ => Down,
        };
        return named.Alive() ? named : null;
    }

    public void Select() => World.Selection.Select(this);

    /// <summary>What Enter does with the focused control. Hidden and switched off controls do nothing.</summary>
    public void Submit()
    {
        if (!IsOn || !Interactable) return;
        OnSubmit();
        Selection.Tell<ISubmit>(Node, static listener => listener.Submitted());
    }

    protected virtual void OnSubmit() { }

    /// <summary>Hands the focus on to a neighbour that is shown.</summary>
    internal void GoTo(Direction direction)
    {
        if (Neighbour(direction) is { IsOn: true } next) next.Select();
    }

    /// <summary>An arrow key while the control has the focus.</summary>
    internal virtual void Move(Direction direction) => GoTo(direction);

    /// <summary>Keys that the control needs for itself, as a text field needs the space.</summary>
    internal virtual bool Uses(Key key) => false;

    void IPress.Press(Touch touch)
    {
        if (IsPressed)
        {
            // Two fingers on one control are one press.
            touch.MayClick = false;
            return;
        }
        if (!Interactable) return;
        Finger = touch;
        Pressed();
    }

    void IRelease.Release(Touch touch)
    {
        if (touch == Finger) LetGo();
    }

    /// <summary>Ends a press, also while the finger is still there; it has to come down again.</summary>
    public void LetGo()
    {
        if (Finger == null) return;
        Finger = null;
        Released();
    }

    protected virtual void Pressed() { }

    /// <summary>The finger was lifted, or taken away by a list that scrolls or a window that lost its focus.</summary>
    protected virtual void Released() { }

    // The nearest control in a direction; one that lies straight ahead is preferred to a nearer one aside.
    private Selectable? Nearest(Direction direction)
    {
        var ahead = direction switch
        {
            Direction.Left => -Vector2.UnitX,
            Direction.Right => Vector2.UnitX,
            Direction.Up => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };
        var from = Node.Centre + ahead * Vector2.Dot(ahead, ahead * Node.Size / 2);
        Selectable? best = null;
        float bestScore = 0;
        foreach (var other in World.Root.AllBelow<Selectable>(hiddenToo: false))
        {
            var way = other.Node.Centre - from;
            float straight = Vector2.Dot(way, ahead);
            if (other == this || straight <= 0 || other is not { IsOn: true, Interactable: true }) continue;
            float score = straight / way.LengthSquared();
            if (score > bestScore) (best, bestScore) = (other, score);
        }
        return best;
    }
}
