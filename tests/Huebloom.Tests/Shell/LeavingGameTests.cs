/*
 * Checks the way from a game back to home: a first Escape shows a notice, a second one during the
 * notice closes the game, and home appears a little later. The constructor opens one game and
 * waits until it takes input, so each test starts inside it. The tests then press keys, open
 * popups or let speech fall due during that passage, and look at the top screen and at whether
 * home is in the tree.
 */
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Shell;

/// <summary>The way home from a game, however wildly Escape is pressed.</summary>
public sealed class LeavingGameTests : IDisposable
{
    private const string Game = "Mode3-MatchTheShape";
    private readonly TestGame game = TestGame.AtHome();

    public LeavingGameTests()
    {
        StackManager.Instance.SpawnUIScreen(Game);
        Player.Play(6);
        // Keys do nothing while input is locked, so a game still in its opening would make the
        // tests below fail for the wrong reason.
        Assert.True(InputController.canInput);
    }

    private Player Player => game.Player;

    private bool IsNoticeShown => Player.Find("ExitToast") != null;

    private bool IsHome => Player.Find("MainScreen") != null;

    public void Dispose() => game.Dispose();

    [Fact]
    public void One_Escape_shows_a_notice_for_two_seconds_and_a_late_second_one_shows_it_again()
    {
        // The second press comes three seconds after the first, when the notice is gone, so it has
        // to count as a first one again.
        for (int press = 0; press < 2; press++)
        {
            Player.Key(Key.Escape);
            Player.Play(1.9);
            Assert.True(IsNoticeShown);
            Player.Play(0.1);
            Assert.False(IsNoticeShown);
            Player.Play(1);
        }
        Assert.Equal(Game, Player.Top);
    }

    [Fact]
    public void A_second_Escape_within_the_notice_leads_home_in_less_than_a_second()
    {
        Player.Key(Key.Escape);
        Player.Play(1.8);
        Player.Key(Key.Escape);
        // The notice goes at once with the second press, while home follows between 0.8 and 0.9
        // seconds later.
        Assert.False(IsNoticeShown);
        Player.Play(0.8);
        Assert.False(IsHome);
        Player.Play(0.1);
        Assert.True(IsHome);
        Assert.Equal("MainScreen", Player.Top);
        Player.Play(1);
        Player.Key(Key.Escape);
        Assert.Equal("QuitConformPopup", Player.Top);
    }

    [Fact]
    public void No_key_acts_while_the_leaves_are_closed()
    {
        TestGame.SlideHome();
        // The presses go on for 1.2 seconds from the start of the slide; an Escape that came
        // through at home would leave the quit question on top.
        for (int press = 0; press < 12; press++)
        {
            Player.Play(0.1);
            foreach (var key in new[] { Key.Right, Key.Enter, Key.Escape }) Player.Key(key);
        }
        Player.Play(2);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Theory]
    [InlineData(0.03)]
    [InlineData(0.1)]
    [InlineData(0.3)]
    public void Ten_fast_Escapes_leave_home_as_it_is(double pause)
    {
        for (int press = 0; press < 10; press++)
        {
            Player.Key(Key.Escape);
            Player.Play(pause);
        }
        Player.Play(2);
        // Depending on the pause, the last presses fall into the passage or on home, where Escape
        // opens and closes the question. One more press closes it if it is open, so the three
        // cases end alike.
        if (Player.Top == "QuitConformPopup") Player.Key(Key.Escape);
        Player.Play(0.6);
        Assert.Equal("MainScreen", Player.Top);
        Assert.True(IsHome);
        Assert.Null(Player.Find(Game));
        Player.Key(Key.Escape);
        Assert.Equal("QuitConformPopup", Player.Top);
    }

    [Fact]
    public void Closing_takes_the_game_away_and_nothing_that_opened_meanwhile()
    {
        Player.Key(Key.Escape);
        Player.Key(Key.Escape);
        StackManager.Instance.OnBackButtonPressed(true);
        Player.Play(0.3);
        // This opens 0.3 seconds into the closing; what is removed at its end must be the game,
        // not whatever lies on top by then.
        StackManager.Instance.SpawnUIScreen("ThanksPopup");
        Player.Play(0.5);
        StackManager.Instance.OnBackButtonPressed(true);
        StackManager.Instance.SpawnUIScreen("ThanksPopup");
        Player.Play(1);
        Assert.Equal("ThanksPopup", Player.Top);
        StackManager.Instance.OnBackButtonPressed(true);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void What_a_game_was_about_to_say_is_not_said_at_home()
    {
        // Which clip it is does not matter, as the check looks at the source that plays it.
        var word = AudioManager.Instance.buttonClickSound;
        AudioManager.Instance.PlayClip(word, 0.5f, SoundType.vocal);
        Player.Play(0.6);
        // This shows that a delayed voice is heard while the game stays open, and it empties the
        // record for the check at the end.
        Assert.Contains(Player.World.Speakers.TakeHeard(), heard => heard.Source == "Voices");
        // Home is there after about 0.9 seconds, so the voice would fall due at home, well within
        // the three seconds played.
        AudioManager.Instance.PlayClip(word, 1.5f, SoundType.vocal);
        Player.Key(Key.Escape);
        Player.Key(Key.Escape);
        Player.Play(3);
        Assert.True(IsHome);
        Assert.DoesNotContain(Player.World.Speakers.TakeHeard(), heard => heard.Source == "Voices");
    }

    [Fact]
    public void Every_game_leads_home()
    {
        // Several entries may share a screen, so each is tried once. A pass first leaves the game
        // opened by the pass before it, or by the constructor.
        foreach (string screen in HomeGame.All.Select(one => one.Screen).Distinct())
        {
            Player.Key(Key.Escape);
            Player.Key(Key.Escape);
            Player.Play(2);
            Assert.True(IsHome && Player.Top == "MainScreen", $"before {screen}: {Player.Top}");
            StackManager.Instance.SpawnUIScreen(screen);
            Player.Play(1);
            // Games take differently long to free input, and the two Escapes of the next pass need
            // it free.
            Assert.True(Player.PlayUntil(() => InputController.canInput, 20), screen);
            Assert.Equal((screen, false), (Player.Top, IsHome));
        }
    }
}
