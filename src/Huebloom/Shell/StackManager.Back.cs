using Huebloom.Engine;

namespace Huebloom;

/// <summary>A screen that says itself what the way back does, such as one that leads from its inner pages to its first page.</summary>
public interface IOwnWayBack
{
    /// <summary>It is left before whatever lies in front of it.</summary>
    bool ComesFirst => false;

    /// <param name="ignoreTouch">A button of the screen asks, not the Escape key.</param>
    void GoBack(bool ignoreTouch);
}

// The one way back: what Escape, close buttons and the slide-to-close control do depends on the window in front.
public sealed partial class StackManager
{
    /// <summary>Acts on the window in front. Close buttons pass true when they must act although input is locked.</summary>
    public void OnBackButtonPressed(bool ignoreTouch)
    {
        if (!InputController.canInput && !ignoreTouch) return;
        if (GameWindowStack.Count == 0) return;
        if ((First() ?? PeekScreen()?.Get<IOwnWayBack>()) is { } own) own.GoBack(ignoreTouch);
        else if (PeekScreen() is { Gone: false }) CloseWindow();
    }

    private static IOwnWayBack? First() => canvas.Children.Select(window => window.Get<IOwnWayBack>()).FirstOrDefault(window => window is { ComesFirst: true });

    /// <summary>The window in front goes as it came: popups slide out.</summary>
    public void CloseWindow()
    {
        InputController.Instance.LockFor(0.5f);
        if (!ExtentionMenthods.OnWindowDepawned(PeekScreen())) Close();
        RaiseStatus(true);
    }

    /// <summary>Takes the window in front away at once. Home comes back with its music after a screen that took its place.</summary>
    public void Close()
    {
        if (PopScreeen() is not { } window) return;
        bool wasInHomesPlace = window.Get<Surroundings>() != null;
        window.Destroy();
        if (wasInHomesPlace && Surroundings.Present == null) GameUIController.Instance.EnableMainMenu();
    }
}
