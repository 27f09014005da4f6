/*
 * Touches the first balloon in sight that has not popped, and makes no gesture once none is left.
 */
using Huebloom.Drive;

namespace Huebloom.Tests.Rewards;

/// <summary>Pops one balloon after another.</summary>
internal sealed class PipkinBalloonPopScreenChild : Child<PipkinBalloonPopScreen>
{
    public override Gesture? Next() => Seen<ShapeBalloon>().FirstOrDefault(balloon => !balloon.IsPopped) is { } balloon ? Gesture.Touch(balloon) : null;
}
