using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Says where the focus begins on a screen that is played with the keyboard, and remembers where it was when another screen came in front.
/// A screen has one of its own only if its first control is not the one to begin with.
/// </summary>
public sealed class ExplicitKeyboardNavigation : Component
{
    /// <summary>The controls to begin with; the first that is shown is taken.</summary>
    public Selectable[] lstOfDefaultSelectables = [];

    public Selectable? LastSelected { get; set; }

    /// <summary>That of the screen in front.</summary>
    public static ExplicitKeyboardNavigation? InFront => StackManager.Instance.PeekScreen()?.GetOrAdd<ExplicitKeyboardNavigation>();

    /// <summary>Something has come that matters most now, such as the Next button: the focus goes there, at the latest when someone takes up the keyboard.</summary>
    public void BeginWith(Selectable? control)
    {
        LastSelected = control;
        if (InFront == this) SelectFirstSelectable();
    }

    /// <summary>Gives the focus to the control that had it last, else to the first one.</summary>
    public void SelectFirstSelectable()
    {
        if (!KeyboardNavigationController.isKeyBoardNavigation) return;
        var first = lstOfDefaultSelectables.Prepend(LastSelected).FirstOrDefault(control => control is { IsOn: true, Interactable: true });
        (first ?? World.Selection.Reachable.FirstOrDefault())?.Select();
    }
}
