/*
 * Checks how popups over home open and close by Escape, by their buttons and by a touch beside
 * them, also when the presses come faster than a popup can close. Open puts one on the stack and
 * waits until it can be used; AssertHomeReacts then shows that home is in place and still answers.
 * Toasts, the pause and the question before quitting are covered as well.
 */
using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Shell;

/// <summary>Popups at home, closed by hand and by wild keys.</summary>
public sealed class PopupTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private void Open(string popup)
    {
        StackManager.Instance.SpawnUIScreen(popup);
        // The popup slides in first, and its parts can be touched where they belong once it has
        // arrived.
        Player.Play(0.6);
    }

    private void AssertHomeReacts()
    {
        Player.Play(1);
        // Wild presses may have left the quit question open; No brings each case to the same
        // state.
        if (Player.Top == "QuitConformPopup") Player.Tap("Btn-No");
        Player.Play(1);
        Assert.Equal("MainScreen", Player.Top);
        Assert.NotNull(Player.Find("MainScreen"));
        // Home may look right and yet be blocked, so a new Escape has to bring up the question.
        Player.Key(Key.Escape);
        Assert.Equal("QuitConformPopup", Player.Top);
    }

    [Theory]
    [InlineData("NoInternetConnectionErrorPopup")]
    [InlineData("CommonPopup")]
    [InlineData("QuitConformPopup")]
    public void Ten_fast_Escapes_on_a_popup_leave_home_as_it_is(string popup)
    {
        Open(popup);
        // The presses cover 0.7 seconds, so they reach from the open popup into its closing and
        // perhaps to home, where Escape has another meaning.
        for (int press = 0; press < 10; press++)
        {
            Player.Key(Key.Escape);
            Player.Play(0.07);
        }
        AssertHomeReacts();
    }

    [Theory]
    [InlineData("CommonPopup")]
    [InlineData("NoInternetConnectionErrorPopup")]
    [InlineData("NewVxInternetError")]
    [InlineData("NewVxSpaceError")]
    public void A_message_is_closed_by_a_touch_beside_it(string popup)
    {
        Open(popup);
        // A touch on the board itself must leave the message open; the one after it lands outside
        // the board.
        Player.Tap("Content/Board");
        Player.Play(1);
        Assert.Equal(popup, Player.Top);
        Player.Tap(new Vector2(450, 250));
        Player.Play(1);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void A_connection_popup_goes_before_what_lies_over_it()
    {
        Open("NoInternetConnectionErrorPopup");
        Open("ThanksPopup");
        // Escape closes the connection popup although it lies below, so the top stays the same;
        // the second Escape then closes what was over it.
        Player.Key(Key.Escape);
        Assert.Equal("ThanksPopup", Player.Top);
        Player.Play(0.6);
        Assert.Null(Player.Find("NoInternetConnectionErrorPopup"));
        Player.Key(Key.Escape);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Theory]
    [InlineData("NoInternetConnectionErrorPopup")]
    [InlineData("AddUser")]
    [InlineData("DeleteUser")]
    [InlineData("TranslationFeedbackPopup")]
    public void A_popup_is_closed_once_however_often_its_button_is_pressed(string popup)
    {
        Open(popup);
        // The place is taken once, because the button moves away or is gone after the first tap.
        // The other taps land on whatever is there and must not close or open anything more.
        var button = Player.Find($"{popup}/Content/Btn-Close")!.Centre;
        for (int tap = 0; tap < 10; tap++)
        {
            Player.Tap(button);
            Player.Play(0.05);
        }
        Player.Play(1);
        Assert.Equal("MainScreen", Player.Top);
        AssertHomeReacts();
    }

    [Fact]
    public void There_is_one_connection_error_at_a_time_and_Escape_closes_just_that()
    {
        // Three calls in a row open a single popup, as one Escape is enough to reach home.
        for (int time = 0; time < 3; time++) ConstantData.ConnectionError();
        Player.Play(0.6);
        Assert.Equal("ConnectionError", Player.Top);
        Player.Key(Key.Escape);
        Assert.Equal("MainScreen", Player.Top);
        Player.Play(0.6);
        // Once closed, the error must be able to appear again, so whatever holds back a second one
        // has to be reset.
        ConstantData.ConnectionError();
        Player.Play(0.6);
        Player.Tap("ConnectionError/Content/Btn-Close");
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void Escape_at_home_asks_before_quitting_and_takes_the_question_back()
    {
        Player.Key(Key.Escape);
        Assert.Equal("QuitConformPopup", Player.Top);
        Player.Play(0.5);
        Player.Key(Key.Escape);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void Yes_ends_the_program_and_No_plays_on()
    {
        Open("QuitConformPopup");
        Player.Tap("Btn-No");
        Player.Play(0.5);
        Assert.Equal("MainScreen", Player.Top);
        Assert.False(Player.World.Quit);
        Open("QuitConformPopup");
        Player.Tap("Btn-Yes");
        Player.Play(0.5);
        Assert.True(Player.World.Quit);
    }

    [Fact]
    public void Without_sound_a_press_is_silent_and_takes_as_long()
    {
        // Gives the time from the tap until home is on top. The record is emptied after the
        // opening, so it then holds just the sound of the press.
        double Press()
        {
            Open("NoInternetConnectionErrorPopup");
            Player.World.Speakers.TakeHeard();
            double begin = Player.Seconds;
            Player.Tap("Btn-Close");
            Assert.True(Player.PlayUntil(() => Player.Top == "MainScreen", 2));
            return Player.Seconds - begin;
        }
        double loud = Press();
        Assert.NotEmpty(Player.World.Speakers.TakeHeard());
        AudioManager.Instance.SetSoundStatus(false);
        // Closing must take the same time when no clip is played, so its length may not hang on
        // the sound.
        Assert.Equal(loud, Press(), 0.001);
        Assert.Empty(Player.World.Speakers.TakeHeard());
    }

    [Fact]
    public void A_lost_connection_is_told_for_two_seconds()
    {
        GameDataManager.Instance.ShowConnectionErrorToast();
        // The two checks lie at 1.9 and 2.1 seconds, on either side of the end.
        Player.Play(1.9);
        Assert.NotNull(Player.Find("ConnectionErrorToast"));
        Player.Play(0.2);
        Assert.Null(Player.Find("ConnectionErrorToast"));
    }

    [Fact]
    public void A_break_lasts_until_the_child_plays_on()
    {
        var detector = ResolutionDetector.Instance;
        // The second call must not add another pause, since one tap on Resume has to end it.
        for (int time = 0; time < 2; time++) detector.CheckForPauseGame();
        Player.Play(0.6);
        Assert.True(detector.GamePauseEnable);
        Player.Tap("GamePause/Content/Btn-Resume");
        Assert.False(detector.GamePauseEnable);
        Assert.Null(Player.Find("GamePause"));
    }
}
