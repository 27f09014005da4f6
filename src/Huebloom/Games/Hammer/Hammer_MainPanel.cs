using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The levels of the hammer game, and the judge of all taps: what is asked for, what was hit, and what comes of it.</summary>
public sealed class Hammer_MainPanel : Component
{
    private const float Loud = 0.7f, SecondsToJudge = 0.24f;
    private static readonly Vector2 HandAbove = new(14, 40);

    [Part("Pipkin_Place")] private PipkinControllerHammer pipkinController = null!;
    [Part("Bubble")] private ThinkBubbleControllerHammer bubbleController = null!;
    [Part("Rings")] private RingManagerHammer ringManager = null!;
    [Part] private Node Hammer = null!;
    [Part] private Node handHelp = null!;
    [Part] public Clip? gameStartAudio, gameCompleteAudio, gameCompleteAudioLaugh, gameCompleteAudioLaugh2, hammerHitAudio;
    private FirstTime help = null!;
    private bool isHammerAnimating;

    /// <summary>What the two games ask for, each in its own.</summary>
    public string[] Shapes { get; set; } = [];
    public string[] Colors { get; set; } = [];

    /// <summary>Right hits that make a level.</summary>
    public int targetScore { get; set; } = 7;

    public bool isHammerColorMode { get; private set; }

    public string currentTargetShape { get; private set; } = "";

    public int currentScore { get; private set; }

    public bool isGameComplete => currentScore >= targetScore;

    /// <summary>Taps count.</summary>
    public bool isGameActive { get; private set; }

    /// <summary>The child has never hit anything in this game: one is shown to it.</summary>
    public bool isHelpLevel { get; private set; }

    /// <summary>The hand points at a ring, or is about to.</summary>
    public bool isHelpActive { get; private set; }

    public string[] GetAllShapes() => !isHammerColorMode ? Shapes : LocaleManager.IsEnglish ? Colors : [.. Colors.Where(colour => colour != "Orange")];

    public void Begin(bool asksForColours, FirstTime hand)
    {
        help = hand;
        isHammerColorMode = asksForColours;
        isHelpLevel = help.IsDue;
        Run(GameFlowSequence());
    }

    private IEnumerator<Wait> GameFlowSequence()
    {
        yield return 1;
        AudioManager.Play(gameStartAudio);
        BgmusicChange.instance?.FadeTo(Loud, 0.4f);
        var names = GetAllShapes();
        currentTargetShape = names.Pick();
        pipkinController.PlayEntrySequence();
        bubbleController.SetInitialShape(currentTargetShape);
        yield return 0.5f;
        bubbleController.OpenBubble();
        ringManager.StartSpawning();
        isGameActive = true;
    }

    /// <summary>The child taps a ring. True: the hammer comes down on it, and what looks out of it stays to be hit.</summary>
    public bool OnShapeTapped(ShapeRingControllerHammer ring)
    {
        if (!isGameActive || isHammerAnimating) return false;
        DeActiviteHandHelp();
        Run(HammerHitSequence(ring));
        return true;
    }

    // Judged at once, so that nothing that comes between changes it; seen when the hammer is down.
    private IEnumerator<Wait> HammerHitSequence(ShapeRingControllerHammer ring)
    {
        isHammerAnimating = true;
        Strike(ring);
        bool isRight = ring.currentShape == currentTargetShape;
        if (isRight) currentScore++;
        if (isGameComplete)
        {
            isGameActive = false;
            ringManager.StopSpawning();
            ringManager.ExitAllExistingShapes(but: ring);
        }
        yield return SecondsToJudge;
        if (isRight) HandleCorrectTap(ring);
        else HandleWrongTap(ring);
        isHammerAnimating = false;
    }

    private void Strike(ShapeRingControllerHammer ring)
    {
        Hammer.ScreenPosition = ring.Node.ScreenPosition;
        Hammer.Play("Hammer_2");
        AudioManager.Play(hammerHitAudio);
    }

    // The hammer is down: paint or sparks fly.
    private void Hit_2()
    {
        ParticleSpawner.Spawn(isHammerColorMode ? $"colour_drop_splash_{ColourUnderHammer}" : "hammer_sparks", Hammer).LocalPosition = Vector2.Zero;
    }

    private string ColourUnderHammer => ringManager.Rings.MinBy(ring => Vector2.Distance(ring.Node.ScreenPosition, Hammer.ScreenPosition))!.currentShape is { Length: > 0 } colour ? colour : "White";

    private void HandleCorrectTap(ShapeRingControllerHammer ring)
    {
        bubbleController.UpdateProgress(currentScore / (float)targetScore);
        ring.PlayCorrectAnimation();
        Narrator.Name(currentTargetShape);
        if (isGameComplete) Run(CompleteGame());
        else pipkinController.PlayCorrectAnimation();
    }

    private void HandleWrongTap(ShapeRingControllerHammer ring)
    {
        ring.PlayWrongAnimation();
        pipkinController.PlayWrongAnimation();
    }

    private IEnumerator<Wait> CompleteGame()
    {
        pipkinController.StopReminding();
        ParticleSpawner.Spawn("confetti", Node);
        yield return 0.67f;
        AudioManager.Play(gameCompleteAudio);
        AudioManager.Play(ConstantData.GetRandomBoolean() ? gameCompleteAudioLaugh : gameCompleteAudioLaugh2);
        BgmusicChange.instance?.FadeTo(0, 0.3f);
        yield return 0.1f;
        bubbleController.PlayDanceAnimation();
        pipkinController.PlayCelebration();
        yield return Run(ringManager.SpawnCompletionRings(currentTargetShape));
        yield return 0.7f;
        currentScore = 0;
        bubbleController.CloseBubble();
        ringManager.ResetSpawning();
        Run(GameFlowSequence());
    }

    /// <summary>What is asked for looks out of a ring, and the child has never hit one: a hand points at it.</summary>
    public void ActiviteHandHelp(ShapeRingControllerHammer correctRing)
    {
        if (!help.IsDue) return;
        isHelpActive = true;
        RunAnew(PointAt(correctRing), nameof(PointAt));
    }

    private IEnumerator<Wait> PointAt(ShapeRingControllerHammer ring)
    {
        yield return 1.2f;
        handHelp.ScreenPosition = ring.Node.ScreenPosition;
        handHelp.Position += HandAbove;
        handHelp.Active = true;
    }

    private void DeActiviteHandHelp()
    {
        if (!isHelpLevel) return;
        help.Done();
        StopTask(nameof(PointAt));
        isHelpActive = handHelp.Active = false;
        CallAnew(EndHelp, 0.5f);
    }

    private void EndHelp() => isHelpLevel = false;
}
