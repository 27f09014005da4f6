using Huebloom.Engine;

namespace Huebloom;

/// <summary>Two rows of rings: three things above, and the same three below in another order.</summary>
public sealed class PairBoard : Component
{
    private const float BetweenWaves = 0.45f;

    [Part("UpperObj-Panel")] private Node upper = null!;
    [Part("LowerObj-Panel")] private Node lower = null!;
    [Part("Lines")] private Node lines = null!;
    [Part] public Line HelpLine = null!;

    public PairRing[] UpperObj { get; private set; } = [];

    public PairRing[] LowerObj { get; private set; } = [];

    /// <summary>Pairs that the child has joined.</summary>
    public int MatchCount { get; private set; }

    public bool IsDone => MatchCount == UpperObj.Length;

    /// <summary>The line that the child draws; it stays where two rings are joined, and the next one takes its place.</summary>
    public Line MyLine => lines.Children[Math.Min(MatchCount, lines.Children.Count - 1)].Get<Line>()!;

    protected override void OnCreate()
    {
        UpperObj = [.. upper.AllBelow<PairRing>()];
        LowerObj = [.. lower.AllBelow<PairRing>()];
    }

    /// <summary>Three of these things take their places, each in a colour of its own.</summary>
    public void Fill(string[] things)
    {
        string[] all = [.. things], colours = [.. ColouredThing.Colours];
        all.Shuffle();
        colours.Shuffle();
        ColouredThing[] drawn = [.. UpperObj.Select((_, i) => new ColouredThing(all[i], colours[i]))];
        for (int i = 0; i < drawn.Length; i++) UpperObj[i].Show(drawn[i]);
        drawn.Shuffle();
        for (int i = 0; i < drawn.Length; i++) LowerObj[i].Show(drawn[i]);
    }

    public PairRing TwinOf(PairRing ring) => UpperObj.Concat(LowerObj).First(other => other != ring && other.Thing == ring.Thing);

    public void Join(PairRing one, PairRing other)
    {
        MyLine.Join(one.Node, other.Node);
        MatchCount++;
        one.Join();
        other.Join();
    }

    /// <summary>A wave goes over the rings, those above and below together.</summary>
    public IEnumerator<Wait> Wave()
    {
        for (int i = 0; i < UpperObj.Length; i++)
        {
            UpperObj[i].Node.Play("Wave");
            LowerObj[i].Node.Play("Wave");
            yield return BetweenWaves;
        }
    }
}
