using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The hammer game: Pipkin asks for a shape or a colour, faces look out of rings in the meadow, and a soft hammer comes down where the
/// child taps. Seven right ones are a level, and the next one follows by itself.
/// </summary>
public sealed class Mode_Hammer : PlayScreen
{
    [Part] private Hammer_MainPanel MainPanel = null!;

    protected override void Begin()
    {
        MainPanel.Begin(asksForColours: Card.Name == "HammerColorMode", Help);
        LetIn(0);
    }

    protected override void Leave() => BgmusicChange.instance?.FadeTo(1, 0.4f);
}
