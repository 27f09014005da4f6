using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Chooses the pot in the colour that is asked for, and fills the drawing.</summary>
internal sealed class FTC_ManagerChild : Child<FTC_Manager>
{
    public override object? Level => Game.Drawing;

    public override Gesture? Next()
    {
        if (Game.allowPainting) return Gesture.Wipe(Game.Drawing.Node, lines: 7);
        return Seen<FTC_RightPanel>().FirstOrDefault() is { allowClick: true } panel ? Gesture.Touch(panel.Pots.First(pot => pot.Colour == Game.currentColor)) : null;
    }
}
