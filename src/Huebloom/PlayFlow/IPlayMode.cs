using Huebloom.Engine;

namespace Huebloom;

/// <summary>A game that is open, as the slider, the back key and the screens between levels see it. Games with levels are a <see cref="PlayMode"/>.</summary>
public interface IPlayMode
{
    /// <summary>Ends the game and destroys its screen.</summary>
    IEnumerator<Wait> OnClose();

    /// <summary>The Next button: ignored while input is locked.</summary>
    void OnNext() { }

    /// <summary>Goes on after a reward screen or the certificate popup, whatever is locked.</summary>
    void onNextCall() { }
}
