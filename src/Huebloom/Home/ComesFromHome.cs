using Huebloom.Engine;

namespace Huebloom;

/// <summary>On Pipkin in a popup that opens at home: he has come over from there, where nobody stands in his place meanwhile.</summary>
public sealed class ComesFromHome : Component
{
    private static readonly Shared<int> popups = new(0);

    protected override void OnEnable() => Count(1);

    protected override void OnDisable() => Count(-1);

    private static void Count(int more)
    {
        popups.Value += more;
        MainScreen.Present?.MainMenu_Lion.FadeTo(popups > 0 ? 0 : 1, 0.25f);
    }
}
