using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class HammerTests
{
    private static Hammer_MainPanel Panel => World.Current.Root.GetBelow<Hammer_MainPanel>()!;

    private static ShapeRingControllerHammer[] Rings => [.. World.Current.Root.AllBelow<ShapeRingControllerHammer>()];

    private static string? Move(ShapeRingControllerHammer ring) => ring.Node.Below("Thing")!.Get<Animator>()!.Playing?.Name;

    private static ShapeRingControllerHammer Find(Player player, bool isTarget)
    {
        ShapeRingControllerHammer? found = null;
        Assert.True(player.PlayUntil(() => (found = Rings.FirstOrDefault(ring => ring.IsUp && ring.currentShape == Panel.currentTargetShape == isTarget)) != null, 30));
        return found!;
    }

    private static void Hit(Player player, ShapeRingControllerHammer ring) => player.Tap(ring.Node.Below("Touch")!.Centre);

    private static void Win(Player player)
    {
        while (!Panel.isGameComplete)
        {
            Hit(player, Find(player, isTarget: true));
            player.Play(0.3);
        }
    }

    [Fact]
    public void A_new_child_sees_what_is_asked_for_first_and_a_hand_points_at_it_until_the_first_hit()
    {
        using var game = new TestGame("--screen", "HammerMode");
        var player = game.Player;
        Assert.True(player.PlayUntil(() => Rings.Any(ring => !ring.IsEmpty), 5));
        var first = Rings.Single(ring => !ring.IsEmpty);
        Assert.Equal(Panel.currentTargetShape, first.currentShape);
        player.Play(1.8);
        Assert.True(World.Current.Root.Contains(player.Find("handHelp")!.ToScreen(new(20, -60))), "the hand is cut by the window's edge");
        player.Play(20);
        Assert.Equal(3, Rings.Count(ring => ring.IsUp));
        Hit(player, Find(player, isTarget: false));
        Assert.Null(player.Find("handHelp"));
        Assert.Equal(0, Panel.currentScore);

        game.Restart("--screen", "HammerMode");
        Find(game.Player, isTarget: true);
        game.Player.Play(1.5);
        Assert.Null(game.Player.Find("handHelp"));
        // The other game has its own help.
        game.Restart("--screen", "HammerColorMode");
        Assert.True(game.Player.PlayUntil(() => game.Player.Find("handHelp") != null, 8));
        Assert.Contains(Panel.currentTargetShape, Panel.Colors);
    }

    [Theory]
    [InlineData("EN")]
    [InlineData("AR")]
    public void Pipkin_and_his_thought_hide_no_ring(string language)
    {
        using var game = new TestGame("--screen", "HammerMode");
        LocaleManager.Instance.ChangeLocale(language);
        game.Player.Play(4);
        foreach (string name in new[] { "Pipkin", "Bubble" })
            Assert.DoesNotContain(Rings, ring => game.Player.Find(name)!.Contains(ring.Node.Below("Touch")!.Centre));
    }

    [Theory]
    [InlineData("HammerMode")]
    [InlineData("HammerColorMode")]
    public void What_splashes_stays_where_it_was_hit_when_the_hammer_goes_on(string card)
    {
        using var game = new TestGame("--screen", card);
        Hit(game.Player, Find(game.Player, isTarget: true));
        game.Player.Play(0.3);
        ParticleEmitter[] splash = [.. game.Player.Find("Hammer")!.AllBelow<ParticleEmitter>()];
        Assert.NotEmpty(splash);
        Assert.All(splash, pieces => Assert.True(pieces.Loose));
    }

    [Fact]
    public void A_finger_on_the_lower_edge_of_a_ring_means_who_looks_out_of_it()
    {
        using var game = new TestGame("--screen", "HammerMode");
        var player = game.Player;
        Hit(player, Find(player, isTarget: true));
        player.Play(1);
        // Behind another ring, which is empty.
        Assert.True(player.PlayUntil(() => Rings.Count(ring => ring.IsUp) == 1 && Array.FindIndex(Rings, ring => ring.IsUp) < 6, 60));
        var ring = Rings.Single(ring => ring.IsUp);
        player.Tap(ring.Node.ScreenPosition - new Vector2(0, 70));
        player.Play(0.35);
        Assert.Matches("Shape_(Laugh|Sad)", Move(ring));
    }

    [Fact]
    public void Whoever_is_hit_in_the_last_moment_still_laughs()
    {
        using var game = new TestGame("--screen", "HammerMode");
        var player = game.Player;
        Hit(player, Find(player, isTarget: false));
        // One that has only just come up.
        Assert.True(player.PlayUntil(() => Rings.All(ring => ring.currentShape != Panel.currentTargetShape), 10));
        var ring = Find(player, isTarget: true);
        player.Play(2.25);
        Assert.True(ring.IsUp);
        Hit(player, ring);
        player.Play(0.3);
        Assert.Equal(1, Panel.currentScore);
        Assert.StartsWith("Shape_Laugh", Move(ring));
        Assert.True(player.PlayUntil(() => ring.IsEmpty, 2));
    }

    [Fact]
    public void Seven_right_hits_end_in_a_dance_and_the_next_level_begins_with_empty_rings()
    {
        using var game = new TestGame("--screen", "HammerMode");
        var player = game.Player;
        Win(player);
        string won = Panel.currentTargetShape;
        player.Play(1.7);
        Assert.All(Rings.Where(ring => !ring.IsEmpty), ring => Assert.True(ring.currentShape == won && Move(ring)!.EndsWith("Dance")));
        Assert.True(Rings.Count(ring => !ring.IsEmpty) >= 8);
        Hit(player, Rings[0]);
        Assert.True(player.PlayUntil(() => Panel.currentScore == 0, 3));
        player.Play(1.1);
        Assert.All(Rings, ring => Assert.True(ring.IsEmpty));
        Assert.Equal(0, player.Find("targetShapeDisplayFill")!.GetBelow<Image>()!.Amount);
        Win(player);
    }

    [Fact]
    public void Whoever_is_nearly_down_when_a_level_is_won_does_not_look_out_again()
    {
        using var game = new TestGame("--screen", "HammerMode");
        var player = game.Player;
        Hit(player, Find(player, isTarget: false));
        Panel.targetScore = 1;
        Node? gone = null;
        Assert.True(player.PlayUntil(() => Rings.Any(ring => ring.IsUp && ring.currentShape == Panel.currentTargetShape)
            && (gone = Rings.FirstOrDefault(ring => Move(ring) == "Shape_Exit" && ring.Node.Below("Thing")!.Y < -150 && !ring.IsEmpty)?.Node.Below("Thing")) != null, 100));
        Hit(player, Find(player, isTarget: true));
        Assert.True(Panel.isGameComplete && gone!.Y < -150);
    }

    [Fact]
    public void Leaving_in_the_middle_of_a_strike_leaves_nothing_behind()
    {
        using var game = new TestGame("--screen", "HammerMode");
        var player = game.Player;
        Hit(player, Find(player, isTarget: true));
        TestGame.SlideHome();
        player.Play(3.5);
        Assert.Equal("MainScreen", player.Top);
        Assert.True(InputController.canInput);
        Assert.Equal(1, BgmusicChange.instance!.BgSource.Volume, 0.01f);
    }
}
