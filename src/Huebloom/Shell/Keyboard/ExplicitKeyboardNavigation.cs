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

    private Selectable? offered;

    /// <summary>That of the screen in front.</summary>
    public static ExplicitKeyboardNavigation? InFront => StackManager.Instance.PeekScreen()?.GetOrAdd<ExplicitKeyboardNavigation>();

    /// <summary>Something has come that matters most now, such as the cards of a view: the focus goes there, at the latest when someone takes up the keyboard.</summary>
    public void BeginWith(Selectable? control)
    {
        LastSelected = control;
        if (InFront == this) SelectFirstSelectable();
    }

    /// <summary>As <see cref="BeginWith"/>, for what needs no choice, such as the Next button: Enter and Space press it also while the mouse is used.</summary>
    public void Offer(Selectable? control)
    {
        offered = control;
        BeginWith(control);
    }

    /// <summary>False when nothing is offered now.</summary>
    public bool PressOffered()
    {
        if (offered is not { IsOn: true, Interactable: true }) return false;
        if (InputController.canInput) offered.Submit();
        return true;
    }

    /// <summary>Gives the focus to the control that had it last, else to the first one.</summary>
    public void SelectFirstSelectable()
    {
        if (!KeyboardNavigationController.isKeyBoardNavigation) return;
        // Of a row of tabs the open one is the first.
        lstOfDefaultSelectables.Prepend(LastSelected).Concat(World.Selection.Reachable)
            .FirstOrDefault(control => control is { IsOn: true, Interactable: true } and not Toggle { StaysOn: true, On: false })?.Select();
    }
}
