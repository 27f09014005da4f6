using Huebloom.Engine;

namespace Huebloom;

/// <summary>Five stars to give: all up to the one that a finger touches are lit. Whoever thinks again within two seconds has given only the last.</summary>
public sealed class StarForRateUs : Component
{
    private const float SecondsToThinkAgain = 2;

    /// <summary>So many stars are given.</summary>
    public static readonly SharedEvent<int> OnClickEvent = new();

    /// <summary>The star that was touched last, 0 before any.</summary>
    public int curr_Star { get; private set; }

    private void Light(Node star)
    {
        CancelCall(nameof(CallOnClickAfterDelay));
        AudioManager.Instance.PlayButtonClickSound();
        curr_Star = star.Index + 1;
        for (int i = 0; i < Node.Children.Count; i++) Node.Children[i].Child("Lit")!.Active = i < curr_Star;
    }

    private void LetThemThinkAgain() => CallAnew(CallOnClickAfterDelay, SecondsToThinkAgain);

    // With keys there is nothing to let go.
    private void Choose(Node star)
    {
        Light(star);
        LetThemThinkAgain();
    }

    private void CallOnClickAfterDelay() => OnClickEvent.Raise(curr_Star);
}
