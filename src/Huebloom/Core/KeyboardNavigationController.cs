using Huebloom.Engine;

namespace Huebloom;

/// <summary>Knows whether the game is being played with the keyboard, and shows which control has the focus.</summary>
public sealed class KeyboardNavigationController : Singleton<KeyboardNavigationController>
{
    public static readonly Shared<bool> isKeyBoardNavigation = new(false);

    protected override void OnCreate() { }

    public void ResetHighlightImageProperties() { }

    public void updateSendNavigationEventsFlag(bool val) { }
}
