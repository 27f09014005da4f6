using Huebloom.Drive;

namespace Huebloom.Tests.Rewards;

/// <summary>Touches one of the presents, again and again until it opens.</summary>
internal sealed class CollectGiftScreenChild : Child<CollectGiftScreen>
{
    public override Gesture? Next() => Seen<GiftBox>().ToArray() is { Length: > 0 } boxes ? Gesture.Touch(boxes[Random.Next(boxes.Length)]) : null;
}
