namespace Huebloom.Engine;

/// <summary>A switch with two looks: the child "On" is seen while it is on, the child "Off" while it is off.</summary>
public sealed class Toggle : Button, ITellsItself
{
    private bool on;

    public Node? WhenOn { get; set; }
    public Node? WhenOff { get; set; }

    /// <summary>Raised for every change, also one by code.</summary>
    public event Action<bool>? Changed;

    public Handler? Change { get; set; }

    public bool On
    {
        get => on;
        set
        {
            if (value == on) return;
            on = value;
            Show();
            if (!Bound) return;
            Listeners.Call(Changed, value);
            Change?.Call(value);
        }
    }

    protected internal override void OnCreate()
    {
        WhenOn ??= Node.Below("On");
        WhenOff ??= Node.Below("Off");
        Show();
    }

    protected override void OnClick()
    {
        On = !On;
        base.OnClick();
    }

    private void Show()
    {
        if (WhenOn != null) WhenOn.Active = on;
        if (WhenOff != null) WhenOff.Active = !on;
    }

    string ITellsItself.Tell() => on ? "on" : "off";
}
