using Huebloom.Engine;

namespace Huebloom;

/// <summary>A game that is open: the ways in and out that every game offers to the slider, the back key and the screens between levels.</summary>
public interface IPlayMode
{
    /// <summary>Ends the game and destroys its screen.</summary>
    IEnumerator<Wait> OnClose();

    /// <summary>The Next button: ignored while input is locked.</summary>
    void OnNext();

    /// <summary>Goes on after a reward screen or the certificate popup, whatever is locked.</summary>
    void onNextCall();
}
