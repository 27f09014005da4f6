using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// A hand shows what to do: the first time on each kind of board, and again when the child waits.
public sealed partial class SelectColorObj
{
    private const float AtStart = 12, AfterTouch = 6;

    private Node? Hand;

    private string HintKey => IsTouchBoard ? "MatchHintForLearnColor" : "MatchHintForLearnColor1";

    private bool IsHintDue => UserDataManager.GetPrefsValueInt(HintKey) == 0;

    private void FirstHint()
    {
        if (IsHintDue) StartHint();
        else if (ConstantData.IsShowHintEverytime) CallAnew(StartHint, AtStart);
        UserDataManager.Instance.SetPrefsValue(HintKey, "1");
    }

    private void HintLater(bool wanted)
    {
        if (wanted && !board.IsDone) CallAnew(StartHint, AfterTouch);
    }

    private void StartHint()
    {
        HideHint();
        if (board.Right.FirstOrDefault(thing => !thing.IsFound) is not { } thing) return;
        Hand = Template.Create("Prefabs/hand_click", board.Basket == null ? thing.Node : board.Node)!;
        if (board.Basket is { } basket) Hand.Get<CarryingHand>()!.Show(thing.Picture, basket.Opening);
        else Hand.Position = new Vector2(20, -30);
        drag.Hint = Hand;
    }

    private void HideHint()
    {
        CancelCall(nameof(StartHint));
        Hand?.Destroy();
        Hand = null;
    }
}
