using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Home;

/// <summary>The first help, as a family and its keyboard meet it.</summary>
public sealed class FriendsHelpTests : IDisposable
{
    private readonly TestGame game = TestGame.FirstStart("--offline");

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Any_key_and_any_touch_end_the_keyboard_help_but_only_when_it_is_in_front()
    {
        Player.Play(36);
        foreach (var end in new Action[] { () => Player.Key(Key.A), () => Player.Key(Key.Escape), () => Player.Tap("KeyBoardIntialHelp") })
        {
            StackManager.Instance.SpawnUIScreen("KeyBoardIntialHelp");
            StackManager.Instance.SpawnUIScreen("CommonPopup");
            Player.Play(0.6);
            Player.Key(Key.A);
            Assert.Equal("CommonPopup", Player.Top);
            Player.Tap("Btn-Close");
            Player.Play(1);
            Assert.Equal("KeyBoardIntialHelp", Player.Top);
            end();
            Player.Play(0.1);
            Assert.Equal("MainScreen", Player.Top);
            Player.Play(0.6);
        }
    }

    [Fact]
    public void The_first_start_shows_what_children_do_and_has_a_word_for_parents()
    {
        // What a child touches before that opens nothing.
        Player.Play(0.5);
        Player.Tap("Btn-Fun");
        Player.Play(2.5);
        Assert.Equal("OnBoardingHelpPopup", Player.Top);
        Player.Play(2);
        Player.Key(Key.Escape);
        Player.Tap("btnPrev");
        Player.Play(1);
        Assert.NotNull(Player.Find("OurImpactTab"));
        Turn("btnNext");
        Assert.NotNull(Player.Find("OurstoryTab"));
        Turn("btnPrev");
        Assert.NotNull(Player.Find("OurImpactTab"));
        Turn("btnNext");
        Player.Play(30);
        Assert.Equal("OnBoardingHelpPopup", Player.Top);
        Turn("btnNext");
        Assert.Equal("MainScreen", Player.Top);
        game.Restart("--offline");
        Player.Play(5);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void Enter_alone_leads_through_the_welcome()
    {
        Assert.True(Player.PlayUntil(() => Player.Top == "OnBoardingHelpPopup", 5));
        Player.Play(1.1);
        Player.Key(Key.Enter);
        Player.Play(0.2);
        Assert.Equal("btnNext", Player.World.Selection.Current?.Node.Name);
        // Escape leads nowhere from here, and Enter goes on.
        Player.Key(Key.Escape);
        Player.Play(0.5);
        Player.Key(Key.Enter);
        Player.Play(0.2);
        Player.Key(Key.Enter);
        Player.Play(0.55);
        Assert.NotNull(Player.Find("OurstoryTab"));
        Player.Key(Key.Enter);
        Player.Play(1);
        Assert.NotEqual("OnBoardingHelpPopup", Player.Top);
    }

    [Fact]
    public void Whoever_presses_the_arrow_when_the_page_is_about_to_turn_turns_one_page()
    {
        Assert.True(Player.PlayUntil(() => Player.Top == "OnBoardingHelpPopup", 5));
        Player.Play(8.8);
        Turn("btnNext");
        Assert.NotNull(Player.Find("OurstoryTab"));
    }

    [Fact]
    public void The_welcome_can_be_closed_as_soon_as_it_has_come()
    {
        Assert.True(Player.PlayUntil(() => Player.Top == "OnBoardingHelpPopup", 5));
        Player.Play(1.1);
        Player.Tap("closeButtonIcon");
        Player.Play(1);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void Pipkin_is_not_at_home_while_he_is_in_a_popup()
    {
        Player.Play(36);
        Player.Key(Key.Escape);
        Player.Play(1);
        Assert.Equal(("QuitConformPopup", 0), (Player.Top, MainScreen.Instance.MainMenu_Lion.Alpha));
        Player.Key(Key.Escape);
        Player.Play(1.5);
        Assert.Equal(("MainScreen", 1), (Player.Top, MainScreen.Instance.MainMenu_Lion.Alpha));
    }

    [Fact]
    public void Whoever_touches_nothing_sees_both_pages_and_comes_home_in_the_end()
    {
        Player.Play(9);
        Assert.NotNull(Player.Find("OurImpactTab"));
        Player.Play(3);
        Assert.NotNull(Player.Find("OurstoryTab"));
        Player.Play(17);
        Assert.Equal("OnBoardingHelpPopup", Player.Top);
        Player.Play(3);
        Assert.Equal("MainScreen", Player.Top);
        Assert.Equal(1, MainScreen.Instance.mainmenu_SafeAreaCanvasGroup.Alpha);
        // The globe is pointed at a moment longer.
        Player.Play(1.2);
        Assert.Null(Player.Find("ChangeLanguageHere"));
    }

    [Fact]
    public void Whoever_only_looks_on_after_the_film_comes_home_too()
    {
        Assert.True(Player.PlayUntil(() => Player.Top == "OnBoardingHelpPopup", 5));
        Player.Play(12);
        Player.Tap("PlayICon");
        Player.Play(25);
        Assert.Equal("OurStory_Video", Player.Top);
        Player.Key(Key.Escape);
        Player.Play(25);
        Assert.Equal("MainScreen", Player.Top);
    }

    private void Turn(string arrow)
    {
        Player.Tap(arrow);
        Player.Play(1.3);
    }
}
