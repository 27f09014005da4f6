using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class BalloonPopTests
{
    private static TestGame Open(string card)
    {
        var game = new TestGame("--screen", card);
        Assert.True(game.Player.PlayUntil(() => Rising().Any(), 15));
        return game;
    }

    private static BalloonExplosion Big => Node.FindShown<BalloonAndShapePopMode>()!.CornderBalloonObj;

    private static IEnumerable<BalloonExplosion> Rising() =>
        Node.FindShown<BalloonSky>()!.Node.AllBelow<BalloonExplosion>().Where(balloon => balloon.IsDown && World.Current.Root.Contains(balloon.Node.Centre));

    private static bool IsAsked(BalloonExplosion balloon) => balloon.Look.Name == Big.Look.Name;

    // Touches balloons as they come until there is a Next button or time is over.
    private static void Pop(Player player, Func<BalloonExplosion, bool> which, double seconds)
    {
        double end = player.Seconds + seconds;
        while (player.Seconds < end && player.Find("NextButton") == null)
        {
            if (Rising().FirstOrDefault(which) is { } balloon) player.Tap(balloon.Node.Centre);
            player.Play(0.3);
        }
    }

    private static ILookup<string, double> Heard(Player player) => player.World.Speakers.TakeHeard().ToLookup(heard => Path.GetFileName(heard.Clip), heard => heard.Second);

    [Theory]
    [InlineData("popColor")]
    [InlineData("popShape")]
    public void The_first_time_all_balloons_stand_still_half_way_up_until_the_right_one_is_popped(string card)
    {
        using var game = Open(card);
        var player = game.Player;
        var first = Rising().First();
        Assert.Equal(Big.Look, first.Look);
        Assert.True(player.PlayUntil(() => player.Find("hand_click") != null, 10));
        Assert.InRange(first.Node.ScreenPosition.Y, 0, 10);
        float[] heights = [.. Rising().Select(balloon => balloon.Node.Y)];
        var wrong = Rising().FirstOrDefault(balloon => !IsAsked(balloon));
        if (wrong != null) player.Tap(wrong.Node.Centre);
        player.Play(20);
        Assert.Equal(heights, Rising().Select(balloon => balloon.Node.Y));

        player.Tap(first.Node.Centre);
        player.Play(2);
        Assert.True(first.Gone);
        Assert.Null(player.Find("hand_click"));
        Assert.All(Rising().Take(heights.Length - 1), balloon => Assert.True(balloon.Node.Y > heights[^1] + 50));

        game.Restart("--screen", card);
        game.Player.Play(25);
        Assert.Null(game.Player.Find("hand_click"));
    }

    [Fact]
    public void The_ring_keeps_its_size_when_balloons_reach_it_at_the_same_time()
    {
        using var game = Open("popColor");
        var ring = Node.FindShown<BalloonRing>()!;
        var size = ring.Node.Scale;
        for (int balloon = 0; balloon < 3; balloon++)
        {
            ring.Run(ring.Take(BalloonExplosion.Create(ring.Node.Parent!).Node));
            game.Player.Play(0.1);
        }
        game.Player.Play(2);
        Assert.Equal(size, ring.Node.Scale);
    }

    [Fact]
    public void Wrong_balloons_rise_on_and_are_gone_and_with_the_ring_full_only_those_burst_that_are_seen()
    {
        using var game = Open("popColor");
        UserDataManager.Instance.SetPrefsValue("ColorBalloonhelp", "1");
        var player = game.Player;
        Pop(player, balloon => !IsAsked(balloon), 60);
        Assert.NotEmpty(Heard(player)["balloon-no"]);

        Pop(player, IsAsked, 90);
        var heard = Heard(player);
        Assert.InRange(player.Seconds - heard["collect-last"].Single(), 0, 20);
        Assert.InRange(heard["collect"].Count(), 7, 9);
        Assert.InRange(heard["pop-1"].Count(), 1, 12);
    }

    [Fact]
    public void Seven_levels_ask_for_seven_colours()
    {
        using var game = Open("popColor");
        var asked = new HashSet<string>();
        for (int level = 0; level < 7; level++)
        {
            asked.Add(Big.Look.Colour);
            new CalmPlayer(game.Player).FinishLevel();
        }
        Assert.Equal(7, asked.Count);
    }
}
