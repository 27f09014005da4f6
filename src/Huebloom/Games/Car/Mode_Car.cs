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
        carThoughtBubble.Play("Hide");
        uvBG.SetDefaultGameSpeed();
        uvBG.isScrollingEnabled = true;
        obstacles.StartSpawning();
        Pipkin.Do("Drive");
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
