using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Colour pairs: the child draws a line from each thing to its twin. On arrival the two are joined, shown large and named;
/// after the third pair the rings wave until the next board comes.
/// </summary>
public sealed class CreatPairDemo : PlayMode, IStrokeBoard
{
    private const string Panel = "Prefabs/GameplayPrefab/ColourPairs/MainPanel";

    /// <summary>The things that boards are made of.</summary>
    public string[] ListObjectName = [];

    [Part(".")] private FingerStroke stroke = null!;
    [Part] private Node PopUpPlace = null!;
    [Part] public Clip? LetterSelect;
    [Part] public Clip? WrongMatchSound;
    [Part] public Clip? PopUpIn;
    [Part] public Clip? PopUpOut;
    [Part] public Clip? WaveSound;
    private PairBoard board = null!;
    private Node? HandClick;

    // Where the line begins, and the other ring that the finger is over.
    private PairRing? first, second;

    public override string[] Question => ["Match the colors"];

    protected override void NewBoard()
    {
        board = MakeBoard<PairBoard>(Panel);
        board.Fill(ListObjectName);
    }

    protected override IEnumerator<Wait> LoadData()
    {
        yield return 0.2f;
        if (Help.Once()) ShowHelp();
        yield return 2.2f;
        Narrator.Say(Question);
        Lion.ShowingAlphabats(0);
        LetIn(0.5f);
    }

    /// <summary>Once for each child a line and a hand lead from the first thing to its twin, until a pair is joined.</summary>
    private void ShowHelp()
    {
        var ring = board.UpperObj[0];
        var (from, to) = (ring.Node, board.TwinOf(ring).Node);
        board.HelpLine.Colour = ring.Thing.Ink;
        board.HelpLine.Join(from, to);
        HandClick = stroke.Hint = ParticleSpawner.Spawn("Hand_ClikObject", board.Node);
        HandClick.GetBelow<CarryingHand>()?.Lead(from, to);
    }

    private void EndHelp()
    {
        board.HelpLine.Clear();
        HandClick?.Destroy();
    }

    public bool OnStrokeStart(Node touched, Vector2 at)
    {
        if (touched.Get<PairRing>() is not { IsJoined: false } ring) return false;
        // A hand that only rested on another one lets it go.
        Enter(null);
        first?.Node.Play("LetterRelease");
        first = ring;
        board.MyLine.Colour = ring.Thing.Ink;
        Take(ring);
        return true;
    }

    private void Take(PairRing ring)
    {
        Play(LetterSelect);
        ring.Node.Play("LetterSelected");
    }

    public void OnStroke(Vector2 from, Vector2 to)
    {
        Enter(stroke.Over<PairRing>());
        if (second?.Thing == first!.Thing) Join(first, second);
        else board.MyLine.Reach(first.Node, to);
    }

    // The ring under the finger stands out, if it is one that the line may lead to.
    private void Enter(PairRing? ring)
    {
        if (ring == first || ring is { IsJoined: true }) ring = null;
        if (ring == second) return;
        second?.Node.Play("LetterRelease");
        second = ring;
        if (ring != null) Take(ring);
    }

    public void OnStrokeEnd()
    {
        InputController.Instance.DisableInputForDelay(0.3f);
        board.MyLine.Clear();
        var reached = stroke.Over<PairRing>();
        Enter(reached);
        if (second != null) Refuse(first!, second);
        else
        {
            first!.Node.Play("LetterRelease");
            if (reached == first) Narrator.Name(first.Thing.Colour);
            else CountMiss();
        }
        first = second = null;
    }

    private void Refuse(PairRing one, PairRing other)
    {
        Lion.WrongAnimationCall();
        Play(WrongMatchSound);
        one.Node.Play("WrongMatch");
        other.Node.Play("WrongMatch");
    }

    private void Join(PairRing one, PairRing other)
    {
        stroke.Finish();
        first = second = null;
        EndHelp();
        board.Join(one, other);
        Lion.LionAnimationForCreatePair(board.MatchCount);
        Run(ShowPopUp(one.Thing));
        if (board.IsDone) Run(BoardParticle());
    }

    /// <summary>The thing comes large, with its name on a ribbon, and is named.</summary>
    private IEnumerator<Wait> ShowPopUp(ColouredThing thing)
    {
        InputController.Instance.DisableInputForDelay(3.7f);
        Play(PopUpIn, after: 0.7f);
        yield return 0.8f;
        var popup = ParticleSpawner.Spawn("ShowPopUp", PopUpPlace);
        popup.Get<PairPopUp>()?.Show(thing);
        Narrator.Say("With its thing", thing.Colour, thing.Clip);
        Play(PopUpOut, after: 2.3f);
        yield return 3;
        popup.Destroy();
    }

    private IEnumerator<Wait> BoardParticle()
    {
        CertificatesManager.Instance?.updateCertificateStauts(4);
        yield return 2.5f;
        Celebrate();
        RunWithBoard(WaveTopObj());
        yield return 4.5f;
        Frame.ShowNext(seconds: 0.3f);
    }

    /// <summary>Three waves, then a pause, until the child goes on.</summary>
    private IEnumerator<Wait> WaveTopObj()
    {
        yield return 3;
        while (true)
        {
            AudioManager.PlayAgain(WaveSound);
            for (int wave = 0; wave < 3; wave++)
            {
                RunWithBoard(board.Wave());
                yield return 2;
            }
            yield return 4;
        }
    }
}
