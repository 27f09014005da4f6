using Huebloom.Engine;

namespace Huebloom;

/// <summary>Shows which keys play the game, to whoever uses the keyboard for the first time. Any key or touch ends it.</summary>
public sealed class KeyBoardIntialHelp : Component, IEachFrame
{
    public void EachFrame()
    {
        var stack = StackManager.Instance;
        if (!World.Input.AnyKeyDown || stack.GetPeekScreenName() != Node.Name) return;
        stack.OnBackButtonPressed(true);
        InputController.Instance.DisableInputForDelay(0.5f);
    }

    protected override void OnDisable() => SelectLangugaeFromSystemLangaugeController.Present?.isAppLaunchHelpShow = true;

    private void OnTouched() => StackManager.Instance.OnBackButtonPressed(true);
}
