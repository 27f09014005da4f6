namespace Huebloom.Engine;

/// <summary>
/// What all controls share: they can be pressed by one finger at a time, have the focus, be switched off,
/// and know their neighbours for the arrow keys.
/// </summary>
public abstract partial class Selectable : Component, IPress, IRelease
{
    /// <summary>A finger that stays for so long where it came down only rests.</summary>
    private const double RestSeconds = 0.3;

    private bool interactable = true;
    private double pressedAt;

    /// <summary>The finger that presses the control.</summary>
    protected Touch? Finger { get; private set; }

    /// <summary>Under a finger now.</summary>
    public bool IsPressed => Finger != null;

    private bool IsRestedOn => Finger is { Strayed: false } && World.Clock.Real >= pressedAt + RestSeconds;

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

    public void Select() => World.Selection.Select(this);

    /// <summary>What Enter does with the focused control. Hidden and switched off controls do nothing.</summary>
    public void Submit()
    {
        if (!IsOn || !Interactable) return;
        OnSubmit();
        Selection.Tell<ISubmit>(Node, static listener => listener.Submitted());
    }

    protected virtual void OnSubmit() { }

    /// <summary>An arrow key while the control has the focus.</summary>
    internal virtual void Move(Direction direction) => GoTo(direction);

    /// <summary>Keys that the control needs for itself, as a text field needs the space.</summary>
    internal virtual bool Uses(Key key) => false;

    void IPress.Press(Touch touch)
    {
        if (IsPressed)
        {
            // Two fingers on one control are one press: that of the first, unless it only rests there.
            (IsRestedOn ? Finger! : touch).MayClick = false;
            if (!IsRestedOn) return;
        }
        if (!Interactable) return;
        (Finger, pressedAt) = (touch, World.Clock.Real);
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
}
