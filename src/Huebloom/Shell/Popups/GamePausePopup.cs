using Huebloom.Engine;

namespace Huebloom;

/// <summary>A little break: games take no touches until the child plays on.</summary>
public sealed class GamePausePopup : Component
{
    private static void OnResume()
    {
        AudioManager.Instance.PlayButtonClickSound();
        ResolutionDetector.Instance.ResumeGame();
    }
}
