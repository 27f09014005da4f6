using Huebloom.Engine;

namespace Huebloom;

// A hand shows where a pair lies: the first time that the game is played on this computer, and after three misses in a row.
public sealed partial class MemoryCards
{
    /// <summary>Where this computer keeps that the game was played.</summary>
    public string FirstPlayKey = "";

    [Part] private Node HandHelp = null!;
    private MemoryMatchInfo? helpFirstCard, helpSecondCard;
    private bool isFirstTimeMode;
    private int consecutiveWrongCount;

    private bool isHelpActive => helpSecondCard != null;

    // Any tap puts off a hand that is still to come.
    private void CheckForHelp()
    {
        if (!ConstantData.IsShowHintEverytime) return;
        CancelCall(nameof(StartHelpWithDelay));
        if (IsDone || isHelpActive || !(isFirstTimeMode || consecutiveWrongCount >= 3)) return;
        CallLater(StartHelpWithDelay, isFirstTimeMode ? 4 : 2);
        (isFirstTimeMode, consecutiveWrongCount) = (false, 0);
    }

    private void StartHelpWithDelay()
    {
        helpFirstCard = cards.First(card => !card.isCorrect);
        helpSecondCard = cards.Last(card => card.PairId == helpFirstCard.PairId);
        PointAt(helpFirstCard);
    }

    /// <summary>After the first card of the pair the hand shows the second one; any other tap ends the help.</summary>
    private void HandleHelpInteraction(MemoryMatchInfo clickedCard)
    {
        bool goesOn = clickedCard == helpFirstCard;
        helpFirstCard = null;
        if (goesOn) PointAt(helpSecondCard!);
        else StopHints();
    }

    private void PointAt(MemoryMatchInfo card)
    {
        HandHelp.Active = false;
        HandHelp.ScreenMoveTo(card.Node.Centre, 0.3f).Ease(Ease.OutBack).WhenDone(() => HandHelp.Active = true);
    }

    protected override void StopHints()
    {
        CancelCall(nameof(StartHelpWithDelay));
        World.Tweens.Stop(HandHelp);
        HandHelp.Active = false;
        helpFirstCard = helpSecondCard = null;
    }
}
