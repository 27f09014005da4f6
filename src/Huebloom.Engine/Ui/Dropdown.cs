namespace Huebloom.Engine;

/// <summary>
/// A button that opens a list to choose from. The label "Label" shows the choice. The list is the hidden object "Dropdown List" below it,
/// no higher than its rows need; the first child of its "Content" is the pattern for the rows and holds a button or toggle and a label.
/// </summary>
public sealed class Dropdown : Button
{
    private const float FadeTime = 0.15f;
    private IReadOnlyList<string> options = [];
    private int value;
    private Label? label;
    private float highest;

    /// <summary>Raised when another entry is chosen, also by code.</summary>
    public event Action<int>? Changed;

    public Handler? Change { get; set; }

    public bool IsOpen { get; private set; }

    /// <summary>The object "Dropdown List".</summary>
    internal Node? List { get; private set; }

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = value;
            Show();
        }
    }

    /// <summary>The number of the chosen entry, from 0.</summary>
    public int Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
            if (value == this.value) return;
            this.value = value;
            Show();
            if (!Bound) return;
            Listeners.Call(Changed, value);
            Change?.Call(value);
        }
    }

    protected internal override void OnCreate()
    {
        label = Node.Child("Label")?.Get<Label>();
        List = Node.Child("Dropdown List");
        highest = List?.Size.Y ?? 0;
        Show();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        IsOpen = false;
        if (List != null) List.Active = false;
    }

    protected override void OnClick()
    {
        Open();
        base.OnClick();
    }

    public void Open()
    {
        if (IsOpen || List?.Below("Content") is not { Children: [var pattern, ..] } content) return;
        IsOpen = List.TakesTouches = true;
        pattern.Active = false;
        foreach (var old in content.Children.Skip(1).ToArray()) old.Destroy();
        for (int i = 0; i < options.Count; i++) AddRow(pattern, i);
        FitTo(content);
        World.Tweens.Stop(List);
        (List.Alpha, List.Active) = (0, true);
        List.FadeTo(1, FadeTime);
        // Who came by keys goes on from the choice, and comes back with it.
        if (options.Count > 0 && World.Selection.Current == this) content.Children[value + 1].GetBelow<Button>()?.Select();
    }

    /// <summary>Fades the list out; the rows are there until then, so that a click that is under way arrives.</summary>
    public void Close()
    {
        if (!IsOpen || List == null) return;
        IsOpen = List.TakesTouches = false;
        World.Tweens.Stop(List);
        List.FadeTo(0, FadeTime).WhenDone(() => List.Active = false);
        if (World.Selection.Current?.Node.Parent?.GetAbove<Dropdown>() == this) Select();
    }

    private void AddRow(Node pattern, int number)
    {
        var row = pattern.Copy();
        row.Name = $"Item {number}";
        if (row.GetBelow<Label>() is { } text) text.Text = options[number];
        if (row.GetBelow<Button>() is { } button)
        {
            if (button is Toggle toggle) toggle.On = number == value;
            button.Clicked += () => Choose(number);
        }
        row.Active = true;
    }

    private void FitTo(Node content)
    {
        content.Get<Layout>()?.Arrange();
        float frame = List!.Size.Y - content.Parent!.Size.Y;
        List.Size = List.Size with { Y = Math.Min(highest, frame + content.Size.Y) };
    }

    private void Choose(int number)
    {
        if (!IsOpen) return;
        Value = number;
        Close();
    }

    private void Show()
    {
        if (label != null) label.Text = value < options.Count ? options[value] : "";
    }
}
