using Huebloom.Engine;

namespace Huebloom;

/// <summary>What popups share: a button acts once, after it was seen and heard, and closing takes away this popup and no other.</summary>
public abstract class Popup : Component
{
    protected const float SecondsToSeeButton = 0.35f;

    /// <param name="opens">A screen with much to show that the button will open: it is prepared meanwhile.</param>
    protected void Press(Action act, float after = SecondsToSeeButton, string? opens = null)
    {
        if (!InputController.Press(answer: ShowPress)) return;
        if (opens != null) StackManager.Instance.Prepare(opens);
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
