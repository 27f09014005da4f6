using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Trace the shape: one large shape on a board, line by line. The child's finger leads a guide along white dots to its goal;
/// when all lines are done, the shape is named and dances, and Next brings another one with another guide.
/// </summary>
public sealed partial class TraceShape : PlayMode
{
    private static readonly string[] Guides = ["Bee", "Dog", "ButterFly", "Rabbit"];

    /// <summary>The guides take turns, also when the game is closed and opened again.</summary>
    private static readonly Shared<int> CompletionCount = new(0);

    [Part] public Clip? AudianceCheers;
    [Part] public Clip? ToneTaskComplete;
    [Part] public Clip? WaveSound;
    private TracingOrder order = null!;
    private TracingBoard Board = null!;

    public override string[] Question => ["Let's Learn Shapes", order.Shape.ShapeName];

    protected override IEnumerator<Wait> FirstBoard()
    {
        order = new TracingOrder();
        NewBoard();
        yield return Seen;
        Narrator.Say(Question);
        Lion.ShowingAlphabats(1.5f);
    }

    protected override void NewBoard()
    {
        Board = TracingBoard.Make(order.Shape, Guides[CompletionCount], Node);
        CompletionCount.Value = (CompletionCount + 1) % Guides.Length;
    }

    /// <summary>The name of the shape comes down, the guide appears, and the first line is laid out.</summary>
    protected override IEnumerator<Wait> LoadData()
    {
        Board.HeaderBrush.Active = true;
        yield return Run(Board.DragObjectStart.HighLightSpine());
        yield return 0.3f;
        yield return Run(Board.setDots());
        LetIn(0);
    }

    protected override void LevelCounted() => order.GoOn();

    protected override IEnumerator<Wait> NextBoard()
    {
        yield return Run(base.NextBoard());
        Narrator.Say(order.Shape.ShapeName);
        Lion.ShowingAlphabats(0.25f);
    }

    /// <summary>The last line is done: Pipkin is glad at once, the guide leaves, and the shape has its great moment.</summary>
    private IEnumerator<Wait> LetterTracingComplete()
    {
        CertificatesManager.Instance?.updateCertificateStauts(6);
        Lion.GiftCollect();
        yield return 1.3f;
        Board.DragObjectStart.Leave();
        yield return 1;
        Board.HeaderBrush.Play("BrushUp");
        yield return Narrator.Say(order.Shape.ShapeName);
        Play(ToneTaskComplete);
        ParticleSpawner.Spawn("conffitee_Blast", Board.ShapeParent);
        Run(taskComplete());
        yield return 3.8f;
        Frame.ShowNext();
    }

    private IEnumerator<Wait> taskComplete()
    {
        Board.Dance();
        yield return 0.5f;
        Play(AudianceCheers);
        var confetti = ParticleSpawner.Spawn("confetti", Board.Node);
        confetti.Position = new(0, 320);
        yield return 1.5f;
        BgmusicChange.instance?.TaskComplete();
        yield return 1;
        RunWithBoard(PlayWaveSound());
    }

    // The shape dances on until the child goes on.
    private IEnumerator<Wait> PlayWaveSound()
    {
        while (true)
        {
            if (AudioManager.Instance.MusicStatus) AudioManager.PlayAgain(WaveSound);
            yield return 8;
        }
    }
}
