using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Decides when a face looks out, of which ring, and which one: what is asked for comes often, everything else at most once a round.</summary>
public sealed class RingManagerHammer : Component
{
    private const int FacesToHelp = 3, LowestRow = 3;

    [Part(".")] private Node Place = null!;
    private readonly HashSet<string> usedShapes = [];
    private int shapeSpawnCounter, helpShapeCounter;

    public float spawnInterval { get; set; } = 1.5f;

    public int maxActiveRings { get; set; } = 3;

    /// <summary>Every so many faces, what is asked for.</summary>
    public int targetShapeInterval { get; set; } = 3;

    /// <summary>Between two faces that join the dance at the end.</summary>
    public float spawndelayTime { get; set; } = 0.07f;

    public ShapeRingControllerHammer[] Rings { get; private set; } = [];

    private Hammer_MainPanel Game => Node.GetAbove<Hammer_MainPanel>()!;

    protected override void OnCreate() => Rings = [.. Place.AllBelow<ShapeRingControllerHammer>()];

    public void StartSpawning() => RunAnew(Spawn(), nameof(Spawn));

    public void StopSpawning() => StopTask(nameof(Spawn));

    // A child who plays for the first time sees three faces quickly, and then no new one until it has hit one.
    private IEnumerator<Wait> Spawn()
    {
        while (true)
        {
            bool helps = Game.isHelpLevel;
            yield return helps ? spawnInterval / 3 : spawnInterval;
            if (helps) helpShapeCounter++;
            if (!Game.isHelpLevel || helpShapeCounter <= FacesToHelp) SpawnRandomShape();
        }
    }

    private void SpawnRandomShape()
    {
        // The showing hand would reach out of the picture below the lowest row.
        var free = Rings.SkipLast(Game.isHelpLevel ? LowestRow : 0).Where(ring => ring.IsEmpty).ToArray();
        if (free.Length == 0 || Rings.Count(ring => !ring.IsEmpty) >= maxActiveRings) return;
        free.Pick().ActivateShape(GetRandomShape());
    }

    private string GetRandomShape()
    {
        string target = Game.currentTargetShape;
        var names = Game.GetAllShapes();
        bool isTargetDue = Game.isHelpLevel ? !usedShapes.Contains(target) : ++shapeSpawnCounter % targetShapeInterval == 0;
        if (usedShapes.Count >= names.Length) usedShapes.Clear();
        string[] candidates = [.. names.Where(name => name == target || !usedShapes.Contains(name))];
        string drawn = isTargetDue ? target : candidates.Pick();
        usedShapes.Add(drawn);
        return drawn;
    }

    /// <summary>Rings stand close, and small fingers stray: the face under the finger, or the nearest one that is up.</summary>
    public ShapeRingControllerHammer? MeantBy(Vector2 finger) => Rings.Where(ring => ring.Misses(finger) != null).MinBy(ring => ring.Misses(finger));

    /// <summary>The level is won: all others go down.</summary>
    public void ExitAllExistingShapes(ShapeRingControllerHammer but)
    {
        foreach (var ring in Rings)
            if (ring != but)
                ring.ExitShapeForCompletion();
    }

    /// <summary>Out of every free ring looks what was asked for, one after another.</summary>
    public IEnumerator<Wait> SpawnCompletionRings(string targetShape)
    {
        var free = Rings.Where(ring => ring.IsEmpty).ToArray();
        free.Shuffle();
        foreach (var ring in free)
        {
            ring.ActivateShapeForCompletion(targetShape);
            yield return spawndelayTime;
        }
    }

    /// <summary>All rings are empty, and the round begins anew.</summary>
    public void ResetSpawning()
    {
        foreach (var ring in Rings) ring.ResetRing();
        usedShapes.Clear();
        shapeSpawnCounter = 0;
    }
}
