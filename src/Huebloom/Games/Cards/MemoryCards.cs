using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Memory cards, with colours or with shapes, as the screen's template tells: six cards show their pictures for a moment and close.
/// The child turns up two at a time; twins stay open and are named, others turn back.
/// </summary>
public sealed partial class MemoryCards : PlayMode
{
    /// <summary>So long the cards lie open, on the first board and on later ones.</summary>
    private const float FirstLook = 4, Look = 3;

    private const float BetweenCards = 0.1f, Coming = 0.5f, Closing = 0.9f;

    /// <summary>So long no other card can be turned up: a flat hand opens one, and a found pair is praised before the next cards can be wrong.</summary>
    private const float OneHand = 0.3f, PairSeen = 1.4f;

    /// <summary>The pictures that boards are made of; each is named as the narrator's clip.</summary>
    public Picture[] lstModeImages = [];

    /// <summary>The drawing whose face a picture has, and the confetti of a found pair; * stands for the picture's name.</summary>
    public string Faces = "", Confetti = "";

    /// <summary>What the narrator asks for.</summary>
    public string Instruction = "";

    [Part] private Node QuestionPanel = null!;
    [Part] public Clip? firstTap;
    [Part] public Clip? flipBackSound;
    [Part] public Clip? correctSound;
    [Part] public Clip? wrongSound;
    [Part] public Clip? blastSound;
    [Part] public Clip? confettiSound;
    private MemoryMatchInfo[] cards = [];
    private MemoryMatchInfo? firstTapped;

    // Pairs found since the game was opened: Pipkin's praise goes by them.
    private int correctIndex;

    protected override LevelEnd LevelEnd { get; } = new() { Show = static lion => lion.LionTransationMemoryMatchColor(), ShowBeforeBoard = 0 };

    public override string[] Question => [Instruction];

    private bool IsDone => cards.All(card => card.isCorrect);

    protected override IEnumerator<Wait> FirstBoard()
    {
        cards = [.. QuestionPanel.AllBelow<MemoryMatchInfo>()];
        foreach (var card in cards) card.Tapped += () => OnObjectClick(card);
        isFirstTimeMode = new FirstTime(FirstPlayKey, ofComputer: true).Once();
        return base.FirstBoard();
    }

    /// <summary>The cards come open, the narrator says what to do, and they close.</summary>
    protected override IEnumerator<Wait> LoadData()
    {
        yield return Seen;
        // On later boards Pipkin's show is still on.
        var (look, asksAfter) = correctIndex == 0 ? (FirstLook, 1.5f) : (Look, 2.9f);
        float untilClosing = Coming + look - asksAfter;
        Run(EachCard(card => card.Do("levelStart")));
        yield return asksAfter;
        Lion.ShowingmemoryMatchColor(0);
        Narrator.Say(Question);
        HintAfter(2, ShowPair, first: 4);
        LetIn(untilClosing + Closing);
        yield return untilClosing;
        Run(EachCard(card => card.Close()));
    }

    /// <summary>Three pictures, each on two cards.</summary>
    protected override void NewBoard()
    {
        consecutiveWrongCount = 0;
        Picture[] pictures = [.. lstModeImages];
        MemoryMatchInfo[] places = [.. cards];
        pictures.Shuffle();
        places.Shuffle();
        for (int i = 0; i < places.Length; i++)
        {
            var picture = pictures[i / 2];
            places[i].Deal(i / 2 + 1, picture, Faces.Replace("*", picture.Name));
        }
    }

    private IEnumerator<Wait> EachCard(Action<MemoryMatchInfo> what)
    {
        foreach (var card in cards)
        {
            what(card);
            yield return BetweenCards;
        }
    }

    private void OnObjectClick(MemoryMatchInfo card)
    {
        if (!InputController.canInput) return;
        if (isHelpActive) HandleHelpInteraction(card);
        else InputController.Instance.DisableInputForDelay(OneHand);
        card.Open();
        Play(firstTap);
        var first = firstTapped;
        firstTapped = first == null ? card : null;
        if (first?.PairId == card.PairId) Run(Found(first, card));
        else if (first != null) Run(CloseTab(first, card));
        isFirstTimeMode = false;
    }

    private IEnumerator<Wait> Found(MemoryMatchInfo first, MemoryMatchInfo second)
    {
        first.Match();
        second.Match();
        InputController.Instance.DisableInputForDelay(IsDone ? 4 : PairSeen);
        consecutiveWrongCount = 0;
        correctIndex++;
        if (IsDone) Run(SetParticlesLevelComplete());
        yield return 0.6f;
        Play(correctSound);
        string confetti = Confetti.Replace("*", first.Node.Name);
        foreach (var card in new[] { first, second })
        {
            card.Rejoice();
            ParticleSpawner.Spawn(confetti, card.Node);
        }
        yield return 1;
        Lion.PraiseInTurn(correctIndex);
        Narrator.Say(first.Node.Name);
    }

    /// <summary>Two different cards shake their heads, are seen a little longer, and turn back.</summary>
    private IEnumerator<Wait> CloseTab(MemoryMatchInfo first, MemoryMatchInfo second)
    {
        InputController.Instance.DisableInputForDelay(2);
        consecutiveWrongCount++;
        yield return 0.5f;
        Lion.WrongAnimationCall();
        Play(wrongSound);
        first.Refuse();
        second.Refuse();
        yield return 0.9f;
        Play(flipBackSound);
    }

    private IEnumerator<Wait> SetParticlesLevelComplete()
    {
        yield return 3;
        Celebrate();
        yield return 0.1f;
        Play(blastSound);
        Play(confettiSound);
        ParticleSpawner.Spawn("conffitee_Blast", QuestionPanel);
        Run(EachCard(card => card.Do("wave")));
        yield return 2.9f;
        Frame.ShowNext(seconds: 0.3f);
    }

    protected override IEnumerator<Wait> ClearBoard()
    {
        yield return Run(EachCard(card => card.Do("leave")));
        yield return 0.3f;
    }
}
