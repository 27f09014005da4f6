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

    /// <summary>A press can't switch it off, as it is with the one of several that was chosen.</summary>
    public bool StaysOn { get; set; }

    /// <summary>Shows how a switch stands already, without telling anybody.</summary>
    public void Fill(bool on)
    {
        this.on = on;
        Show();
    }

    protected internal override void OnCreate()
    {
        WhenOn ??= Node.Below("On");
        WhenOff ??= Node.Below("Off");
        Show();
    }

    protected override void OnClick()
    {
        On = StaysOn || !On;
        base.OnClick();
    }

    private void Show()
    {
        if (WhenOn != null) WhenOn.Active = on;
        if (WhenOff != null) WhenOff.Active = !on;
    }

    string ITellsItself.Tell() => on ? "on" : "off";
}
