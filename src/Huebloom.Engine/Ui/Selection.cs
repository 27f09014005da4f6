namespace Huebloom.Engine;

public enum Direction { Left, Right, Up, Down }

/// <summary>Which control has the focus: the one that the arrow keys go on from and that Enter presses.</summary>
public sealed class Selection(World world)
{
    private static readonly (Key Key, Direction Direction)[] Ways =
        [(Key.Left, Direction.Left), (Key.Right, Direction.Right), (Key.Up, Direction.Up), (Key.Down, Direction.Down)];

    private Selectable? current;

    /// <summary>The control with the focus, or none.</summary>
    public Selectable? Current => current.Alive() ? current : null;

    /// <summary>Switched off, keys neither move the focus nor press anything.</summary>
    public bool HearsKeys { get; set; } = true;

    /// <summary>The screen whose controls the keys lead to; none: whatever is shown.</summary>
    public Node? Screen { get; set; }

    /// <summary>The controls that keys can lead to, in the order of their template. From the row of a dropdown that is only its other rows.</summary>
    public IEnumerable<Selectable> Reachable
    {
        get
        {
            var area = Current?.Node.Parent?.GetAbove<Dropdown>()?.List ?? (Screen.Alive() ? Screen : world.Root);
            return area.AllBelow<Selectable>(hiddenToo: false).Where(static control => control.IsInReach);
        }
    }

    /// <summary>Gives the focus to a control, or to none.</summary>
    public void Select(Selectable? control)
    {
        var before = Current;
        if (before == control) return;
        current = control;
        if (before != null) Tell<ISelected>(before.Node, static listener => listener.Deselected());
        if (control != null && current == control) Tell<ISelected>(control.Node, static listener => listener.Selected());
    }

    public void Clear() => Select(null);

    /// <summary>A finger came down: the focus goes to the control under it. A touch beside all controls ends only the writing.</summary>
    internal void Touched(Node? hit)
    {
        if (hit?.GetAbove<Selectable>() is { IsOn: true, Interactable: true } control) Select(control);
        else if (Current is TextField) Clear();
    }

    internal void HandleKeys()
    {
        if (!HearsKeys || world.Input.Locked || Current is not { IsOn: true } control) return;
        var input = world.Input;
        foreach (var (key, direction) in Ways)
            if (input.IsStruck(key) && !control.Uses(key))
                control.Move(direction);
        if (input.IsStruck(Key.Tab)) GoOn();
        if (Pressing(input) is { } press && !control.Uses(press)) control.Submit();
    }

    /// <summary>What Tab does: on to the next control, or back with Shift.</summary>
    public void GoOn()
    {
        bool back = world.Input.IsHeld(Key.LeftShift) || world.Input.IsHeld(Key.RightShift);
        if (Current is { } control) control.GoOn(back);
    }

    private static Key? Pressing(Input input) =>
        input.WentDown(Key.Enter) ? Key.Enter : input.WentDown(Key.KeypadEnter) ? Key.KeypadEnter : input.WentDown(Key.Space) ? Key.Space : null;

    /// <summary>Tells every component of an object that listens.</summary>
    internal static void Tell<T>(Node node, Action<T> say) where T : class
    {
        for (int i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not T listener || node.Components[i].Gone) continue;
            try { say(listener); }
            catch (Exception problem) { Log.Problem(problem, node.Components[i].ToString()); }
        }
    }
}

/// <summary>Hears when the control on the same object gets and loses the focus.</summary>
public interface ISelected
{
    void Selected();

    void Deselected() { }
}

/// <summary>Hears when the control on the same object is pressed by a key, or by code.</summary>
public interface ISubmit
{
    void Submitted();
}
