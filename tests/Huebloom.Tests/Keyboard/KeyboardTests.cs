using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.Play;

namespace Huebloom.Tests.Keyboard;

/// <summary>The game as someone plays it who never touches the mouse.</summary>
public sealed class KeyboardTests : IDisposable
{
    private readonly TestGame game = new("--screen", "QuitConformPopup");

    private Player Player => game.Player;

    private static bool IsOn => KeyboardNavigationController.isKeyBoardNavigation;

    private string Focus => Player.World.Selection.Current?.Node.Name ?? "";

    /// <summary>The name of what the frame lies around.</summary>
    private string Framed => Player.Find("HighlightImage") is { } frame && Vector2.Distance(frame.Centre, Player.World.Selection.Current!.Node.Centre) < 1 ? Focus : "";

    public void Dispose() => game.Dispose();

    private void Press(Key key, double wait = 0.8)
    {
        Player.Key(key);
        Player.Play(wait);
    }

    [Theory]
    [InlineData(Key.Left)]
    [InlineData(Key.Enter)]
    [InlineData(Key.Space)]
    public void The_first_key_takes_up_the_keyboard_and_a_finger_puts_it_down(Key first)
    {
        Player.Play(1);
        Press(Key.A);
        Assert.Equal((false, "", null), (IsOn, Focus, Player.Find("HighlightImage")));
        Press(first, 0.1);
        Assert.Equal((true, "Btn-No", "Btn-No"), (IsOn, Focus, Framed));
        Press(Key.Left);
        Assert.Equal("Btn-Yes", Framed);
        Press(Key.Right);

        Player.Tap(new Vector2(0, -300));
        Assert.Equal((false, "", null), (IsOn, Focus, Player.Find("HighlightImage")));
        Press(Key.Tab);
        Assert.Equal("Btn-No", Framed);
        Press(Key.Space, 1.5);
        Assert.Equal("KeyBoardIntialHelp", Player.Top);
    }

    [Fact]
    public void A_child_is_added_with_the_keyboard_alone()
    {
        Player.Play(1);
        StackManager.Instance.SpawnUIScreen("AddUpdateUserDetail");
        Player.Play(1);
        Press(Key.Down);
        Assert.Equal(("AddUpdateUserDetail", "Addbtn"), (Player.Top, Framed));
        Press(Key.Enter, 1);
        Assert.Equal(("AddUser", "InputField"), (Player.Top, Framed));
        Player.Type("Mia");
        Press(Key.Enter, 1.5);
        Assert.Equal(("AddUpdateUserDetail", "Mia", "Addbtn"), (Player.Top, UserDataManager.CurrentActiveFile, Framed));

        // With Tab and Escape, too: the focus is where it was when the screen comes back.
        Press(Key.Tab);
        Press(Key.Tab);
        Assert.Equal("Btn-Edit", Framed);
        Press(Key.Enter, 1);
        Press(Key.Tab);
        Assert.Equal("Btn-Confirm", Framed);
        Press(Key.Escape, 1.5);
        Assert.Equal(("AddUpdateUserDetail", "Btn-Edit"), (Player.Top, Framed));
    }

    [Fact]
    public void Arrows_in_a_text_only_move_the_caret_and_tab_leads_on_from_it()
    {
        Player.Play(1);
        StackManager.Instance.SpawnUIScreen("AddUser");
        Player.Play(1);
        Player.Type("Ma");
        foreach (var key in new[] { Key.Up, Key.Left, Key.Down }) Press(key, 0);
        Player.Type("i");
        Assert.Equal((false, "Mia"), (IsOn, Player.Find("InputField")!.Get<TextField>()!.Text));
        Press(Key.Tab);
        Assert.Equal((true, "Btn-Confirm"), (IsOn, Framed));
    }

    [Fact]
    public void The_frame_outlives_what_it_lies_around()
    {
        Player.Play(1);
        Press(Key.Down);
        Player.Find("QuitConformPopup/Content/Btn-No")!.Destroy();
        Player.Play(0.1);
        Assert.Null(Player.Find("HighlightImage"));
        Player.Play(0.7);
        Assert.Equal("Btn-Yes", Framed);
        Press(Key.Escape, 0.1);
        Assert.Null(Player.Find("HighlightImage"));
        // Home explains the keys first.
        Player.Play(1);
        Press(Key.A, 1);
        Assert.Equal(("MainScreen", "Btn-Colors"), (Player.Top, Framed));
    }

    [Fact]
    public void A_row_that_gets_the_focus_comes_into_view()
    {
        game.GiveAddresses();
        foreach (string name in "Ada Ben Cleo Dan Eva Finn Gus".Split(' ')) UserDataManager.Instance.CreateNewUserXML(name);
        Player.Play(1);
        StackManager.Instance.SpawnUIScreen("AddUpdateUserDetail");
        Player.Play(1);
        Press(Key.Tab);
        Assert.Equal("Addbtn", Framed);
        Press(Key.Tab);
        var window = Player.Find("List/ScrollView")!;
        for (int row = 0; row < 8; row++)
        {
            Assert.True(window.Contains(Player.World.Selection.Current!.Node.Centre), $"row {row}");
            Press(Key.Down, 0.4);
        }
        Assert.Equal("Addbtn", Framed);
        Press(Key.Up, 0.4);
        Assert.Equal("Child 1", Player.World.Selection.Current!.Node.Parent!.Name);
        string[] way = [.. Enumerable.Range(0, 4).Select(_ =>
        {
            Press(Key.Tab, 0.4);
            return Framed;
        })];
        Assert.Equal(["Btn-Delete", "Btn-Share", "Btn-Close", "Addbtn"], way);
    }

    [Theory]
    [InlineData("EN", Key.Right, Key.Left)]
    [InlineData("AR", Key.Left, Key.Right)]
    public void In_the_list_of_languages_keys_go_where_one_looks(string language, Key onward, Key back)
    {
        LocaleManager.Instance.ChangeLocale(language);
        Player.Play(1);
        StackManager.Instance.SpawnUIScreen("SelectLanguagePopup");
        Player.Play(1);
        Press(Key.Tab);
        Assert.Equal("btnContinue", Framed);
        // Up from the button stands the last row that is seen.
        Press(Key.Up);
        var window = Player.Find("ScrollParent")!;
        Assert.True(window.Contains(Player.World.Selection.Current!.Node.Centre));
        float height = Player.World.Selection.Current.Node.Centre.Y;
        Press(back);
        float before = Player.World.Selection.Current!.Node.Centre.X;
        Press(onward);
        var next = Player.World.Selection.Current!.Node.Centre;
        Assert.Equal((height, onward == Key.Right), (next.Y, next.X > before));
        for (int row = 0; row < 12 && Framed != "btnContinue"; row++) Press(Key.Down);
        Assert.Equal("btnContinue", Framed);
    }

    [Fact]
    public void The_keys_are_explained_once_at_home_when_the_first_help_is_over()
    {
        game.Restart();
        Player.World.Keys.Set("AppLaunchCountForHelp", 1);
        Player.Play(4);
        Press(Key.Right);
        Assert.Equal("MainScreen", Player.Top);
        Player.World.Keys.Set("AppLaunchCountForHelp", 3);
        Player.Tap(new Vector2(0, -300));
        Press(Key.Right);
        Assert.Equal("KeyBoardIntialHelp", Player.Top);
        Press(Key.Right, 1);
        Assert.Equal(("MainScreen", "Btn-Colors"), (Player.Top, Framed));
        Player.Tap(new Vector2(0, -300));
        Press(Key.Right);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void From_home_into_a_game_and_back_to_its_card()
    {
        game.Restart();
        Player.World.Keys.Set("AppLaunchCountForHelp", 3);
        Player.Play(4);
        Press(Key.Right);
        Press(Key.Escape, 1);
        Assert.Equal(("MainScreen", "Btn-Colors"), (Player.Top, Framed));
        Press(Key.Right);
        Press(Key.Enter, 1.5);
        Press(Key.Right);
        Press(Key.Down);
        string card = Framed;
        Press(Key.Enter, 3);
        Assert.NotNull(StackManager.Instance.PeekScreen()!.Get<PlayScreen>());
        Assert.Null(Player.Find("HighlightImage"));
        Assert.True(Player.PlayUntil(() => InputController.canInput, 10));
        Press(Key.Escape, 0.5);
        Press(Key.Escape, 3);
        Assert.Equal(("MainScreen", card), (Player.Top, Framed));

        // Also after a game that was played with the mouse.
        Press(Key.Enter, 3);
        Player.Tap(new Vector2(0, -300));
        Assert.True(Player.PlayUntil(() => InputController.canInput, 10));
        Press(Key.Escape, 0.5);
        Press(Key.Escape, 3);
        Assert.Equal(("MainScreen", card), (Player.Top, Framed));
    }

    [Fact]
    public void Tab_reads_the_home_screen_from_top_to_bottom_and_a_view_leads_back_to_its_door()
    {
        using var home = TestGame.AtHome();
        var player = home.Player;
        string Step(Key key, double wait = 0.1)
        {
            player.Key(key);
            player.Play(wait);
            return player.World.Selection.Current?.Node.Name ?? "";
        }
        player.World.Keys.Set("IsFirstTimeUserAdd", 1);
        MainScreen.Instance.CheckMainScreenBtnOnOFF();
        Step(Key.Right, 1);
        Step(Key.Right, 1);
        Assert.Equal("Btn-Shapes", Step(Key.Right));
        string[] cards = [.. HomeGame.All.Where(game => game.View == GamePlayButtonStatus.Shapes).Select(game => "Btn-" + game.Name)];
        Assert.Equal(cards[0], Step(Key.Enter, 1.5));
        string[] around = ["WhyFree", "UserNameLogo", "Btn-Wifi", "Worksheet-Button", "ChangeLanguage", "Btn-Setting", "HomeButton", "PipkinRoom", "Btn-ShowCase"];
        string[] expected = [.. cards[1..], .. around];
        Assert.Equal(expected, expected.Select(_ => Step(Key.Tab)));
        MainScreen.Instance.HomeButton.Get<Button>()!.Select();
        Assert.Equal("Btn-Shapes", Step(Key.Enter, 1.5));
        player.Find("UserNameLogo")!.Get<Selectable>()!.Select();
        Assert.Equal("WhyFree", Step(Key.Left));
    }

    [Fact]
    public void Keys_begin_on_the_open_tab()
    {
        Player.Play(1);
        TabClickManager_StickerShowCase.ShowCertificates();
        Player.Play(1);
        Press(Key.Enter);
        Assert.Equal("Btn-Certificate", Focus);
        StackManager.Instance.Close();
        StackManager.Instance.ReplaceScreen("SettingScreen");
        Player.Play(1);
        Player.Tap("Btn_Settings");
        Player.Play(1);
        Press(Key.Tab);
        Assert.Equal("Btn_Settings", Focus);
    }

    [Fact]
    public void Keys_alone_lead_from_home_into_every_screen_and_back()
    {
        using var started = TestGame.AtHome();
        var player = started.Player;
        player.Key(Key.Right);
        player.Play(1);
        player.Key(Key.Right);
        player.Play(1);
        foreach (string door in new[] { "", "Btn-Colors", "Btn-Shapes", "Btn-Fun" })
        {
            if (door != "") Enter(door, 1.5);
            foreach (var button in MainScreen.Instance.Node.AllBelow<Button>(hiddenToo: false).Where(each => each.Node.Name is not ("HomeButton" or "Btn-Colors" or "Btn-Shapes" or "Btn-Fun")).ToList())
            {
                string name = button.Node.Name;
                Enter(name, 2.5);
                Assert.True(player.Top != "MainScreen", $"{name} leads nowhere");
                Assert.True(player.PlayUntil(() => InputController.canInput, 10), $"{name} never lets the keys in");
                for (int escape = 0; escape < 3 && player.Top != "MainScreen"; escape++)
                {
                    player.Key(Key.Escape);
                    player.Play(1);
                }
                player.Play(2);
                Assert.Equal(("MainScreen", name), (player.Top, player.World.Selection.Current?.Node.Name));
            }
            if (door != "") Enter("HomeButton", 1.5);
        }

        void Enter(string name, double wait)
        {
            player.Find(name)!.Get<Button>()!.Select();
            player.Key(Key.Enter);
            player.Play(wait);
        }
    }

    [Theory]
    [InlineData("keys", Key.Enter)]
    [InlineData("keys, then a finger", Key.Space)]
    [InlineData("fingers", Key.Enter)]
    [InlineData("fingers, then keys", Key.Space)]
    public void Enter_and_Space_lead_on_when_a_board_is_done(string playedWith, Key key)
    {
        Player.Play(1);
        Press(Key.Escape, 1);
        if (playedWith.StartsWith("keys")) Press(Key.Right);
        var play = TinyGame.Open();
        Player.Play(1);
        if (playedWith.EndsWith("finger")) Player.Tap(new Vector2(0, 0));
        play.Finish();
        Player.Play(0.6);
        if (playedWith.EndsWith("then keys")) Press(Key.Right);
        if (playedWith.EndsWith("keys")) Assert.Equal("NextButton", Framed);
        Press(key, 2);
        Assert.Contains("next board", play.Told);
        Assert.Null(Player.Find("HighlightImage"));
    }

    [Fact]
    public void A_sign_tells_of_a_lost_connection_while_the_keyboard_is_used()
    {
        Player.Play(1);
        Player.World.Device.Online = false;
        Player.Play(10);
        Assert.Null(Player.Find("wifiObject"));
        Press(Key.Right, 4.1);
        // Home has a sign of its own.
        Assert.NotNull(Player.Find("Btn-Wifi/Warning"));
        Assert.Null(Player.Find("wifiObject"));
        MainScreen.Instance.Node.Active = false;
        Player.Play(0.1);
        Assert.NotNull(Player.Find("wifiObject/Warning"));
        Player.World.Device.Online = true;
        Player.Play(15);
        Assert.NotNull(Player.Find("wifiObject"));
        Assert.Null(Player.Find("wifiObject/Warning"));
        Player.Play(3);
        Assert.Null(Player.Find("wifiObject"));
    }
}
