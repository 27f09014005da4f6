using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Rubs the white away and pops the balloons.</summary>
internal sealed class ScratchCardEffectDemoChild : Child<ScratchCardEffectDemo>
{
    public override Gesture? Next()
    {
        if (Seen<PaintBalloon>().FirstOrDefault(balloon => balloon.IsWhole) is { } balloon) return Gesture.Touch(balloon);
        return Seen<PaintingBoard>().FirstOrDefault() is { White.Node.Shown: true } board ? Gesture.Wipe(board.White.Node) : null;
    }
}
