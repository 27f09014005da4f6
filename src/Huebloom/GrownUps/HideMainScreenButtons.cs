using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets grown-ups hide buttons of the home screen from the child who plays. A switch that is on hides its button.</summary>
public sealed class HideMainScreenButtons : Popup
{
    [Part] private Label OurStoryText = null!;

    protected override void OnEnable() => OurStoryText.setTextWithID(GameUIController.IsMessageForAdultsEnable ? "For_Parents" : "txtOurStorySettingsNew");

    private void onCloseClick() => Press(CloseInvoke);
}
