namespace Huebloom;

// Whoever uses the keyboard at home is shown once what its keys do, when the family has seen how everything else works.
public sealed partial class KeyboardNavigationController
{
    private bool wasHelpShown;

    private void ShowHelpOnce()
    {
        if (wasHelpShown || !InputController.canInput || !MainScreen.IsInFront) return;
        if (SelectLangugaeFromSystemLangaugeController.Present is not { IsFirstHelpOver: true }) return;
        wasHelpShown = StackManager.Instance.SpawnUIScreen("KeyBoardIntialHelp") != null;
    }
}
