using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class MatchTheShapeTests
{
    private static readonly Vector2 Nowhere = new(0, 290);

    private static TestGame Open()
    {
        var game = new TestGame("--screen", "Mode3-MatchTheShape");
        LetIn(game.Player);
        return game;
    }

    private static void LetIn(Player player)
    {
        Assert.True(player.PlayUntil(() => Toys() is { Length: 3 } toys && toys.All(toy => toy.Node.Shown), 8));
        player.Play(3);
    }

    private static ShapeToy[] Toys() => [.. World.Current.Root.AllBelow<ShapeToy>()];

    private static Silhouette[] Places() => [.. World.Current.Root.AllBelow<Silhouette>()];

    private static Silhouette PlaceOf(ShapeToy toy) => Places().Single(place => place.Node.Name == toy.ShapeName);

    private static Silhouette OtherPlace(ShapeToy toy) => Places().First(place => place.Node.Name != toy.ShapeName && place.IsEmpty);

    private static string Feeling(ShapeToy toy) => toy.Node.GetBelow<Skeleton>()!.Player.Current!.Name;

    private static void Drag(Player player, ShapeToy toy, Vector2 to) => player.Drag(toy.Node.Centre, to, 0.3);

    private static string[] Heard(Player player) => [.. player.World.Speakers.TakeHeard().Select(heard => Path.GetFileName(heard.Clip))];

    private static void FinishBoard(Player player)
    {
        foreach (var toy in Toys())
        {
            Drag(player, toy, PlaceOf(toy).Node.Centre);
            player.Play(1.1);
        }
    }

    [Fact]
    public void A_new_child_is_told_and_shown_what_to_do_until_it_has_done_it()
    {
        using var game = Open();
        var player = game.Player;
        var first = Toys()[0];
        Assert.Contains("Match the shapes", Heard(player));
        Assert.Equal(Places()[1].Node.Name, first.ShapeName);
        Assert.NotNull(player.Find("hand_click"));

        Drag(player, first, OtherPlace(first).Node.Centre);
        player.Play(1);
        Assert.NotNull(player.Find("hand_click"));
        Drag(player, first, PlaceOf(first).Node.Centre);
        Assert.Null(player.Find("hand_click"));

        game.Restart("--screen", "Mode3-MatchTheShape");
        LetIn(game.Player);
        Assert.Null(game.Player.Find("hand_click"));
    }

    [Fact]
    public void A_thing_on_another_shape_goes_back_sad_and_those_that_lie_are_afraid()
    {
        using var game = Open();
        var player = game.Player;
        var (placed, wrong) = (Toys()[0], Toys()[1]);
        var home = wrong.Node.Centre;
        Drag(player, placed, PlaceOf(placed).Node.Centre);
        player.Play(1.5);
        Drag(player, wrong, OtherPlace(wrong).Node.Centre);
        player.Play(0.2);
        Assert.Equal(home, wrong.Node.Centre);
        Assert.Equal("Sad", Feeling(wrong));
        Assert.Equal("Afraid", Feeling(placed));
        Assert.False(wrong.IsPlaced);
    }

    [Theory]
    [InlineData("MatchShape", 3)]
    [InlineData("BalloonShape", 6)]
    public void A_quick_child_puts_one_thing_after_the_other_into_its_place(string card, int things)
    {
        using var game = new TestGame("--screen", card);
        game.Player.Play(8);
        Assert.Equal(things, Toys().Length);
        foreach (var toy in Toys())
        {
            Drag(game.Player, toy, PlaceOf(toy).Node.Centre);
            Assert.True(toy.IsPlaced);
            game.Player.Play(0.25);
        }
    }

    [Fact]
    public void Things_that_lie_look_at_what_is_carried_near_the_board()
    {
        using var game = Open();
        var player = game.Player;
        var (placed, carried) = (Toys()[0], Toys()[1]);
        Drag(player, placed, PlaceOf(placed).Node.Centre);
        player.Play(3.5);
        player.Press(carried.Node.Centre);
        player.Play(0.1);
        player.Move(Nowhere);
        player.Play(0.1);
        Assert.DoesNotContain("See", Feeling(placed));
        foreach (var place in Places().Where(place => place.IsEmpty))
        {
            player.Move(place.Node.Centre);
            player.Play(0.1);
            Assert.Equal(place.Node.Centre.X < placed.Node.Centre.X ? "SeeLeft" : "SeeRight", Feeling(placed));
        }
    }

    [Fact]
    public void Three_right_things_finish_the_board_and_Next_brings_the_next()
    {
        using var game = Open();
        var player = game.Player;
        FinishBoard(player);
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 4));
        Assert.Equal("1", UserDataManager.Instance.getCurrentChildElements()!.Single(certificate => certificate.Attribute("id")?.Value == "5").Attribute("completeCount")?.Value);
        player.Play(1);
        Heard(player);
        player.Tap("NextButton");
        player.Play(2);
        LetIn(player);
        Assert.DoesNotContain("Match the shapes", Heard(player));
        Assert.Equal(3, Places().Select(place => place.Node.Name).Distinct().Count());
        Assert.Equal(Places().Select(place => place.Node.Name).Order(), Toys().Select(toy => toy.ShapeName).Order());
        Assert.True(InputController.canInput);
        FinishBoard(player);
        Assert.All(Toys(), toy => Assert.True(toy.IsPlaced));
    }

    [Fact]
    public void The_hand_that_shows_the_way_is_not_in_the_way_of_what_the_child_carries()
    {
        using var game = Open();
        var player = game.Player;
        var hand = player.Find("hand_click")!;
        Assert.Equal(1, hand.ShownAlpha);
        player.Press(Toys()[1].Node.Centre);
        player.Play(0.1);
        Assert.Equal(0, hand.ShownAlpha);
        player.Release();
        player.Play(0.3);
        Assert.Equal(0, hand.ShownAlpha); // what the child held flies back first
        player.Play(0.3);
        Assert.InRange(hand.ShownAlpha, 0.01f, 0.99f);
        player.Press(Toys()[1].Node.Centre);
        player.Play(0.5);
        Assert.Equal(0, hand.ShownAlpha);
        player.Release();
        player.Play(1);
        Assert.Equal(1, hand.ShownAlpha);
    }

    [Theory]
    [InlineData("focus")]
    [InlineData("pause")]
    [InlineData("finger")]
    public void A_finger_that_is_taken_away_gives_the_thing_back_and_the_next_one_can_take_it(string by)
    {
        using var game = Open();
        var player = game.Player;
        var toy = Toys()[0];
        var home = toy.Node.Centre;
        player.Press(home);
        player.Play(0.1);
        player.Move(PlaceOf(toy).Node.Centre);
        player.Play(0.1);
        Assert.NotEqual(home, toy.Node.Centre);
        var device = player.World.Device;
        switch (by)
        {
            case "focus": device.Focus(false); device.Focus(true); break;
            case "pause": device.Pause(true); player.Play(1); device.Pause(false); break;
            default: player.World.Input.Cancel(0); break;
        }
        player.Play(0.3);
        Assert.False(toy.IsPlaced);
        Assert.Equal(home, toy.Node.Centre);
        Drag(player, toy, PlaceOf(toy).Node.Centre);
        Assert.True(toy.IsPlaced);
    }

    [Fact]
    public void One_finger_carries_one_thing_whatever_others_do_and_a_lock_does_not_end_it()
    {
        using var game = Open();
        var player = game.Player;
        var (held, other) = (Toys()[0], Toys()[1]);
        var rest = other.Node.Centre;
        player.Press(held.Node.Centre, finger: 1);
        player.Play(0.1);
        player.Press(rest, finger: 2);
        player.Play(0.1);
        player.Move(Nowhere, finger: 2);
        InputController.Instance.DisableInputForDelay(5);
        player.Release(2);
        player.Move(PlaceOf(held).Node.Centre, finger: 1);
        player.Play(0.2);
        Assert.Equal(rest, other.Node.Centre);
        Assert.Equal(PlaceOf(held).Node.Centre, held.Node.Centre);
        player.Release(1);
        player.Play(0.1);
        Assert.True(held.IsPlaced);
    }

    [Fact]
    public void What_is_touched_says_its_name_but_not_twice_at_once_and_can_be_carried_off_right_away()
    {
        using var game = Open();
        var player = game.Player;
        var (toy, place) = (Toys()[2], Places()[0]);
        Heard(player);
        player.Tap(place.Node.Centre);
        player.Tap(place.Node.Centre);
        Assert.Equal([place.Node.Name], Heard(player));
        player.Play(1.5);
        player.Tap(toy.Node.Centre);
        Assert.Contains(toy.ShapeName, Heard(player));
        Drag(player, toy, PlaceOf(toy).Node.Centre);
        Assert.True(toy.IsPlaced);
    }

    [Fact]
    public void Going_home_with_a_thing_in_the_hand_lets_it_go()
    {
        using var game = Open();
        var player = game.Player;
        player.Press(Toys()[0].Node.Centre);
        player.Play(0.1);
        player.Move(Nowhere);
        player.Key(Key.Escape);
        player.Key(Key.Escape);
        player.Play(3);
        player.Release();
        player.Play(1);
        Assert.Equal("MainScreen", player.Top);
        Assert.True(InputController.canInput);
        Assert.DoesNotContain(player.World.Journal.Troubles, line => line.Level == LogLevel.Exception);
    }

    [Fact]
    public void The_program_can_end_in_the_middle_of_the_game()
    {
        using var game = Open();
        var player = game.Player;
        player.Press(Toys()[0].Node.Centre);
        player.Play(0.1);
        player.Dispose();
        Assert.DoesNotContain(player.World.Journal.Troubles, line => line.Level == LogLevel.Exception);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void However_wildly_it_is_played_board_follows_board(int seed)
    {
        using var game = Open();
        var player = game.Player;
        var random = new Random(seed);
        int boards = 0;
        double lockedSince = 0;
        for (int act = 0; act < 1000; act++)
        {
            Act(player, random);
            if (InputController.canInput) lockedSince = player.Seconds;
            Assert.True(player.Seconds - lockedSince < 60, $"no input since second {lockedSince:0}");
            if (player.Find("NextButton") == null) continue;
            boards++;
            player.Tap("NextButton");
        }
        Assert.True(boards >= 5, $"only {boards} boards");
        Assert.DoesNotContain(player.World.Journal.Troubles, line => line.Level == LogLevel.Exception);
    }

    // Anything but the way home.
    private static void Act(Player player, Random random)
    {
        Node[] things = [.. Toys().Select(toy => toy.Node), .. Places().Select(place => place.Node)];
        Vector2 Somewhere() => things.Length > 0 && random.Next(5) > 0 ? things[random.Next(things.Length)].Centre : new Vector2(random.Next(-300, 560), random.Next(-300, 300));
        int finger = random.Next(2);
        switch (random.Next(10))
        {
            case < 5: player.Drag(Somewhere(), Somewhere(), random.NextDouble() * 0.4, finger); break;
            case 5: player.Press(Somewhere(), finger); break;
            case 6: player.Move(Somewhere(), finger); break;
            case 7: player.Release(finger); break;
            case 8: player.World.Device.Focus(random.Next(2) == 0); break;
            default: player.Play(random.NextDouble() * 2); break;
        }
    }
}
