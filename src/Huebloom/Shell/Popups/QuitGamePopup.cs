namespace Huebloom;

/// <summary>Asks at home whether the child really wants to stop playing.</summary>
public sealed class QuitGamePopup : Popup
{
    private void onYesButtonClick() => Press(static () => World.Quit = true);

    private void onNoButtonClick() => Press(CloseInvoke);
}
