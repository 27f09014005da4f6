using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class MatchTheBalloonShapeTests
{
    private static TestGame Open()
    {
        var game = new TestGame("--screen", "Mode9-MatchTheBalloonShape");
        LetIn(game.Player);
        return game;
    }

    private static void LetIn(Player player)
    {
        Assert.True(player.PlayUntil(() => Balloons is { Length: 6 } all && all.All(balloon => balloon.Node.Shown), 12));
        Assert.True(player.PlayUntil(() => InputController.canInput, 3));
    }

    private static ShapeToy[] Balloons => [.. World.Current.Root.AllBelow<ShapeToy>()];

    private static Silhouette[] Places => [.. World.Current.Root.AllBelow<Silhouette>()];

    private static string[] Colours => [.. Places.Select(place => BalloonShapeDataScripatable.All.BalloonShapeData.Single(shape => shape.ShapeName == place.Node.Name).ShapeColor)];

    private static void Carry(Player player, ShapeToy balloon, Func<Silhouette, bool> to)
    {
        player.Do(Gesture.Carry(balloon, Places.First(to)));
        player.Play(1.1);
    }

    private static void Finish(Player player)
    {
        foreach (var balloon in Balloons.Where(balloon => !balloon.IsPlaced)) Carry(player, balloon, place => place.Node.Name == balloon.ShapeName);
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 5));
        player.Play(0.6);
    }

    private static int[] ShownOneAfterTheOther(Player player)
    {
        var counts = new List<int> { 0 };
        Assert.True(player.PlayUntil(() =>
        {
            int shown = Balloons.Count(balloon => balloon.Node.Shown);
            if (shown != counts[^1]) counts.Add(shown);
            return shown == 6;
        }, 12));
        return [.. counts];
    }

    [Fact]
    public void A_new_child_sees_one_balloon_after_the_other_and_a_hand_and_later_pairs()
    {
        using var game = new TestGame("--screen", "Mode9-MatchTheBalloonShape");
        var player = game.Player;
        Assert.Equal([0, 1, 2, 3, 4, 5, 6], ShownOneAfterTheOther(player));
        Assert.Equal(["red", "green", "orange"], Colours);
        LetIn(player);
        player.Play(0.5);
        Assert.NotNull(player.Find("hand_click"));
        Assert.Equal(Places[0].Node.Name, Balloons[0].ShapeName);
        Finish(player);
        player.Tap("NextButton");
        Assert.True(player.PlayUntil(() => Balloons.All(balloon => !balloon.Node.Shown), 4));
        Assert.Equal([0, 2, 4, 6], ShownOneAfterTheOther(player));
        player.Play(2);
        Assert.Null(player.Find("hand_click"));
        Assert.Equal(["green", "orange", "red"], Colours.Order());
    }

    [Fact]
    public void Balloons_vanish_into_the_places_of_their_shapes_only()
    {
        using var game = Open();
        var player = game.Player;
        var balloon = Balloons[3];
        var home = balloon.Node.Parent;
        Carry(player, balloon, place => place.Node.Name != balloon.ShapeName);
        Assert.Equal((false, home), (balloon.IsPlaced, balloon.Node.Parent));
        Assert.InRange(balloon.Node.LocalPosition.Length(), 0, 0.01f);
        Carry(player, balloon, place => place.Node.Name == balloon.ShapeName);
        Assert.Equal((true, false), (balloon.IsPlaced, balloon.Node.Shown));
    }

    [Fact]
    public void Four_boards_show_all_shapes_and_after_the_third_comes_a_reward_without_a_certificate()
    {
        using var game = Open();
        var player = game.Player;
        player.World.Keys.Set("isCertificateUnlockPopupShow", 1);
        var seen = new HashSet<string>();
        for (int board = 1; board <= 4; board++)
        {
            seen.UnionWith(Places.Select(place => place.Node.Name));
            if (board == 4) break;
            Finish(player);
            player.Tap("NextButton");
            if (board == 3)
            {
                Assert.True(player.PlayUntil(() => ScreenManager.Instance.checkPreiousScreen(), 5));
                player.Play(2);
                Assert.True(GamePlay_Lion.Instance!.Node.Centre.Y > -320);
                ScreenManager.Instance.OnCloseButtonPressed();
            }
            Assert.True(player.PlayUntil(() => Balloons.All(balloon => !balloon.Node.Shown), 6));
            LetIn(player);
        }
        Assert.Equal(12, seen.Count);
        Assert.Null(player.Find("CertificateGetPopup"));
    }

    [Fact]
    public void After_the_game_Pipkin_and_the_meadow_are_as_other_games_need_them()
    {
        using var game = Open();
        var player = game.Player;
        player.Key(Key.Escape);
        player.Key(Key.Escape);
        player.Play(4);
        Assert.Equal("MainScreen", player.Top);
        MainScreen.Present!.Play(HomeGame.All.First(card => card.Name == "MatchShape"));
        player.Play(6);
        Assert.Equal(43, GamePlay_Lion.Instance!.Node.Scale.X);
        Assert.Null(player.Find("LionCloud"));
        Assert.NotNull(player.Find("Landscape"));
    }
}
