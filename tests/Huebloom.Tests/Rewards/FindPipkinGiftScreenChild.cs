/*
 * Touches a box at random once exactly three are seen, and otherwise makes no gesture.
 */
using Huebloom.Drive;

namespace Huebloom.Tests.Rewards;

/// <summary>Looks into one of the boxes.</summary>
internal sealed class FindPipkinGiftScreenChild : Child<FindPipkinGiftScreen>
{
    public override Gesture? Next() => Seen<GiftBox>().ToArray() is { Length: 3 } boxes ? Gesture.Touch(boxes[Random.Next(boxes.Length)]) : null;
}
