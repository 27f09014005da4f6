using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// How the child's finger leads the guide along a line.
public sealed partial class TraceShape : IStrokeBoard
{
    /// <summary>So near to the next dot a stroke begins, and goes on: to each side, in world units.</summary>
    private const float StartBox = 1.1f, FollowBox = 1;

    private static readonly string[] Praise = ["Fantastic", "Nice", "Outstanding", "Perfect", "Superb", "Wonderful", "Nice", "Amazing"];

    [Part] public Clip[] trace = [];
    [Part] public Clip? trace_last;
    private Node trail = Node.Nothing;
    private int PositiveSoundCount, dotsRemoved;

    public bool OnStrokeStart(Node touched, Vector2 at)
    {
        if (!Board.IsOpen) return false;
        if (Board.IsAt(Board.Line.Next!, at, StartBox))
        {
            Board.DragObjectStart.Stay();
            Board.DragObjectStart.idle();
            return true;
        }
        if (Board.Line.Dots.Any(dot => Board.IsAt(dot, at, StartBox))) Board.DragObjectStart.SayNo();
        return false;
    }

    public void OnStroke(Vector2 from, Vector2 to)
    {
        while (Board.IsOpen && Board.IsAt(Board.Line.Next!, to, FollowBox)) Take();
    }

    private void Take()
    {
        for (int gone = Board.TakeNext(); gone > 0; gone--) TraceDotMusic();
        LeaveTrail();
        if (Board.Line.IsDone) CompleteLine();
    }

    // Higher with each dot.
    private void TraceDotMusic()
    {
        Play(trace[dotsRemoved]);
        dotsRemoved = (dotsRemoved + 1) % trace.Length;
    }

    private void LeaveTrail()
    {
        if (trail.Alive()) return;
        trail = ParticleSpawner.ParticlePool.Spawn("toy_trail");
        trail.SetParent(Board.DragObjectStart.Node);
        trail.Index = 0;
    }

    private void CompleteLine()
    {
        dotsRemoved = 0;
        Board.DragObjectEnd.Active = false;
        Board.DragObjectStart.Sparkle();
        Play(trace_last);
    }

    public void OnStrokeEnd()
    {
        if (trail.Alive()) ParticleSpawner.ParticlePool.Despawn(trail, 0.5f);
        trail = Node.Nothing;
        if (Board.Line.IsDone) GoOn();
        else if (!ConstantData.StopBtwn) Board.setDots1();
    }

    private void GoOn()
    {
        Board.DragObjectStart.Happy();
        InputController.Instance.DisableInputForDelay(1);
        if (Board.IsLastLine)
        {
            Run(LetterTracingComplete());
            return;
        }
        GamePlay_Lion.Instance?.Tracing();
        Narrator.Praise(Praise[PositiveSoundCount++ % Praise.Length]);
        Board.GoToNextLine();
        Run(Board.setDots());
    }
}
