namespace Huebloom;

/// <summary>Tells grown-ups at home that there are sheets to print, and leads there through the gate.</summary>
public sealed class WorksheetHelpPopup : Popup
{
    private void onButtonClick() => Press(() =>
    {
        CloseInvoke();
        GrownUpScreen.Ask(ScreenToOpen.worksheet);
    }, 0.2f);

    private void onCloseClick() => Press(CloseInvoke, 0);
}
