using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The sky in which balloons rise from below. Among them there are always enough of the kind that is asked for.</summary>
public sealed class BalloonSky : Component
{
    private const float BelowScreen = 100, Top = 1200;

    private BalloonKinds kinds = null!;
    private int made, others, mostOthers = 3;
    private float[] lastPlaces = [];

    /// <summary>Where balloons come up, from the middle of the screen: none behind Pipkin, who stands beside them and leans in again and again.</summary>
    public float[] SpawnPoints { get; set; } = [];

    /// <summary>Seconds from one balloon to the next.</summary>
    public Vector2 Every { get; set; }

    /// <summary>Seconds of a whole rise, far beyond the edge of the screen.</summary>
    public Vector2 Rise { get; set; }

    /// <summary>The first balloon of the level; it is always one that is asked for.</summary>
    public BalloonExplosion? First { get; private set; }

    /// <summary>All balloons stand still, and none comes.</summary>
    public bool IsStill
    {
        get;
        set
        {
            field = value;
            foreach (var balloon in Balloons) balloon.IsStill = value;
        }
    }

    private IEnumerable<BalloonExplosion> Balloons => Node.AllBelow<BalloonExplosion>();

    public void Begin(BalloonKinds kinds)
    {
        this.kinds = kinds;
        (First, made, others) = (null, 0, 0);
        RunAnew(GenerateBalloonRandomly(), nameof(GenerateBalloonRandomly));
    }

    /// <summary>No more come.</summary>
    public void Stop() => StopTask(nameof(GenerateBalloonRandomly));

    /// <summary>Those that are left burst one after the other, the last one first.</summary>
    public IEnumerator<Wait> BlastAll()
    {
        foreach (var balloon in Balloons.Reverse())
        {
            if (!balloon.Alive()) continue;
            if (balloon.IsSeen) yield return 0.2f;
            balloon.DistroyMe();
        }
    }

    private IEnumerator<Wait> GenerateBalloonRandomly()
    {
        while (true)
        {
            yield return Between(Every);
            if (IsStill) yield return Until(() => !IsStill);
            SpawnRandomRegular();
        }
    }

    private void SpawnRandomRegular()
    {
        var balloon = BalloonExplosion.Create(Node);
        First ??= balloon;
        balloon.Look = NextLook();
        balloon.Node.LocalPosition = new Vector2(NextPlace(), -World.Root.Size.Y / 2 - BelowScreen);
        balloon.Rise(Top, Between(Rise));
        made++;
    }

    // Between two that are asked for there are at most two others, then at most one, in turn.
    private BalloonLook NextLook()
    {
        var look = kinds.Any();
        others++;
        if (look == kinds.Asked) others = 0;
        else if (others >= mostOthers) (look, others, mostOthers) = (kinds.Asked, 0, 5 - mostOthers);
        return made == 0 ? kinds.Asked : look;
    }

    // Not where one of the last two came up: its string would hang over the next one.
    private float NextPlace()
    {
        float[] free = [.. SpawnPoints.Except(lastPlaces)];
        float place = free.Pick();
        lastPlaces = [.. lastPlaces.TakeLast(1), place];
        return place;
    }

    private static float Between(Vector2 range) => float.Lerp(range.X, range.Y, World.Random.NextSingle());
}
