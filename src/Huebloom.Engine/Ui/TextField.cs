using System.Numerics;
using System.Text;

namespace Huebloom.Engine;

/// <summary>
/// A line to write in, such as a child's name; or several with <see cref="ManyLines"/>. A finger on it begins, Enter or a touch elsewhere ends the writing.
/// Its text stands in the label "Text" below it; the object "Placeholder" is seen while it is empty, in a single line only until the writing begins.
/// </summary>
public sealed class TextField : Selectable, IDragReady, IDrag, IEachFrame, ISelected
{
    private readonly EditedText edited = new();
    private readonly TextMarks marks = new() { Enabled = false };
    private Label label = new();
    private Node? placeholder;
    private Vector2 home;
    private long turned = -1;

    /// <summary>How many letters there is room for; 0: any number.</summary>
    public int Limit { get; set; }

    public bool ManyLines { get; set; }

    /// <summary>Says of a typed letter whether it is kept.</summary>
    public Func<Rune, bool>? Allows { get; set; }

    /// <summary>Raised for every change, also one by code.</summary>
    public event Action<string>? Changed;

    public Handler? Change { get; set; }

    /// <summary>Raised when the writing ends: before the click on another button arrives.</summary>
    public event Action<string>? Ended;

    public Handler? End { get; set; }

    public bool IsEditing { get; private set; }

    public string Text
    {
        get => edited.Text;
        set
        {
            if (value == edited.Text) return;
            edited.Set(value);
            Show();
            TellChanged();
        }
    }

    protected internal override void OnCreate()
    {
        if ((Node.Below("Text") ?? Node).GetBelow<Label>() is { } found) label = found;
        (label.Literal, label.Wrap) = (true, ManyLines);
        home = label.Node.Position;
        marks.Colour = label.Colour;
        label.Node.Add(marks);
        placeholder = Node.Below("Placeholder");
        Show();
    }

    public void StartEditing()
    {
        if (IsEditing || !IsOn || !Interactable) return;
        if (World.Selection.Current != this)
        {
            // The focus begins the writing, and takes it from another field first.
            Select();
            return;
        }
        IsEditing = marks.Enabled = true;
        turned = World.Clock.Frame;
        Show();
    }

    public void StopEditing()
    {
        if (!IsEditing) return;
        IsEditing = marks.Enabled = false;
        turned = World.Clock.Frame;
        edited.Place(edited.Caret);
        Show();
        Listeners.Call(Ended, Text);
        End?.Call(Text);
    }

    void ISelected.Selected() => StartEditing();

    void ISelected.Deselected() => StopEditing();

    protected internal override void OnDisable() => StopEditing();

    // The Enter that ended the writing does not begin it again.
    protected override void OnSubmit()
    {
        if (turned != World.Clock.Frame) StartEditing();
    }

    internal override bool Uses(Key key) => IsEditing && (ManyLines || key is not (Key.Up or Key.Down));

    void IDragReady.DragReady(Touch touch) => touch.DragsAtOnce = true;

    protected override void Pressed()
    {
        StartEditing();
        PlaceAt(Finger!.Position, mark: false);
    }

    void IDrag.Drag(Touch touch)
    {
        if (touch == Finger) PlaceAt(touch.Position, mark: true);
    }

    private void PlaceAt(Vector2 screen, bool mark)
    {
        var at = label.Node.FromScreen(screen) - label.Node.Corner;
        edited.Place(label.LetterAt(at.X, label.Node.Size.Y - at.Y), mark);
        Show();
    }

    public void EachFrame()
    {
        // The key that began the writing is no letter of it.
        if (!IsEditing || turned == World.Clock.Frame) return;
        var (input, before, caret, marked) = (World.Input, Text, edited.Caret, edited.Marked);
        if (input.Typed != "") edited.Type(string.Concat(input.Typed.Where(letter => !char.IsControl(letter))), Limit, Allows);
        bool entered = input.WentDown(Key.Enter) || input.WentDown(Key.KeypadEnter);
        if (entered && ManyLines) edited.Type("\n", Limit, null);
        HearKeys(input);
        if ((Text, edited.Caret, edited.Marked) != (before, caret, marked)) Show();
        if (Text != before) TellChanged();
        if (entered && !ManyLines) StopEditing();
    }

    private void HearKeys(Input input)
    {
        bool mark = input.IsHeld(Key.LeftShift) || input.IsHeld(Key.RightShift);
        if (input.IsStruck(Key.Backspace)) edited.Erase(-1);
        if (input.IsStruck(Key.Delete)) edited.Erase(1);
        if (input.IsStruck(Key.Left)) edited.Move(-1, mark);
        if (input.IsStruck(Key.Right)) edited.Move(1, mark);
        if (input.IsStruck(Key.Home)) edited.Place(0, mark);
        if (input.IsStruck(Key.End)) edited.Place(Text.Length, mark);
        if (input.WentDown(Key.A) && (input.IsHeld(Key.LeftControl) || input.IsHeld(Key.RightControl))) edited.MarkAll();
        if (ManyLines && input.IsStruck(Key.Up)) MoveLine(-1, mark);
        if (ManyLines && input.IsStruck(Key.Down)) MoveLine(1, mark);
    }

    private void MoveLine(int by, bool mark)
    {
        var caret = label.CaretAt(edited.Caret);
        edited.Place(label.LetterAt(caret.Left, caret.MidY + by * caret.Height), mark);
    }

    private void TellChanged()
    {
        if (!Bound) return;
        Listeners.Call(Changed, Text);
        Change?.Call(Text);
    }

    // While a text longer than its field is written it is pushed aside, so that the caret is always seen.
    private void Show()
    {
        if (label.Node == Node.Nothing) return;
        label.Text = Text;
        if (placeholder != null) placeholder.Active = Text == "" && (ManyLines || !IsEditing);
        label.Node.Position = home;
        if (!IsEditing) return;
        marks.Show(label, edited);
        var caret = label.CaretAt(edited.Caret);
        var size = label.Node.Size;
        var hidden = new Vector2(Hidden(caret.Left, caret.Left, size.X), -Hidden(caret.Top, caret.Bottom, size.Y));
        label.Node.Position = home - hidden;
    }

    private static float Hidden(float from, float to, float room) => to > room ? to - room : Math.Min(from, 0);
}
