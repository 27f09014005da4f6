using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class FishingTests
{
    private static FishingMode_GamePlay Sea => World.Current.Root.GetBelow<FishingMode_GamePlay>()!;

    private static IEnumerable<FishController> Fish => World.Current.Root.AllBelow<FishController>();

    private static FishController Find(Player player, Func<FishController, bool> wanted)
    {
        FishController? found = null;
        Assert.True(player.PlayUntil(() => Sea.CanCatch && (found = Fish.FirstOrDefault(fish =>
            fish.CanBeCaught && wanted(fish) && Math.Abs(fish.Node.X) < 400 && player.Answers(fish.Node.Centre) && Top(fish))) != null, 90));
        return found!;
    }

    // No other fish swims over it.
    private static bool Top(FishController fish) => Fish.All(other => other == fish || other.fishType == FishType.Dark || System.Numerics.Vector2.Distance(other.Node.Centre, fish.Node.Centre) > 200);

    private static void Touch(Player player, FishController fish)
    {
        player.Tap(fish.Node.Centre);
        player.Play(0.1);
    }

    [Theory]
    [InlineData("FishShapeMode", 10)]
    [InlineData("FishColorMode", 8)]
    public void Five_fish_that_look_as_asked_bring_the_fun_and_five_catches_there_a_new_question(string card, int kinds)
    {
        using var game = new TestGame("--screen", card);
        var player = game.Player;
        var asked = new HashSet<string>();
        for (int question = 0; question < 3; question++)
        {
            Find(player, fish => fish.Kind != Sea.RightAnswer);
            Assert.True(asked.Add(Sea.RightAnswer));
            Touch(player, Find(player, fish => fish.Kind != Sea.RightAnswer));
            player.Play(1.2);
            Assert.Equal(0, Sea.localQuestionCount);
            for (int i = 1; i <= 5; i++)
            {
                Touch(player, Find(player, fish => fish.Kind == Sea.RightAnswer));
                Assert.Equal(i, Sea.localQuestionCount);
                Assert.False(Sea.CanCatch);
            }
            Assert.True(player.PlayUntil(() => Sea.isFunLevel, 10));
            for (int i = 1; i <= 5; i++)
            {
                Touch(player, Find(player, _ => true));
                Assert.Equal(i, Sea.localQuestionCount);
            }
            Assert.True(player.PlayUntil(() => !Sea.isFunLevel && Sea.CanCatch, 20));
            Assert.Equal(0, Sea.localQuestionCount);
            // Nobody is left who doesn't answer, such as a fish of the fun that looks as asked.
            Assert.DoesNotContain(player.Find("FishPanel")!.AllBelow<FishController>(), fish =>
                fish.fishType is not (FishType.Dark or FishType.Dolphin) && !fish.CanBeCaught && World.Current.Root.Contains(fish.Node.Centre));
        }
        Assert.Equal(kinds, Sea.Kinds.Length);
    }

    [Fact]
    public void The_way_home_is_never_in_front_of_Pipkin()
    {
        using var game = new TestGame("--screen", "FishShapeMode");
        var player = game.Player;
        Assert.False(player.PlayUntil(() => player.Find("Boat") is { } boat && player.Find("Handle") is { } home && Math.Abs(boat.Centre.X - home.Centre.X) < 150, 8));
        Assert.NotNull(player.Find("Handle"));
    }

    [Fact]
    public void The_middle_of_a_fish_is_never_under_another_fish()
    {
        using var game = new TestGame("--screen", "FishShapeMode");
        game.Player.Play(8);
        for (int i = 0; i < 240; i++)
        {
            game.Player.Play(0.25);
            foreach (var fish in Fish.Where(fish => fish.fishType == FishType.Normal))
                Assert.DoesNotContain(Fish, other => other != fish && other.fishType == FishType.Normal && other.Node.Below("Touch")!.Contains(fish.Node.Centre));
        }
        Assert.True(Fish.Count(fish => fish.fishType == FishType.Normal) >= 4);
    }

    [Fact]
    public void A_hand_follows_the_right_fish_until_the_child_has_caught_one()
    {
        using var game = new TestGame("--screen", "FishShapeMode");
        var player = game.Player;
        Assert.True(player.PlayUntil(() => player.Find("HelpContent") != null, 40));
        Touch(player, Find(player, fish => fish.Kind == Sea.RightAnswer));
        Assert.Null(player.Find("HelpContent"));
        player.Play(20);
        Assert.Null(player.Find("HelpContent"));
    }

    [Theory]
    [InlineData("FishShapeMode", "HelpContent")]
    [InlineData("SuperMarketMode", "hand_click")]
    public void With_hints_switched_off_no_hand_comes(string card, string hand)
    {
        using var game = new TestGame("--screen", card);
        ConstantData.IsShowHintEverytime.Value = false;
        Assert.False(game.Player.PlayUntil(() => game.Player.Find(hand) != null, 60));
        game.Restart("--screen", card);
        Assert.True(game.Player.PlayUntil(() => game.Player.Find(hand) != null, 60));
    }

    [Theory]
    [InlineData("Octopus")]
    [InlineData("Crab")]
    [InlineData("Puffer")]
    [InlineData("Whale")]
    [InlineData("Dolphin")]
    public void Whoever_is_caught_for_fun_swims_on_and_the_hook_is_free_again(string name)
    {
        using var game = new TestGame("--screen", "FishShapeMode");
        var player = game.Player;
        for (int i = 0; i < 5; i++) Touch(player, Find(player, fish => fish.Kind == Sea.RightAnswer));
        Assert.True(player.PlayUntil(() => Sea.isFunLevel && Sea.CanCatch, 12));
        var fish = Template.Create("Prefabs/GameplayPrefab/Fishing/" + name, player.Find("FishPanel"))!.Get<FishController>()!;
        fish.StartMoving(fromRight: true, -60);
        // Nearly out of the picture: the joke goes on although it is leaving.
        fish.Node.X = -430;
        Sea.OnFishButtonClick(fish);
        Assert.True(player.PlayUntil(() => Sea.CanCatch, 9));
        Assert.Equal(1, Sea.localQuestionCount);
        Assert.Empty(player.Find("Hook")!.AllBelow<FishController>());
        Assert.True(player.PlayUntil(() => fish.Gone, 25));
    }

    [Theory]
    [InlineData("Fish", true)]
    [InlineData("Fish", false)]
    [InlineData("Puffer", false)]
    public void Whatever_hangs_on_the_hook_has_its_back_up(string name, bool fromRight)
    {
        using var game = new TestGame("--screen", "FishShapeMode");
        var player = game.Player;
        for (int i = 0; name != "Fish" && i < 5; i++) Touch(player, Find(player, fish => fish.Kind == Sea.RightAnswer));
        Assert.True(player.PlayUntil(() => Sea.CanCatch && Sea.isFunLevel == (name != "Fish"), 20));
        var fish = Template.Create("Prefabs/GameplayPrefab/Fishing/" + name, player.Find("FishPanel"))!.Get<FishController>()!;
        if (name == "Fish") fish.Become(Sea.RightAnswer, Sea.PictureOf(Sea.RightAnswer));
        fish.StartMoving(fromRight, -60);
        fish.Node.X = 50;
        Sea.OnFishButtonClick(fish);
        Assert.True(player.PlayUntil(() => fish.Node.Parent!.Name == "Hook", 3));
        for (; fish.Node.Parent!.Name == "Hook"; player.Play(0.1))
            Assert.True(fish.Node.ToScreen(new(0, 50)).Y > fish.Node.ToScreen(default).Y);
    }

    [Fact]
    public void What_Pipkin_thinks_of_is_said_again_to_a_child_who_waits_or_errs()
    {
        using var game = new TestGame("--screen", "FishColorMode");
        var player = game.Player;
        Find(player, fish => fish.Kind != Sea.RightAnswer);
        player.World.Speakers.TakeHeard();
        player.Play(16);
        Assert.Contains(player.World.Speakers.TakeHeard(), heard => heard.Clip == Sea.RightAnswer);
        for (int miss = 0; miss < 3; miss++)
        {
            Assert.DoesNotContain(player.World.Speakers.TakeHeard(), heard => heard.Clip == Sea.RightAnswer);
            Touch(player, Find(player, fish => fish.Kind != Sea.RightAnswer));
            player.Play(1);
        }
        player.Play(4);
        Assert.Contains(player.World.Speakers.TakeHeard(), heard => heard.Clip == Sea.RightAnswer);
    }
}
