/*
 * Picks the flag of the active theme whenever the component is enabled and switches its node on or
 * off by it. A theme without a case of its own falls to Envitonmentday_isActive.
 */
using Huebloom.Engine;
using Themes = Huebloom.GameUIController.Themes;

namespace Huebloom;

/// <summary>Shows an object only in its seasons of the year.</summary>
public sealed class ObjectThemeData : Component
{
    /// <summary>
    /// Left as they are, the flags show the object only in the regular theme.
    /// </summary>
    public bool Regular_isActive = true;
    public bool PipkinRoomHalloween_isActive, Christmas_isActive, Winter_isActive, Spring_isActive, Easter_isActive, Envitonmentday_isActive;

    protected override void OnEnable() => Node.Active = GameUIController.ActiveTheme.Value switch
    {
        Themes.Regular => Regular_isActive,
        Themes.PipkinRoomHalloween => PipkinRoomHalloween_isActive,
        Themes.ChristmasTheme => Christmas_isActive,
        Themes.WinterTheme => Winter_isActive,
        Themes.SpringTheme => Spring_isActive,
        Themes.EasterTheme => Easter_isActive,
        _ => Envitonmentday_isActive,
    };
}
