using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class CreatPairDemoTests
{
    private const string Screen = "Mode5-CreatePairs";
    private static readonly Vector2 Nowhere = new(50, 0);

    private static TestGame Open(params string[] options)
    {
        var game = new TestGame(["--screen", Screen, .. options]);
        LetIn(game.Player);
        return game;
    }

    private static void LetIn(Player player)
    {
        player.Play(1);
        Assert.True(player.PlayUntil(() => InputController.canInput && Rings().Length == 6, 12));
    }

    private static PairRing[] Rings() => [.. World.Current.Root.AllBelow<PairRing>()];

    private static PairRing TwinOf(PairRing ring) => Rings().Single(other => other != ring && other.Thing == ring.Thing);

    private static PairRing OtherThan(PairRing ring) => Rings().First(other => other.Thing != ring.Thing && !other.IsJoined);

    private static string[] Heard(Player player) => [.. player.World.Speakers.TakeHeard().Select(heard => Path.GetFileName(heard.Clip))];

    private static string Motion(PairRing ring) => ring.Node.Get<Animator>()!.Playing?.Name ?? "";

    private static void FinishBoard(Player player)
    {
        foreach (var ring in Rings().Take(3))
        {
            player.Drag(ring.Node.Centre, TwinOf(ring).Node.Centre, 0.3);
            Assert.True(ring.IsJoined && TwinOf(ring).IsJoined);
            player.Play(3.8);
        }
    }

    private static void NextLevel(Player player)
    {
        Assert.True(player.PlayUntil(() => player.Find("NextButton") != null, 8));
        player.Play(0.5);
        player.Tap("NextButton");
    }

    [Fact]
    public void A_new_child_is_shown_the_first_pair_until_it_has_joined_one_and_never_again()
    {
        using var game = Open();
        var player = game.Player;
        Assert.NotNull(player.Find("Hand_ClikObject"));
        Assert.Contains("Match the colors", Heard(player));
        var ring = Rings()[1];
        player.Press(ring.Node.Centre);
        player.Play(0.1);
        player.Move(TwinOf(ring).Node.Centre);
        player.Play(0.1);
        Assert.True(ring.IsJoined && TwinOf(ring).IsJoined, "joined while the finger is still down");
        player.Release();
        Assert.Null(player.Find("Hand_ClikObject"));

        game.Restart("--screen", Screen);
        LetIn(game.Player);
        Assert.Null(game.Player.Find("Hand_ClikObject"));
    }

    [Theory, InlineData("EN", true), InlineData("DE", false)]
    public void A_joined_pair_is_shown_large_and_its_colour_is_said_before_the_thing(string language, bool withThing)
    {
        using var game = Open();
        var player = game.Player;
        LocaleManager.Instance.ChangeLocale(language);
        var ring = Rings()[0];
        Heard(player);
        player.Drag(ring.Node.Centre, TwinOf(ring).Node.Centre, 0.2);
        player.Play(1);
        Assert.Equal(ring.Thing.Picture, player.Find("PopUpImage")!.Get<Image>()!.Picture);
        string colour = LocaleManager.Instance.GetTextFromID(ring.Thing.Colour), thing = LocaleManager.Instance.GetTextFromID(ring.Thing.TextId);
        Assert.Equal(withThing ? $"{colour} {thing}" : colour, player.Find("ShowPopUp")!.Below("ribbon/Text")!.Get<Label>()!.Text);

        player.Play(2.2);
        player.Drag(Rings()[1].Node.Centre, TwinOf(Rings()[1]).Node.Centre, 0.2);
        Assert.False(Rings()[1].IsJoined, "while a thing is being named no new line begins");
        player.Play(0.6);
        Assert.Null(player.Find("ShowPopUp"));
        Assert.True(InputController.canInput);
        string[] said = Heard(player);
        Assert.InRange(Array.IndexOf(said, ring.Thing.Colour), 0, Array.IndexOf(said, ring.Thing.Clip) - 1);
    }

    [Fact]
    public void A_wrong_pair_shakes_and_the_right_line_can_follow_at_once()
    {
        using var game = Open();
        var player = game.Player;
        var (ring, wrong) = (Rings()[0], OtherThan(Rings()[0]));
        Heard(player);
        player.Drag(ring.Node.Centre, wrong.Node.Centre, 0.2);
        player.Play(0.1);
        Assert.Equal(("WrongMatch", "WrongMatch"), (Motion(ring), Motion(wrong)));
        Assert.Contains("wrong-1", Heard(player));
        player.Play(0.3);
        player.Drag(ring.Node.Centre, TwinOf(ring).Node.Centre, 0.5);
        Assert.True(ring.IsJoined);
    }

    [Fact]
    public void A_line_that_leads_nowhere_is_let_go_without_a_word_and_a_tap_names_the_colour()
    {
        using var game = Open();
        var player = game.Player;
        var (ring, other) = (Rings()[0], OtherThan(Rings()[0]));
        player.Press(ring.Node.Centre);
        player.Play(0.1);
        player.Move(other.Node.Centre);
        player.Play(0.1);
        Heard(player);
        player.Move(Nowhere);
        player.Play(0.1);
        player.Release();
        player.Play(0.5);
        Assert.Empty(Heard(player));
        Assert.Equal(("LetterRelease", "LetterRelease"), (Motion(ring), Motion(other)));
        player.Tap(ring.Node.Centre);
        player.Play(0.5);
        Assert.Contains(ring.Thing.Colour, Heard(player));
    }

    [Fact]
    public void A_quick_finger_joins_the_twin_that_it_passes()
    {
        using var game = Open();
        var player = game.Player;
        var ring = Rings()[0];
        var twin = TwinOf(ring).Node.Centre;
        player.Press(ring.Node.Centre);
        player.Play(0.1);
        player.Move(twin + (twin - ring.Node.Centre) * 0.6f);
        player.Play(0.05);
        Assert.True(ring.IsJoined);
    }

    [Fact]
    public void A_window_that_loses_its_focus_ends_a_line_and_judges_nothing()
    {
        using var game = Open();
        var player = game.Player;
        var ring = Rings()[0];
        void DrawTo(PairRing other)
        {
            player.Press(ring.Node.Centre);
            player.Play(0.1);
            player.Move(other.Node.Centre);
            player.Play(0.1);
        }

        DrawTo(OtherThan(ring));
        Heard(player);
        player.World.Device.Focus(false);
        player.World.Device.Focus(true);
        player.Play(0.4);
        Assert.DoesNotContain("wrong-1", Heard(player));
        DrawTo(TwinOf(ring));
        Assert.True(ring.IsJoined);

        // The program can end in the middle of a line.
        player.Release();
        player.Play(4);
        ring = Rings()[1];
        DrawTo(OtherThan(ring));
        player.Dispose();
        Assert.DoesNotContain(player.World.Journal.Troubles, line => line.Level == LogLevel.Exception);
    }

    [Fact]
    public void A_certificate_comes_once_and_the_next_board_follows_it()
    {
        using var game = Open();
        var player = game.Player;
        var certificate = UserDataManager.Instance.getCurrentChildElements()!.Single(one => one.Attribute("id")?.Value == "4");
        certificate.SetAttributeValue("completeCount", "29");
        FinishBoard(player);
        NextLevel(player);
        Assert.True(player.PlayUntil(() => player.Top == "CertificateGetPopup", 4));
        player.Play(2.5);
        player.Key(Key.Escape);
        player.Play(3);
        LetIn(player);
        Assert.Equal("30", UserDataManager.Instance.getCurrentChildElements()!.Single(one => one.Attribute("id")?.Value == "4").Attribute("completeCount")!.Value);
        Assert.Equal((Screen, 1), (player.Top, GameUIController.Instance.LevelCompleteCount));
        Assert.DoesNotContain(Rings(), ring => ring.IsJoined);
    }

    [Fact]
    public void Boards_show_three_things_in_three_colours_twice()
    {
        using var game = Open();
        var board = World.Current.Root.GetBelow<PairBoard>()!;
        string[] things = World.Current.Root.GetBelow<CreatPairDemo>()!.ListObjectName;
        Assert.Equal(33, things.Length);
        Assert.All(things, thing => Assert.NotNull(new ColouredThing(thing, "Pink").Picture));
        for (int i = 0; i < 50; i++)
        {
            board.Fill(things);
            ColouredThing[] above = [.. board.UpperObj.Select(ring => ring.Thing)], below = [.. board.LowerObj.Select(ring => ring.Thing)];
            Assert.Equal((3, 3), (above.DistinctBy(thing => thing.Thing).Count(), above.DistinctBy(thing => thing.Colour).Count()));
            Assert.Equal(above.ToHashSet(), below.ToHashSet());
        }
    }

    [Fact]
    public void Rings_wave_until_Next_and_are_heard_five_times()
    {
        using var game = Open();
        var player = game.Player;
        FinishBoard(player);
        player.Play(100);
        Assert.Equal(5, Heard(player).Count(clip => clip == "wave"));
        Assert.True(player.PlayUntil(() => Motion(Rings()[0]) == "Wave", 11));
    }
}
