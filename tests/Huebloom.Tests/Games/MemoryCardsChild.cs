using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

/// <summary>Turns up a card, and then its twin.</summary>
internal sealed class MemoryCardsChild : Child<MemoryCards>
{
    public override Gesture? Next()
    {
        MemoryMatchInfo[] closed = [.. Seen<MemoryMatchInfo>().Where(card => card.Node.Get<Button>()!.Interactable)];
        var open = Seen<MemoryMatchInfo>().FirstOrDefault(card => card.isOpen);
        return closed.FirstOrDefault(card => open == null || card.PairId == open.PairId) is { } next ? Gesture.Touch(next) : null;
    }
}
