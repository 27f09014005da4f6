using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.Content;

namespace Huebloom.Tests.GrownUps;

/// <summary>The grown-ups' corner: what is switched there shows at home and lasts.</summary>
public sealed class SettingsTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private static string Child(string key) => UserDataManager.GetPrefsValueString(key);

    private void Tap(string name, double wait = 1.2)
    {
        Player.Tap(name);
        Player.Play(wait);
    }

    private void Open(string screen)
    {
        StackManager.Instance.SpawnUIScreen(screen);
        Player.Play(1);
    }

    private void OpenSettings()
    {
        Open("SettingScreen");
        Tap("Btn_Settings");
    }

    [Fact]
    public void The_way_back_leads_to_the_first_page_and_from_there_home()
    {
        OpenSettings();
        Assert.Equal(ScreenList.Settings, Setting_Panel_New.Instance!.currentActiveScreen);
        Player.Key(Key.Escape);
        Player.Play(1.2);
        Assert.Equal(("SettingScreen", ScreenList.Home), (Player.Top, Setting_Panel_New.Instance.currentActiveScreen));
        Tap("Btn_Settings");
        Tap("SettingScreen/Content/Btn-Close");
        Assert.NotNull(Player.Find("HomeContent"));
        Tap("SettingScreen/Content/Btn-Close");
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void With_the_mouse_alone_the_game_can_be_ended()
    {
        OpenSettings();
        Tap("Quit");
        Tap("Btn-No", 2);
        Assert.Equal(("SettingScreen", false), (Player.Top, Player.World.Quit));
        Tap("Quit");
        Tap("Btn-Yes");
        Assert.True(Player.World.Quit);
    }

    [Fact]
    public void Cards_that_lead_outside_take_turns_and_each_network_has_a_button()
    {
        game.GiveAddresses("follow/chirper");
        Player.World.Device.Online = true;
        Player.World.Device.Country = "US";
        Player.World.Keys.Set(SelectLangugaeFromSystemLangaugeController.LaunchCount, 2);
        Open("SettingScreen");
        Assert.Equal((null, null), (Player.Find("HomeContent/Letter"), Player.Find("HomeContent/Follow")));
        var cards = Player.Find("CardRow")!.Get<PagedList>()!;
        int[] pages = [cards.Page, After(5.5), After(5.5), After(5.5)];
        Assert.Equal([0, 1, 2, 0], pages);
        Tap("PhotoCard");
        Tap("Networks/Network");
        Assert.Equal(["open https://huebloom.example/follow", "open https://huebloom.example/follow/chirper"], Player.System.Asked);

        int After(double seconds)
        {
            Player.Play(seconds);
            return cards.Page;
        }
    }

    [Fact]
    public void Six_networks_have_room_beside_each_other()
    {
        game.GiveAddresses([.. Enumerable.Range(1, 6).Select(number => $"follow/{number}")]);
        Open("SettingScreen");
        var board = Player.Find("SettingScreen/Content/Board")!;
        Assert.Equal(6, Player.Find("Networks")!.Children.Count);
        Assert.All(Player.Find("Networks")!.Children, button => Assert.True(board.Contains(button.ToScreen(button.Corner)) && board.Contains(button.ToScreen(button.Corner + button.Size))));
    }

    [Fact]
    public void A_row_is_a_switch_as_a_whole()
    {
        OpenSettings();
        Player.Tap(Player.Find("MusicBtn/Title")!.Centre);
        Assert.Equal("1", Child("isMusicEnabled"));
    }

    [Fact]
    public void Shapes_to_teach_are_kept_when_the_window_closes_and_nothing_begins_before_it_can()
    {
        Open("TeachingMode");
        bool CanStart() => Player.Find("Btn-Start")!.Get<Button>()!.Interactable;
        Tap("Shapes/Star", 0.2);
        Assert.False(CanStart());
        Tap("TeachSwitch", 0.6);
        Assert.True(CanStart());
        Tap("Shapes/Circle", 0.2);
        game.Restart("--offline");
        Player.Play(4);
        Open("TeachingMode");
        Assert.Equal(("1", "Star/Circle/", true), (Child("teachmode"), Child("SelectedShape"), CanStart()));
        Tap("TeachSwitch", 0.6);
        Assert.False(CanStart());
    }

    [Fact]
    public void Music_is_switched_off_for_this_child_alone_and_stays_off()
    {
        OpenSettings();
        Tap("MusicBtn/Switch");
        Assert.Equal(("1", false), (Child("isMusicEnabled"), AudioManager.Instance.MusicStatus));
        game.Restart("--offline", "--screen", "SettingScreen");
        Player.Play(4);
        Assert.False(AudioManager.Instance.MusicStatus);
        Tap("Btn_Settings");
        Assert.False(IsOn("MusicBtn"));
        UserDataManager.Instance.CreateNewUserXML("Ben");
        UserContainEdit.LetPlay("Ben", isFromStart: false);
        Assert.Equal((true, true), (IsOn("MusicBtn"), AudioManager.Instance.MusicStatus));
    }

    private bool IsOn(string row) => Player.Find($"{row}/Switch")!.Get<Toggle>()!.On;

    [Fact]
    public void One_game_of_each_kind_stays_and_home_shows_what_is_left()
    {
        Open("VisibleMode");
        var games = HomeGame.All.Where(each => each.View == GamePlayButtonStatus.Colors).Select(each => each.Name).ToArray();
        foreach (string name in games) Tap($"ColorsContent/{name}", 0.1);
        Assert.Equal([games[^1]], Seen());
        Tap($"ColorsContent/{games[0]}", 0.1);
        Tap($"ColorsContent/{games[^1]}", 0.1);
        Assert.Equal([games[0]], Seen());
        game.Restart("--offline");
        Player.Play(4);
        Assert.Equal([games[0]], Seen());
        Tap("Btn-Colors", 1.5);
        Assert.Single(MainScreen.Instance.MainScreenColorsContainer.Children, card => card.Active);
        UserDataManager.Instance.CreateNewUserXML("Ben");
        UserContainEdit.LetPlay("Ben", isFromStart: false);
        Assert.Equal(games, Seen());

        string[] Seen() => [.. HomeGame.All.Where(each => each.View == GamePlayButtonStatus.Colors && each.Visible).Select(each => each.Name)];
    }

    [Fact]
    public void On_the_earlier_page_three_games_of_colours_can_be_hidden_until_one_is_shown_again()
    {
        Open("VisibleModeScreen");
        Tap("colorButton", 0.5);
        string[] games = ["FillColor", "MatchShape", "popColor", "LearnColor"];
        foreach (string name in games) Tap($"ColorsContent/{name}", 0.1);
        Assert.Equal(games[..3], Hidden());
        Tap("ColorsContent/popColor", 0.1);
        Tap("ColorsContent/LearnColor", 0.1);
        Assert.Equal(["FillColor", "MatchShape", "LearnColor"], Hidden());
        Tap("VisibleModeScreen/Content/Btn-Close");
        Assert.Equal("MainScreen", Player.Top);

        string[] Hidden() => [.. games.Where(name => !HomeGame.Find(name)!.Visible)];
    }

    [Fact]
    public void A_switch_on_the_page_of_home_buttons_takes_its_button_away()
    {
        Open("HideMainScreenButtons");
        Assert.True(IsSeen());
        Tap("IsPipkinButton/Switch");
        Assert.Equal((false, null, "1"), (IsSeen(), Player.Find("PipkinRoom"), Child("IsPipkinBtn")));
        Tap("IsPipkinButton/Switch");
        Assert.NotNull(Player.Find("PipkinRoom"));

        bool IsSeen() => Player.Find("IsPipkinButton")!.Below("Seen")!.Shown;
    }

    [Fact]
    public void The_chosen_question_is_asked_from_then_on()
    {
        Player.World.Speakers.TakeHeard();
        Open("ModifyGrownUpScreen");
        Assert.DoesNotContain(Player.World.Speakers.TakeHeard(), heard => heard.Clip.ToString()!.Contains("click"));
        Tap("mul");
        Assert.Equal("2 x 3 = ", Player.Find("mainDefaultText")!.Get<Label>()!.Text);
        Tap("mul");
        Tap("ModifyGrownUpScreen/Content/Btn-Close");
        Open("GrownUpScreen");
        Assert.Contains("x", Player.Find("Equation")!.Get<Label>()!.Text);
    }

    [Fact]
    public void The_chosen_shapes_are_traced_at_once_and_these_pages_are_gone()
    {
        OpenSettings();
        Tap("Teach");
        Tap("TeachSwitch");
        Tap("Shapes/Star", 0.2);
        Tap("Shapes/Circle", 0.2);
        Tap("Shapes/Heart", 0.2);
        Tap("Shapes/Heart", 0.2);
        Player.Tap("Btn-Start");
        Player.Play(1.5);
        Assert.Equal(("Mode1-TraceMode", null, null), (Player.Top, Player.Find("SettingScreen"), Player.Find("TeachingMode")));
        Assert.Equal(("1", "Star/Circle/"), (Child("teachmode"), Child("SelectedShape")));
    }

    [Fact]
    public void The_teach_page_shows_what_is_stored_and_Escape_stores_and_closes()
    {
        UserDataManager.Instance.SetPrefsValue("teachmode", "1");
        UserDataManager.Instance.SetPrefsValue("SelectedShape", "Circle/Star/");
        Open("TeachingMode");
        Assert.True(Player.Find("TeachSwitch")!.Get<Toggle>()!.On);
        Assert.Equal(["Circle", "Star"], Player.Find("Shapes")!.Children.Where(card => card.Get<Toggle>()!.On).Select(card => card.Name));
        Tap("Shapes/Circle", 0.2);
        Player.Key(Key.Escape);
        Player.Play(1);
        Assert.Equal(("MainScreen", "Star/"), (Player.Top, Child("SelectedShape")));
    }

    [Fact]
    public void The_founder_is_fetched_and_heard_while_the_music_waits()
    {
        Player.World.Device.Online = true;
        Open("SettingScreen");
        Tap("Sound_1", 2.5);
        Assert.NotNull(Player.Find("Sound_1/btn_Pause"));
        Assert.False(AudioManager.Instance.MusicStatus);
        Assert.Matches("^00:0[1-3]$", Player.Find("PlayMode/CurrentTimeTxt")!.Get<Label>()!.Text);
        Tap("Sound_0");
        Assert.Equal((null, true), (Player.Find("Sound_1/btn_Pause"), Player.Find("Sound_0/btn_Pause") != null));
        Tap("Btn_Settings");
        Assert.True(AudioManager.Instance.MusicStatus);
        Assert.Equal("00:59", FounderRecording.Time(59.9f));
    }

    [Fact]
    public void Without_internet_the_play_button_stays_for_another_try()
    {
        PackStore.Instance.Source = new FarFolder();
        Open("SettingScreen");
        Tap("Sound_0");
        Assert.Equal("NoInternetConnectionErrorPopup", Player.Top);
        Player.Key(Key.Escape);
        Player.Play(1);
        // The network goes while the recordings are on their way.
        Player.World.Device.Online = true;
        Player.Tap("Sound_0");
        Player.World.Device.Online = false;
        Player.Play(1);
        Assert.Equal("NoInternetConnectionErrorPopup", Player.Top);
        Player.Key(Key.Escape);
        Player.Play(1);
        Assert.NotNull(Player.Find("Sound_0/btn_Play"));
        Player.World.Device.Online = true;
        Tap("Sound_0");
        Assert.NotNull(Player.Find("Sound_0/btn_Pause"));
    }

    [Fact]
    public void A_message_that_is_damaged_is_not_blamed_on_the_internet_and_no_percentage_stays_behind()
    {
        Player.World.Device.Online = true;
        byte[] zip = SlowStore.Zip(["Speech_0.ogg"], [1, 2, 3]);
        string folder = SlowStore.Write(Path.Combine(game.Folder, "store"), ("speechfounder", zip));
        File.WriteAllBytes(Path.Combine(folder, "speechfounder.zip"), zip[..^5]);
        PackStore.Instance.Source = new FarFolder(folder);
        Open("SettingScreen");
        Player.Tap("Sound_0");
        Player.Play(1.5);
        Assert.Equal(("CommonPopup", LocaleManager.Instance.GetTextFromID("ui_language_failed")), (Player.Top, Player.Find("Message")!.Get<Label>()!.Text));
        Player.Key(Key.Escape);
        Player.Play(1);

        var road = new TaskCompletionSource();
        PackStore.Instance.Source = new FarFolder { Road = road.Task };
        Tap("Sound_0", 0.5);
        Assert.NotNull(Player.Find("Sound_0/DownloadProgress"));
        Tap("Btn_Settings");
        Tap("Btn_Home");
        Assert.Null(Player.Find("Sound_0/DownloadProgress"));
        Assert.NotNull(Player.Find("Sound_0/btn_Play"));
        road.SetResult();
        Player.Play(1);
    }

    [Fact]
    public void A_message_that_fails_after_the_page_was_left_disturbs_nobody_at_home()
    {
        Player.World.Device.Online = true;
        var road = new TaskCompletionSource();
        PackStore.Instance.Source = new FarFolder { Road = road.Task };
        Open("SettingScreen");
        Tap("Sound_0", 0.5);
        Player.Key(Key.Escape);
        Player.Play(1);
        road.SetException(new IOException("the line is dead"));
        Player.Play(1);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void Ways_to_help_are_there_where_they_lead_somewhere()
    {
        Open("SettingScreen");
        Assert.Null(Player.Find("btnPrintable"));
        StackManager.Instance.Close();
        game.GiveAddresses();
        Player.World.Device.Online = true;
        Open("SettingScreen");
        // The second time they also ask for stars.
        Player.Play(1);
        Assert.Equal("StarForGame", Player.Top);
        Player.Key(Key.Escape);
        Player.Play(1);
        Tap("btnPrintable");
        Assert.Equal(["open https://huebloom.example/printables"], Player.System.Asked);
    }

    [Theory]
    [InlineData("IN", "RateForGame")]
    [InlineData("DE", "StarForGame")]
    public void A_review_that_is_due_is_asked_for_in_India_and_elsewhere_the_stars_lead_to_it(string country, string screen)
    {
        game.GiveAddresses();
        Player.World.Device.Country = country;
        Player.World.Keys.Set("ShouldShowNativeReview", 1);
        Player.World.Keys.Set("SettingPanelLaunchCount", 1);
        Open("SettingScreen");
        Player.Play(2);
        Assert.Equal(screen, Player.Top);
    }
}
