using Huebloom.Engine;

namespace Huebloom;

/// <summary>Points grown-ups to the button at home that tells why the game is free, and leads there itself.</summary>
public sealed class OurStoryInitialHelpPopup : Popup, IEachFrame
{
    private const int AboveTheDark = 8;

    [Part] private Node maskContainer = null!;

    private static Node? Button => MainScreen.Present?.WhyItsFreeBtn;

    protected override void OnStart() => Button?.Order = AboveTheDark;

    // The button may still be on its way, or the window be made larger.
    public void EachFrame()
    {
        if (Button is { } button) maskContainer.ScreenPosition = button.Centre;
    }

    protected override void OnDisable()
    {
        Button?.Order = null;
        SelectLangugaeFromSystemLangaugeController.Present?.isAppLaunchHelpShow = true;
        MainScreen.Present?.CallingCharcterAnimation();
    }

    private void onCloseClick() => Press(CloseInvoke, 0);

    private void onButtonClick() => Press(() =>
    {
        CloseInvoke();
        MainScreen.Present?.UpdateResolution();
    });
}
