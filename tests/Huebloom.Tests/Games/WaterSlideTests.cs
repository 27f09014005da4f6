using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class WaterSlideTests
{
    private const double Tick = 1 / 60.0;

    private static TestGame Open()
    {
        var game = new TestGame("--screen", "Mode_WaterSlide");
        LetIn(game.Player);
        return game;
    }

    private static void LetIn(Player player) => Assert.True(player.PlayUntil(() => InputController.canInput && player.Find("Slider") != null && Shapes().Any(shape => !shape.IsPlaced), 12));

    private static SlideShape[] Shapes() => [.. World.Current.Root.AllBelow<SlideShape>()];

    private static SlidePlace[] Places() => [.. World.Current.Root.AllBelow<SlidePlace>()];

    private static WaterSlide_MainPanel Friends => World.Current.Root.GetBelow<WaterSlide_MainPanel>()!;

    private static SlidePlace PlaceOf(SlideShape shape) => Places().Single(place => place.Wanted == shape.Info);

    private static string Doing(WaterSlide_SpineManager friend) => friend.Node.GetBelow<Skeleton>()!.Player.Current!.Name;

    private static string[] Heard(Player player) => [.. player.World.Speakers.TakeHeard().Select(heard => Path.GetFileName(heard.Clip))];

    private static void AssertLies(Vector2 place, SlideShape shape) => Assert.Equal(0, Vector2.Distance(place, shape.Node.Centre), 0.1f);

    private static void Carry(Player player, SlideShape shape, Component place) => player.Drag(shape.Node.Centre, place.Node.Centre, 0.3);

    private static void PlaceAll(Player player)
    {
        foreach (var shape in Shapes())
        {
            Assert.True(player.PlayUntil(() => InputController.canInput, 5));
            Carry(player, shape, PlaceOf(shape));
            Assert.True(shape.IsPlaced);
        }
    }

    /// <summary>Until the friend at the top has left the tower's floor.</summary>
    private static WaterSlide_SpineManager LetSlide(Player player)
    {
        var rider = Friends.Top;
        PlaceAll(player);
        Assert.True(player.PlayUntil(() => Doing(rider) == "Pool_Slide", 8));
        return rider;
    }

    /// <summary>Until the last one slides.</summary>
    private static void LetAllSlide(Player player)
    {
        while (true)
        {
            LetSlide(player);
            if (Friends.IsLevelDone) return;
            player.Play(5);
            LetIn(player);
        }
    }

    [Fact]
    public void A_shape_on_another_silhouette_goes_back_sad_and_the_friend_says_no()
    {
        using var game = Open();
        var player = game.Player;
        var shape = Shapes()[0];
        var home = shape.Node.Centre;
        Heard(player);
        Carry(player, shape, Places().First(place => place.Wanted != shape.Info));
        player.Play(0.3);
        AssertLies(home, shape);
        Assert.EndsWith("_3", shape.Image.Picture!.Name);
        Assert.Equal("Saying_No_Pool", Doing(Friends.Top));
        Assert.Equal([Friends.Top.Node.Name + "_NoNo", "pick", "wrong-1"], Heard(player).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void On_its_silhouette_a_shape_is_named_with_its_colour_and_stays()
    {
        using var game = Open();
        var player = game.Player;
        var (shape, other) = (Shapes()[0], Shapes()[1]);
        Heard(player);
        Carry(player, shape, PlaceOf(shape));
        player.Play(3);
        Assert.Equal(["pick", "right", .. shape.Info.Words], Heard(player));
        AssertLies(PlaceOf(shape).Node.Centre, shape);
        Carry(player, shape, PlaceOf(other));
        player.Play(0.5);
        AssertLies(PlaceOf(shape).Node.Centre, shape);
        Assert.Empty(Heard(player));
    }

    [Theory]
    [InlineData(0, -105, true)]
    [InlineData(70, 70, true)]
    [InlineData(0, -120, false)]
    public void A_shape_that_lies_on_its_silhouette_with_its_edge_is_right(float right, float up, bool isRight)
    {
        using var game = Open();
        var player = game.Player;
        var shape = Shapes()[0];
        // The last one has nobody on its right.
        foreach (var place in Places().Where(place => place.Wanted == shape.Info)) place.Become(Places()[^1].Wanted);
        Places()[^1].Become(shape.Info);
        player.Drag(shape.Node.Centre, Places()[^1].Node.Centre + new Vector2(right, up), 0.3);
        Assert.Equal(isRight, shape.IsPlaced);
    }

    [Fact]
    public void A_drag_that_is_cut_off_makes_nobody_sad_and_a_tap_only_names_the_shape()
    {
        using var game = Open();
        var player = game.Player;
        var shape = Shapes()[0];
        var home = shape.Node.Centre;
        Heard(player);
        player.Press(home);
        player.Play(0.1);
        player.Move(Places().First(place => place.Wanted != shape.Info).Node.Centre);
        player.Play(0.1);
        player.World.Device.Focus(false);
        player.World.Device.Focus(true);
        player.Play(0.5);
        AssertLies(home, shape);
        Assert.EndsWith("_1", shape.Image.Picture!.Name);
        Assert.Equal(["pick"], Heard(player));
        player.Tap(home);
        player.Play(2);
        Assert.Equal(["pick", .. shape.Info.Words], Heard(player));
    }

    [Fact]
    public void The_next_friend_has_its_turn_when_the_one_before_has_told_how_it_was()
    {
        using var game = Open();
        var player = game.Player;
        for (int turn = 0; turn < 2; turn++)
        {
            var rider = LetSlide(player);
            double began = player.Seconds;
            Assert.True(player.PlayUntil(() => player.Find("Slider") == null, 9));
            Assert.Equal(rider.Node.Name is "Pipkin" or "Dabbet" ? 7 : 6, player.Seconds - began, 0.05);
            Heard(player);
            LetIn(player);
            Assert.Single(Heard(player), "change");
        }
    }

    [Theory]
    [InlineData("EN", true)]
    [InlineData("EN", false)]
    [InlineData("DE", true)]
    public void When_all_are_in_the_pool_Next_comes_and_in_English_the_next_level_follows_by_itself(string language, bool sound)
    {
        using var game = Open();
        var player = game.Player;
        LocaleManager.Instance.ChangeLocale(language);
        AudioManager.Instance.SetSoundStatus(sound);
        LetAllSlide(player);
        int riders = Friends.Queue.Length;
        player.Play(4.6 + 0.3 * riders);
        Assert.All(Friends.Queue, friend => Assert.StartsWith("Happy_Wave", Doing(friend)));
        player.Play(7.95 - 4.6 - 0.3 * riders - 0.05);
        var next = player.Find("NextButton")!;
        Assert.NotEqual(20, next.Y);
        player.Play(0.1);
        Assert.Equal(20, next.Y);
        player.Play(11 + 0.3 * riders - 8);
        Assert.Null(player.Find("levelChangeSplash"));
        player.Play(0.2);
        Assert.Equal(language == "EN", player.Find("levelChangeSplash") != null);
        player.Play(30);
        Assert.Equal(language == "EN" ? 2 : 1, Friends.LevelCount);
        if (language == "EN") return;
        // Next waits, and nobody is there.
        player.Play(120);
        Heard(player);
        player.Play(120);
        Assert.Empty(Heard(player));
    }

    [Fact]
    public void Pressed_just_before_the_next_level_comes_by_itself_Next_brings_one_level_only()
    {
        using var game = Open();
        var player = game.Player;
        LetAllSlide(player);
        player.Play(10.9 + 0.3 * Friends.Queue.Length);
        player.Tap("NextButton");
        player.Play(1.2);
        LetIn(player);
        Assert.Equal(2, Friends.LevelCount);
        player.Play(40);
        Assert.Equal(2, Friends.LevelCount);
        Assert.All(Friends.Queue, friend => Assert.False(friend.IsDown));
        LetAllSlide(player);
    }

    [Fact]
    public void Friends_wave_again_and_again_until_Next_and_those_of_the_next_level_begin_calmly()
    {
        using var game = Open();
        var player = game.Player;
        LocaleManager.Instance.ChangeLocale("DE");
        LetAllSlide(player);
        player.Play(11);
        Assert.True(player.PlayUntil(() => Doing(Friends.Queue.First(friend => friend.WaterPlaceId == 1)) == "Happy_Wave_P", 15));
        player.Tap("NextButton");
        Assert.True(player.PlayUntil(() => Friends.LevelCount == 2, 2));
        Assert.False(player.PlayUntil(() => Friends.Queue.Any(friend => friend.IsDown || friend.Node.Shown && !Doing(friend).EndsWith("_Pool")), 5));
    }

    [Fact]
    public void Going_home_from_the_middle_of_a_slide_leaves_nothing_behind()
    {
        using var game = Open();
        var player = game.Player;
        LetSlide(player);
        player.Play(0.5);
        Assert.Equal(0.7f, BgmusicChange.instance!.BgSource.Volume);
        player.Key(Key.Escape);
        player.Key(Key.Escape);
        player.Play(0.9 + Tick);
        Assert.Equal("MainScreen", player.Top);
        player.Play(3);
        Assert.Equal(1, BgmusicChange.instance.BgSource.Volume);
        Assert.True(InputController.canInput);
        Assert.DoesNotContain(player.World.Journal.Troubles, line => line.Level == LogLevel.Exception);
    }

    [Fact]
    public void A_hand_shows_the_first_shape_at_once_until_the_child_has_placed_one_and_later_after_a_while()
    {
        using var game = Open();
        var player = game.Player;
        Assert.NotNull(player.Find("Hand_ClickHelp"));
        Carry(player, Shapes()[0], PlaceOf(Shapes()[0]));
        player.Play(14.5);
        Assert.Null(player.Find("Hand_ClickHelp"));
        player.Play(1);
        Assert.NotNull(player.Find("Hand_ClickHelp"));
        game.Restart("--screen", "Mode_WaterSlide");
        LetIn(game.Player);
        Assert.Null(game.Player.Find("Hand_ClickHelp"));
    }

    [Fact]
    public void Shapes_and_colours_come_again_only_when_the_others_have_had_their_turn()
    {
        using var game = new TestGame();
        var turns = Enumerable.Range(0, 40).Select(_ => ShapeInfo.DrawFour()).ToArray();
        Assert.All(turns, turn => Assert.Equal((4, 4), (turn.DistinctBy(shape => shape.ShapeName).Count(), turn.DistinctBy(shape => shape.ShapeColor).Count())));
        Assert.Equal(12, turns[..3].SelectMany(turn => turn).DistinctBy(shape => shape.ShapeName).Count());
        Assert.Equal(8, turns[..2].SelectMany(turn => turn).DistinctBy(shape => shape.ShapeColor).Count());
        Assert.Equal(["Green", "Yellow", "Blue", "Orange"], turns[2].Select(shape => shape.ShapeColor));
        Assert.Equal(["Brown", "Pink", "Purple", "Red"], turns[3].Select(shape => shape.ShapeColor).Order());
    }
}
