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

    // Where one card lies open, its twin is shown.
    private void ShowPair()
    {
        if (IsDone || isHelpActive || !(isFirstTimeMode || consecutiveWrongCount >= 3)) return;
        (isFirstTimeMode, consecutiveWrongCount) = (false, 0);
        var first = firstTapped ?? cards.First(card => !card.isCorrect);
        helpFirstCard = firstTapped == null ? first : null;
        helpSecondCard = cards.Last(card => card != first && card.PairId == first.PairId);
        PointAt(helpFirstCard ?? helpSecondCard);
    }

    /// <summary>After the first card of the pair the hand shows the second one; any other tap ends the help.</summary>
    private void HandleHelpInteraction(MemoryMatchInfo clickedCard)
    {
        bool goesOn = clickedCard == helpFirstCard;
        helpFirstCard = null;
        if (goesOn) PointAt(helpSecondCard!);
        else HideHelp();
    }

    private void PointAt(MemoryMatchInfo card)
    {
        HandHelp.Active = false;
        HandHelp.ScreenMoveTo(card.Node.Centre, 0.3f).Ease(Ease.OutBack).WhenDone(() => HandHelp.Active = true);
    }

    private void HideHelp()
    {
        World.Tweens.Stop(HandHelp);
        HandHelp.Active = false;
        helpFirstCard = helpSecondCard = null;
    }
}
