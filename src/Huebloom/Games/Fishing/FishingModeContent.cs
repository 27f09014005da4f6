using Huebloom.Engine;

namespace Huebloom;

/// <summary>The sea and who swims in it: always some fish, often the one that is asked for, and when the fun begins the strange ones.</summary>
public sealed class FishingModeContent : Component
{
    private const int Most = 6, MostInFun = 3, MostSpecial = 2, LeavesSoon = 250;

    [Part(".")] private Node FishPanel = null!;
    private readonly Bag<string> dark = new(["DarkFish_1", "DarkFish_2"]), special = new(["Octopus", "Crab", "Puffer", "Whale", "Dolphin"]);
    private readonly Bag<bool> sides = new([false, true]);
    private Bag<float> fromLeft = null!, fromRight = null!;
    private Bag<string> kinds = null!;

    /// <summary>How high fish swim that come from the left, and those that come from the right: so they don't swim over one another.</summary>
    public float[] LanesFromLeft { get; set; } = [];
    public float[] LanesFromRight { get; set; } = [];

    private FishingMode_GamePlay Game => Node.GetAbove<FishingMode_GamePlay>()!;

    private IEnumerable<FishController> Fish => FishPanel.Children.Select(fish => fish.Get<FishController>()).OfType<FishController>();

    public void Begin()
    {
        (fromLeft, fromRight) = (new Bag<float>(LanesFromLeft), new Bag<float>(LanesFromRight));
        kinds = new Bag<string>(Game.Kinds);
        Run(KeepFull());
    }

    private IEnumerator<Wait> KeepFull()
    {
        while (true)
        {
            if (Fish.Count(fish => fish.fishType == FishType.Dark) < 3 && World.Random.Next(3) == 0) Send("DarkFish").Become("", World.Pictures.Get("objects/sea/" + dark.Draw()));
            if (Game.isFunLevel && Fish.Count(fish => fish.fishType > FishType.Dark) < MostSpecial) GenerateSpecialFish();
            else if (Fish.Count(fish => fish.fishType == FishType.Normal && fish.CanBeCaught) < (Game.isFunLevel ? MostInFun : Most)) GenerateFish();
            // Long enough for a fish to be out of the way of the next one.
            yield return 1.4f + World.Random.NextSingle() * 0.8f;
        }
    }

    // Nobody waits in vain: if what is asked for isn't there, or leaves soon, it comes next.
    private void GenerateFish()
    {
        bool isDue = !Fish.Any(fish => fish.CanBeCaught && fish.Kind == Game.RightAnswer && fish.Node.X * fish.Facing > -LeavesSoon) || World.Random.Next(10) < 2;
        string kind = isDue && Game.RightAnswer != "" ? Game.RightAnswer : kinds.Draw();
        Send("Fish").Become(kind, Game.PictureOf(kind));
    }

    private void GenerateSpecialFish()
    {
        string name = special.Draw();
        if (!Fish.Any(fish => fish.Node.Name == name)) Send(name);
    }

    private FishController Send(string template)
    {
        var node = Template.Create("Prefabs/GameplayPrefab/Fishing/" + template, FishPanel)!;
        var fish = node.Get<FishController>()!;
        if (fish.fishType == FishType.Dark) node.Index = 0;
        bool isFromRight = sides.Draw();
        float lane = (isFromRight ? fromRight : fromLeft).Draw();
        fish.StartMoving(isFromRight, node.Y != 0 ? node.Y : lane);
        return fish;
    }

    /// <summary>A new question comes: whoever is still here makes room for it.</summary>
    public void EndFun()
    {
        foreach (var fish in Fish)
            if (fish.fishType != FishType.Dark)
                fish.HurryAway();
    }
}
