using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>Gives the frame around the focused control a colour that stands out on the screen in front.</summary>
public sealed class HighlightColorChange : Component
{
    public SKColor defaultColor;
    public SKColor SettingColor;
    public SKColor NewSettingScreen;

    /// <summary>The names of the screens that take the second and the third colour.</summary>
    public string[] SettingColorScreens = [];
    public string[] NewSettingScreenScreens = [];

    [Part] private Graphic ring = null!;
    [Part] private Graphic glow = null!;

    public void Show(string screenName) =>
        ring.Colour = glow.Colour =
            SettingColorScreens.Contains(screenName) ? SettingColor :
            NewSettingScreenScreens.Contains(screenName) ? NewSettingScreen : defaultColor;
}
