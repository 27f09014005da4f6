using Huebloom.Engine;

namespace Huebloom;

/// <summary>What popups share: a button acts once, after it was seen and heard, and closing takes away this popup and no other.</summary>
public abstract class Popup : Component
{
    protected const float SecondsToSeeButton = 0.35f;

    protected void Press(Action act, float after = SecondsToSeeButton)
    {
        if (!InputController.canInput) return;
        ShowPress();
        InputController.Instance.LockFor(0.5f);
        CallLater(act, after, nameof(Press));
    }

    /// <summary>What is heard or seen when a button was pressed. A page within another popup answers as that does.</summary>
    public virtual void ShowPress()
    {
        if (Node.Parent?.GetAbove<Popup>() is { } around) around.ShowPress();
        else AudioManager.Instance.PlayButtonClickSound();
    }

    /// <summary>Also while input is locked.</summary>
    protected void CloseInvoke()
    {
        if (StackManager.Instance.PeekScreen() == Node) StackManager.Instance.OnBackButtonPressed(true);
    }
}
