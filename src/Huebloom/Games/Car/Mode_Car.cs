using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Pipkin's racing car: he thinks of a shape or a colour, and the child steers his car to ten of them. Then he cheers and drives through
/// a tunnel into the next landscape, where he thinks of something else.
/// </summary>
public sealed class Mode_Car : PlayScreen
{
    public const int targetScore = 10;

    /// <summary>Seconds without a touch after which nobody is there who would drive.</summary>
    private const double RestsAfter = 30;

    [Part("Car")] public CarController carController = null!;
    [Part("Ground")] public UVScrollingBackground uvBG = null!;
    [Part("Pipkin")] public CarPipkinController Pipkin = null!;
    [Part("ProgressBar")] public CarProgressBar carProgressBar = null!;
    [Part("Obstacles")] private ObstacleManager obstacles = null!;
    [Part("ThoughtBubble")] private Node carThoughtBubble = null!;

    public readonly TargetGenerator targetGenerator = new();

    /// <summary>How many of the things asked for are collected.</summary>
    public int currentScore { get; private set; }

    public int currentLevel { get; private set; } = 1;

    /// <summary>The car can't be steered.</summary>
    public bool isLevelComplete { get; private set; }

    /// <summary>The car stands and is silent until somebody touches the screen.</summary>
    public bool IsResting { get; private set; }

    protected override void Begin()
    {
        LetIn();
        Run(CarEntryAnimation());
    }

    private IEnumerator<Wait> CarEntryAnimation()
    {
        (currentScore, isLevelComplete) = (0, false);
        var target = targetGenerator.GenerateTargetForLevel();
        if (currentLevel == 1)
        {
            yield return Seen;
            carController.CarEntryAnimation(2);
            yield return 2;
        }
        Pipkin.Do("Stop");
        yield return 0.5f;
        carThoughtBubble.Child("Target")!.Get<Image>()!.Picture = target.Picture;
        carThoughtBubble.Play("Show");
        carProgressBar.AnimateEntry(target);
        yield return 0.5f;
        foreach (var wait in AskFor(target)) yield return wait;
        uvBG.SetDefaultGameSpeed();
        obstacles.StartSpawning();
        Drive();
        while (true)
        {
            yield return Until(() => isLevelComplete || World.Input.SecondsUntouched > RestsAfter);
            if (isLevelComplete) yield break;
            Rest();
            yield return Until(() => World.Input.SecondsUntouched == 0);
            IsResting = false;
            carController.Engine.Play();
            Drive();
            Narrator.Name(target.Name);
        }
    }

    private void Drive()
    {
        carThoughtBubble.Play("Hide");
        uvBG.isScrollingEnabled = true;
        Pipkin.Do("Drive");
    }

    // Pipkin thinks of what is asked for, so that whoever comes back knows it.
    private void Rest()
    {
        IsResting = true;
        carController.Engine.Pause();
        carThoughtBubble.Play("Show");
        uvBG.isScrollingEnabled = false;
        Pipkin.Do("Stop");
    }

    // Pipkin points at the bubble while its name is said.
    private IEnumerable<Wait> AskFor(CarRacingTarget target)
    {
        string[] words = [target.IsShape ? "Find the Shape" : "Find the Color", target.Name];
        var said = Narrator.IsAlone ? Wait.Frame : Narrator.Say(words);
        yield return Narrator.Seconds(words) - Narrator.Seconds(target.Name);
        var pointing = Pipkin.Do("Point");
        yield return said;
        yield return pointing;
    }

    /// <summary>The car has touched a thing on the road.</summary>
    internal void RunInto(Obstacle thing)
    {
        if (currentScore == targetScore) return;
        thing.Run(thing.OnObstacleCollected());
        if (thing.isCorrect && ++currentScore == targetScore) Run(OnLevelComplete());
    }

    internal void ShowEffect(string name, Vector2 place = default) => Node.AllBelow<CarEffect>().FirstOrDefault(effect => effect.Node.Name == name)?.Show(place);

    private IEnumerator<Wait> OnLevelComplete()
    {
        currentLevel++;
        isLevelComplete = true;
        uvBG.OnLevelCompleteWaitingForEndpoint();
        obstacles.StopSpawning();
        yield return 1.5f;
        Pipkin.Do("Victory");
        ShowEffect("LevelComplete");
        carProgressBar.AnimateExit();
        obstacles.ResetAllObstacles();
        yield return 2.2f;
        uvBG.SetNextActiveBackground();
        yield return 0.1f;
        uvBG.TriggerTransition();
        Pipkin.Do("Drive off");
        yield return Until(() => !uvBG.isSliding);
        Run(CarEntryAnimation());
    }
}
