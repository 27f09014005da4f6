using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// A hand shows what to do: the first time on each kind of board, and again when the child waits.
public sealed partial class SelectColorObj
{
    private const float AtStart = 12, AfterTouch = 6;

    private readonly FirstTime withBasket = new("MatchHintForLearnColor1");

    private FirstTime Hand => IsTouchBoard ? Help : withBasket;

    private void FirstHint()
    {
        if (Hand.Once()) StartHint();
        HintAfter(AfterTouch, StartHint, first: AtStart);
    }

    private void StartHint()
    {
        if (drag.Hint.Alive() || board.Right.FirstOrDefault(thing => !thing.IsFound) is not { } thing) return;
        drag.Hint = board.Basket is { } basket ? Hand.Carry(thing.Picture, basket.Opening, on: board.Node) : Hand.PointAt(thing.Node);
        if (IsTouchBoard) drag.Hint?.Position = new Vector2(20, -30);
    }
}
