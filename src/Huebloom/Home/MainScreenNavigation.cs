using Huebloom.Engine;

namespace Huebloom;

/// <summary>Leads the arrow keys from the buttons in the corners of the home screen to the games that are shown now.</summary>
public sealed class MainScreenNavigation : Component, IEachFrame
{
    [Part(".")] private MainScreen home = null!;

    private Selectable? focus;

    // Which games these are can have changed since the last visit.
    public void EachFrame()
    {
        if (World.Selection.Current == focus) return;
        focus = World.Selection.Current;
        if (focus != null) Link(focus);
    }

    private void Link(Selectable corner)
    {
        var (first, last) = (home.GetActiveModeButtonSelectable(true), home.GetActiveModeButtonSelectable(false));
        var back = home.GetHomeButtonSelectable() is { IsOn: true } shown ? shown : null;
        if (corner.Node == home.MoreAppBtn) (corner.Up, corner.Left) = (back ?? last, last);
        else if (corner.Node == home.PipkinRoomBtn) (corner.Left, corner.Right, corner.Down) = (back ?? first, first, first);
        else if (corner.Node == home.WhyItsFreeBtn || corner.Node == home.MoreLanguageBtn) corner.Up = last;
    }
}
