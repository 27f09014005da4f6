using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A ring in the meadow. A face comes up in it, looks about for a while and goes down again, unless the hammer tickles it.</summary>
public sealed class ShapeRingControllerHammer : Component
{
    private const string Life = "what looks out of the ring";

    /// <summary>Up: it can be hit.</summary>
    private enum State { Empty, Rising, Up, Going, Hit, Dancing }

    [Part] private Node Thing = null!, Touch = null!;
    [Part] private HammerThing shapeDisplay = null!;
    [Part] public Clip? shapeEntryAudio, shapeExitAudio, laughAudio1, laughAudio2, sadAudio1, sadAudio2, danceAudio;
    private State state;

    public float shapeDisplayDuration { get; set; } = 2.5f;

    /// <summary>Who looks out; empty when nobody does.</summary>
    public string currentShape { get; private set; } = "";

    public bool IsEmpty => state == State.Empty;

    public bool IsUp => state == State.Up;

    private Hammer_MainPanel Game => Node.GetAbove<Hammer_MainPanel>()!;

    private bool isCorrectShape => currentShape == Game.currentTargetShape;

    public void ActivateShape(string shapeName) => RunAnew(LookOut(shapeName), Life);

    private IEnumerator<Wait> LookOut(string shapeName)
    {
        Enter(shapeName, State.Rising, "Shape_Entry");
        yield return 0.5f;
        state = State.Up;
        if (Game.isHelpLevel && isCorrectShape) Game.ActiviteHandHelp(this);
        yield return shapeDisplayDuration - 0.2f;
        if (Game.isHelpLevel) yield return Run(WaitForChild());
        state = State.Going;
        yield return 0.2f;
        yield return Run(GoDown());
    }

    // While the hand shows what to do, everybody stays.
    private IEnumerator<Wait> WaitForChild()
    {
        yield return Until(() => !Game.isHelpActive);
        yield return isCorrectShape ? shapeDisplayDuration : 0.7f + World.Random.NextSingle() / 2;
    }

    private IEnumerator<Wait> GoDown()
    {
        state = State.Going;
        Thing.Play("Shape_Exit");
        yield return 0.5f;
        (state, currentShape) = (State.Empty, "");
    }

    /// <summary>The finger may mean this one: nothing, or how far it is from the face, which counts as none on the face itself.</summary>
    public float? Misses(Vector2 finger)
    {
        if (!IsUp || !Touch.Contains(finger)) return null;
        return Thing.Contains(finger) ? 0 : Vector2.Distance(Thing.Centre, finger);
    }

    private void OnTouched(Touch finger)
    {
        if (Node.GetAbove<RingManagerHammer>()!.MeantBy(finger.Position) is { } ring) ring.OnRingClicked();
        else TouchAnswer.Sparkle(Game.Node, finger);
    }

    // Whoever is hit stays until the hammer is down, also in the last moment of its time.
    private void OnRingClicked()
    {
        if (!InputController.canInput || state != State.Up || !Game.OnShapeTapped(this)) return;
        StopTask(Life);
        state = State.Hit;
    }

    public void PlayCorrectAnimation() => RunAnew(Laugh(), Life);

    public void PlayWrongAnimation() => RunAnew(Pout(), Life);

    private IEnumerator<Wait> Laugh()
    {
        bool first = World.Random.Next(2) == 0;
        React(first ? "Shape_Laugh_1" : "Shape_Laugh_2", "ToHappy", first ? laughAudio1 : laughAudio2);
        yield return 0.67f;
        if (Game.isGameComplete) Dance();
        else yield return Run(GoDown());
    }

    private IEnumerator<Wait> Pout()
    {
        bool first = World.Random.Next(2) == 0;
        React(first ? "Shape_Sad_1" : "Shape_Sad_2", "Sad", first ? sadAudio1 : sadAudio2);
        yield return 1;
        yield return Run(GoDown());
    }

    private void Dance()
    {
        state = State.Dancing;
        React("Shape_Complete_Dance", "Dance", danceAudio);
    }

    /// <summary>The level was won elsewhere.</summary>
    public void ExitShapeForCompletion()
    {
        if (state is State.Empty or State.Going or State.Hit) return;
        AudioManager.Play(shapeExitAudio);
        RunAnew(GoDown(), Life);
    }

    /// <summary>Joins the dance of a won level.</summary>
    public void ActivateShapeForCompletion(string shapeName)
    {
        Enter(shapeName, State.Dancing, "Shape_Entry_ForDance");
        AudioManager.Play(shapeEntryAudio);
    }

    /// <summary>The next level comes: the dancers go.</summary>
    public void ResetRing()
    {
        if (state != State.Empty) RunAnew(GoDown(), Life);
    }

    private void Enter(string shapeName, State next, string move)
    {
        (state, currentShape) = (next, shapeName);
        shapeDisplay.Show(shapeName);
        shapeDisplay.SitDown();
        Thing.Active = true;
        Thing.Play(move);
    }

    private void React(string move, string feeling, Clip? sound)
    {
        Thing.Play(move);
        shapeDisplay.Face.Show(feeling);
        AudioManager.Play(sound);
    }
}
