using Huebloom.Engine;

namespace Huebloom;

/// <summary>Brings the things on the road, wave after wave: what is asked for, what isn't, and what is just fun.</summary>
public sealed class ObstacleManager : Component
{
    private const string Templates = "Prefabs/GameplayPrefab/Car/Obstacles/";
    private const float LeastPause = 2, LongestPause = 2.6f;

    /// <summary>A wave has up to three things, each on a lane of its own: 1 is what is asked for, 0 something else of its kind, 2 something funny.</summary>
    private readonly List<string> lstPossibilities = ["100", "10", "102", "12", "2", "2", "0", "2", "1", "0"];

    /// <summary>So many waves may pass without what is asked for.</summary>
    private const int MostInVain = 2;

    private readonly List<string> lstSelectedPossibilities = [];
    private readonly Bag<string> lstObstacleBoosterOnly = new(Enum.GetNames<ObstacleType>().Except(["Shape", "Color"]));

    [Part("Lanes/*")] private Node[] lstSpawnLanes = [];
    [Part("Mode_Car")] private Mode_Car game = null!;
    private int inVain;

    /// <summary>What drives on a lower lane is nearer, and lies over what drives above.</summary>
    public static int OrderOf(int lane) => lane * 2 + 1;

    public void StartSpawning() => RunAnew(SpawnRoutine(), nameof(SpawnRoutine));

    public void StopSpawning() => StopTask(nameof(SpawnRoutine));

    /// <summary>Clears the road.</summary>
    public void ResetAllObstacles()
    {
        foreach (var thing in Node.AllBelow<Obstacle>()) thing.Vanish();
    }

    private IEnumerator<Wait> SpawnRoutine()
    {
        while (true)
        {
            string wave = NextWave();
            int[] lanes = [0, 1, 2];
            lanes.Shuffle();
            for (int i = 0; i < wave.Length; i++) SpawnObstacle(wave[i], lanes[i]);
            // Where the road rests, nothing comes.
            for (double pause = LeastPause + World.Random.NextSingle() * (LongestPause - LeastPause); pause > 0; pause -= World.Clock.Delta)
                yield return Until(() => game.uvBG.Way > 0);
        }
    }

    private string NextWave()
    {
        if (lstSelectedPossibilities.Count == 0) FillPossibilitiesList();
        string wave = lstSelectedPossibilities[0];
        lstSelectedPossibilities.RemoveAt(0);
        if (inVain == MostInVain && !wave.Contains('1')) wave = lstPossibilities.Where(possible => possible.Contains('1')).ToArray().Pick();
        inVain = wave.Contains('1') ? 0 : inVain + 1;
        return wave;
    }

    // Thirty waves: three times the first four of the ten in a new order, and six copies of the last three.
    private void FillPossibilitiesList()
    {
        for (int i = 0; i < 3; i++)
        {
            lstPossibilities.Shuffle();
            lstSelectedPossibilities.AddRange(lstPossibilities.Take(4));
            lstSelectedPossibilities.AddRange(Enumerable.Repeat(lstPossibilities[9], 3));
            lstSelectedPossibilities.Add(lstPossibilities[7]);
            lstSelectedPossibilities.AddRange(Enumerable.Repeat(lstPossibilities[8], 2));
        }
        lstSelectedPossibilities.Shuffle();
    }

    // Nothing that only looks like what is asked for, such as a round face among circles.
    private string NextFun()
    {
        string name = lstObstacleBoosterOnly.Draw();
        while (game.targetGenerator.currentTarget.Alike.Contains(name)) name = lstObstacleBoosterOnly.Draw();
        return name;
    }

    private void SpawnObstacle(char digit, int lane)
    {
        var target = digit switch
        {
            '1' => game.targetGenerator.currentTarget,
            '0' => game.targetGenerator.NextWrongTarget(),
            _ => null,
        };
        if (target == null && digit != '2') return;
        var node = Template.Create(Templates + (target?.Template ?? NextFun()), Node);
        if (node?.Get<Obstacle>() is not { } thing) return;
        (thing.currentTarget, thing.isCorrect) = (target, digit == '1');
        thing.PutOn(lstSpawnLanes[lane]);
    }
}
