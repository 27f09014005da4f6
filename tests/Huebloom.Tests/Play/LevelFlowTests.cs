using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Play;

public class LevelFlowTests
{
    private static readonly string[] OneLevel = ["board gone", "counted", "next board"];

    private static void PressNext(Player player, TinyGame tiny)
    {
        tiny.Told.Clear();
        tiny.Finish();
        player.Play(0.6);
        player.Tap("NextButton");
        player.Play(0.1);
    }

    private static void Earn(int certificate, int levels)
    {
        for (int level = 0; level < levels; level++) CertificatesManager.Instance!.updateCertificateStauts(certificate);
    }

    [Fact]
    public void Next_leads_from_board_to_board_once_however_often_it_is_pressed()
    {
        using var game = new TestGame();
        var tiny = TinyGame.Begin(game.Player);
        tiny.Finish();
        game.Player.Play(0.6);
        for (int tap = 0; tap < 4; tap++) game.Player.Tap(game.Player.Find("NextButton")!.Centre);
        Assert.Null(game.Player.Find("Slider"));
        game.Player.Play(2);
        Assert.Equal(OneLevel, tiny.Told);
        Assert.Equal(1, GameUIController.Instance.LevelCompleteCount);
        Assert.True(InputController.canInput);
        Assert.NotNull(game.Player.Find("Slider"));
        Assert.Null(game.Player.Find("NextButton"));
    }

    [Fact]
    public void A_toddler_who_doesnt_find_Next_is_shown_it_and_gets_on_with_the_fourth_touch_beside_it()
    {
        using var game = new TestGame();
        var player = game.Player;
        var tiny = TinyGame.Begin(player);
        tiny.Finish();
        player.Play(1);
        for (int finger = 0; finger < 5; finger++) player.Press(new Vector2(40 * finger, 0), finger);
        player.Play(0.1);
        for (int finger = 0; finger < 5; finger++) player.Release(finger);
        player.Play(6.8);
        Assert.Null(player.Find("hand_click"));
        player.Play(0.2);
        Assert.True(player.Find("Hand")!.IsIn(player.Find("NextButton")!));
        for (int tap = 2; tap <= 4; tap++)
        {
            Assert.Empty(tiny.Told);
            player.Tap(new Vector2(-100, 50));
            player.Play(0.4);
        }
        Assert.Contains("board gone", tiny.Told);
    }

    [Fact]
    public void Another_board_of_a_level_counts_nothing_and_Next_answers_whatever_was_locked()
    {
        using var game = new TestGame();
        var tiny = TinyGame.Begin(game.Player);
        tiny.FinishBoard();
        Assert.False(InputController.canInput);
        game.Player.Play(2);
        Assert.Equal(["board gone", "next board"], tiny.Told);
        Assert.True(InputController.canInput);
        InputController.Instance.DisableInput();
        PressNext(game.Player, tiny);
        game.Player.Play(2);
        Assert.Equal(OneLevel, tiny.Told);
    }

    [Fact]
    public void A_hint_waits_anew_after_each_touch_and_ends_with_its_board_and_grown_ups_can_switch_it_off()
    {
        using var game = new TestGame();
        var player = game.Player;
        var tiny = TinyGame.Begin(player);
        Assert.Equal(0, HintsIn(4));
        Assert.Equal(1, HintsIn(1));
        Assert.Equal(1, HintsIn(3));
        player.Play(2);
        player.Tap(Vector2.Zero);
        Assert.Equal(0, HintsIn(2.8));
        Assert.Equal(1, HintsIn(0.4));
        for (int tap = 0; tap < 4; tap++)
        {
            player.Tap(Vector2.Zero);
            Assert.Equal(0, HintsIn(2));
        }
        player.Tap(Vector2.Zero);
        Assert.Equal(1, HintsIn(1.2)); // who taps on and on
        player.Press(Vector2.Zero);
        Assert.Equal(1, HintsIn(9.2)); // whose other hand rests on the screen
        player.Release();

        ConstantData.IsShowHintEverytime.Value = false;
        Assert.Equal(0, HintsIn(7));
        ConstantData.IsShowHintEverytime.Value = true;
        tiny.FinishBoard();
        Assert.Equal(0, HintsIn(7));

        int HintsIn(double seconds)
        {
            tiny.Told.Clear();
            player.Play(seconds);
            return tiny.Told.Count(told => told == "hint");
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_certificate_is_handed_over_before_the_level_counts_and_nothing_is_lost(bool closedByChild)
    {
        using var game = new TestGame();
        var player = game.Player;
        var tiny = TinyGame.Begin(player);
        Earn(5, 30);
        PressNext(player, tiny);
        player.Play(0.5);
        Assert.Equal("CertificateGetPopup", player.Top);
        Assert.Equal("Matched the shapes 30 times", player.Find("txt_middle")!.Get<Label>()!.Text);
        Assert.Equal(0, GameUIController.Instance.LevelCompleteCount);
        if (closedByChild) player.Tap("Btn-Close");
        else player.Play(4.5);
        player.Play(2);
        Assert.Equal("Mode3-MatchTheShape", player.Top);
        Assert.Equal(OneLevel, tiny.Told.Distinct());
        Assert.Single(tiny.Told, "counted");
        Assert.Equal(1, GameUIController.Instance.LevelCompleteCount);
        PressNext(player, tiny);
        player.Play(2);
        Assert.Equal(OneLevel, tiny.Told);
    }

    [Fact]
    public void A_screen_that_cant_be_opened_is_passed_over()
    {
        using var game = new TestGame();
        var tiny = TinyGame.Begin(game.Player);
        var opening = ScreenManager.Instance.SpawnSpecialScreen("NoSuchScreen", tiny.Node);
        game.Player.Play(0.1);
        Assert.True(opening.Ended);
        Assert.False(ScreenManager.Instance.checkPreiousScreen());
    }

    [Fact]
    public void Leaving_in_the_middle_of_the_way_to_the_next_board_leaves_nothing_behind()
    {
        using var game = new TestGame();
        var player = game.Player;
        var tiny = TinyGame.Begin(player);
        tiny.Ending = tiny.Ending with { Lock = null };
        PressNext(player, tiny);
        TestGame.SlideHome();
        player.Play(3);
        Assert.Equal("MainScreen", player.Top);
        Assert.DoesNotContain("next board", tiny.Told);
        Assert.True(InputController.canInput);
        Assert.Null(player.Find("GamePlay-Lion"));
    }
}
