using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// How the child's finger leads the guide along a line.
public sealed partial class TraceShape : IStrokeBoard
{
    /// <summary>So near to the next dot a stroke begins, and goes on: to each side, in world units.</summary>
    private const float StartBox = 1.1f, FollowBox = 1;

    /// <summary>At the end of a line the guide is glad for a moment, before dots lie on the next one.</summary>
    private const float Joy = 0.4f;

    private static readonly string[] Praise = ["Fantastic", "Nice", "Outstanding", "Perfect", "Superb", "Wonderful", "Nice", "Amazing"];

    [Part(".")] private FingerStroke stroke = null!;
    [Part] public Clip[] trace = [];
    [Part] public Clip? trace_last;
    private Node trail = Node.Nothing;
    private int PositiveSoundCount, dotsRemoved;

    // At the guide or at the dot to which he wants to go.
    public bool OnStrokeStart(Node touched, Vector2 at)
    {
        if (!Board.IsOpen || !Board.IsAt(Board.Line.Next!, at, StartBox) && !Board.IsAt(Board.DragObjectStart.Node, at, StartBox)) return false;
        Board.DragObjectStart.Stay();
        Board.DragObjectStart.idle();
        return true;
    }

    public void OnTouchInVain(Node touched, Vector2 at)
    {
        if (!Board.IsOpen) return;
        if (Board.ShapeParent.Contains(at)) Narrator.Name(order.Shape.ShapeName);
        if (!Board.Line.Dots.Any(dot => Board.IsAt(dot, at, StartBox))) return;
        Board.DragObjectStart.SayNo();
        CountMiss();
    }

    public void OnStroke(Vector2 from, Vector2 to)
    {
        while (stroke.IsBusy && Board.IsAt(Board.Line.Next!, to, FollowBox)) Take();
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
        trail = ParticleSpawner.Spawn("toy_trail", Board.DragObjectStart.Node);
        trail.Index = 0;
    }

    private void CompleteLine()
    {
        dotsRemoved = 0;
        stroke.Finish();
        EndTrail();
        Board.DragObjectEnd.Active = false;
        Board.DragObjectStart.Sparkle();
        Play(trace_last);
        Board.DragObjectStart.Happy();
        StopTask(nameof(GoOn));
        if (Board.IsLastLine) Run(LetterTracingComplete());
        else Run(GoOn(), nameof(GoOn));
    }

    // The finger may stay down: it goes on with the next line, also before that is laid out.
    private IEnumerator<Wait> GoOn()
    {
        Lion.Tracing();
        Narrator.Praise(Praise[PositiveSoundCount++ % Praise.Length]);
        Board.GoToNextLine();
        yield return Joy;
        yield return Run(Board.setDots(), nameof(GoOn));
    }

    public void OnStrokeEnd()
    {
        EndTrail();
        if (ConstantData.StopBtwn) return;
        StopTask(nameof(GoOn));
        Board.setDots1();
    }

    private void EndTrail()
    {
        if (trail.Alive()) ParticleSpawner.ParticlePool.Despawn(trail, 0.5f);
        trail = Node.Nothing;
    }
}
