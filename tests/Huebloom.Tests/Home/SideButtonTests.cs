using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Home;

/// <summary>The buttons around the games, and what the home screen does by itself.</summary>
public sealed class SideButtonTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    private static MainScreen Home => MainScreen.Instance;

    public SideButtonTests()
    {
        game.GiveAddresses();
        Home.CheckMainScreenBtnOnOFF();
        Player.Play(0.1);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Btn-Setting", ScreenToOpen.Home)]
    [InlineData("MoreApps", ScreenToOpen.MoreApps)]
    [InlineData("ChangeLanguage", ScreenToOpen.SelectLangugage)]
    [InlineData("Worksheet-Button", ScreenToOpen.worksheet)]
    [InlineData("Btn-Videos", ScreenToOpen.HomeYoutube)]
    public void Grown_ups_buttons_lead_to_one_gate_however_often_any_is_pressed(string button, ScreenToOpen target)
    {
        Player.Tap(button);
        Player.Tap(button);
        Player.Play(0.2);
        Player.Tap("Btn-Setting");
        Player.Play(1.2);
        Assert.Equal(("GrownUpScreen", target), (Player.Top, ConstantData._ScreenToOpen.Value));
        StackManager.Instance.Close();
        Assert.Equal("MainScreen", Player.Top);
    }

    [Theory]
    [InlineData("PipkinRoom")]
    [InlineData("Btn-ShowCase")]
    [InlineData("Btn-Friends")]
    [InlineData("WhyFree")]
    public void Every_button_leads_somewhere_and_Escape_leads_home(string button)
    {
        Player.Tap(button);
        Player.Tap(button);
        Player.Play(1.6);
        Assert.NotEqual("MainScreen", Player.Top);
        Player.Key(Key.Escape);
        Player.Play(0.6);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void A_game_that_is_chosen_calls_off_what_another_button_was_about_to_open()
    {
        Player.Tap("WhyFree");
        // Any other lock that ends sooner opens the input again.
        InputController.Instance.DisableInputForDelay(0.1f);
        Player.Play(0.2);
        Home.Play(HomeGame.All.First(game => game.Name == "MatchShape"));
        Player.Play(3);
        Assert.Equal("Mode3-MatchTheShape", Player.Top);
        Assert.Null(Player.Find("ForParents"));
    }

    [Fact]
    public void At_the_second_start_a_hand_taps_on_the_settings_until_a_door_is_opened()
    {
        var places = new HashSet<float>();
        game.Restart("--offline");
        Assert.True(Player.PlayUntil(() => Player.Find("SettingScreenHandClick") != null, 10));
        for (int look = 0; look < 5; look++)
        {
            places.Add(Player.Find("SettingScreenHandClick/hand_click/hand")!.Centre.Y);
            Player.Play(0.3);
        }
        Assert.InRange(places.Count, 3, 5);
        Player.Tap("Btn-Fun");
        Player.Play(1.1);
        Home.CallingCharcterAnimation();
        Assert.Null(Player.Find("SettingScreenHandClick"));
    }

    [Fact]
    public void Each_child_sees_the_buttons_that_grown_ups_allow_it()
    {
        foreach (var (button, key) in new[] { ("MoreApps", "IsMoreAppBtn"), ("WhyFree", "IsOurStoryBtn"), ("PipkinRoom", "IsPipkinBtn"), ("Btn-Friends", "IsShopBtn"), ("Btn-Videos", "IsYouTubebtn") })
        {
            Assert.NotNull(Player.Find(button));
            UserDataManager.Instance.SetPrefsValue(key, "1");
            ConstantData.Instance.CheckToggleStatus();
            Assert.Null(Player.Find(button));
        }
        UserDataManager.Instance.CreateNewUserXML("Ben");
        UserContainEdit.LetPlay("Ben", isFromStart: false);
        Assert.NotNull(Player.Find("PipkinRoom"));
    }

    [Fact]
    public void The_collection_has_news_until_stickers_and_certificates_were_seen()
    {
        Assert.NotNull(Player.Find("Btn-ShowCase/badge_animation"));
        UserDataManager.Instance.SetPrefsValue("isCertificateOpen", "1");
        Home.ShowNews();
        Assert.Null(Player.Find("Btn-ShowCase/badge_animation"));
        Player.World.Keys.Set("Sticker_Event", 0);
        Home.ShowNews();
        Assert.NotNull(Player.Find("Btn-ShowCase/badge_animation"));
    }

    [Fact]
    public void A_store_event_opens_the_view_of_its_game_and_may_begin_it()
    {
        Home.OpenStoreEvent("chocolateday");
        Assert.Equal(GamePlayButtonStatus.Shapes, Home.currentGamePlayButtonStatus);
        Player.Play(1.1);
        Assert.Equal("SuperMarketMode", Player.Top);
        StackManager.Instance.LoadMainMenuFromGameplay();
        StackManager.Instance.Close();
        Home.OpenStoreEvent("hammermode");
        Player.Play(2);
        Assert.Equal("MainScreen", Player.Top);
        Assert.NotNull(Player.Find("Btn-HammerColorMode/Icons/AlertIcon"));
        Home.OpenStoreEvent("no such event");
        Assert.Equal(GamePlayButtonStatus.Colors, Home.currentGamePlayButtonStatus);
        Home.OpenStoreEvent("slidegarden");
        Assert.Equal("PipkinRoomRewamp", Player.Top);
    }

    [Fact]
    public void A_store_event_opens_nothing_that_grown_ups_have_hidden()
    {
        foreach (string key in new[] { "isFishColorMode", "isHammerColorMode", "IsPipkinBtn" }) UserDataManager.Instance.SetPrefsValue(key, "1");
        ConstantData.Instance.CheckToggleStatus();
        foreach (string name in new[] { "fishingmode", "hammermode", "slidegarden" })
        {
            Home.OpenStoreEvent(name);
            Player.Play(2);
            Assert.Equal(("MainScreen", GamePlayButtonStatus.Home), (Player.Top, Home.currentGamePlayButtonStatus));
        }
    }

    [Fact]
    public void One_hand_at_a_time_points_at_something()
    {
        Home.Node.Below("SettingScreenHandClick")!.Active = true;
        StackManager.Instance.SpawnUIScreen("CertificateGotMaskPopup");
        Player.Play(1);
        Assert.Single(Player.World.Root.AllBelow<Image>(hiddenToo: false), image => image.Node.Name == "hand");
    }

    [Fact]
    public void Only_the_games_own_pages_are_opened_in_the_browser()
    {
        foreach (string page in new[] { "file:///etc/passwd", "https://elsewhere.example/", "", Addresses.Of("toys") })
        {
            Home.OpenShop(page);
            Player.Play(0.4);
        }
        Assert.Equal(["open https://huebloom.example/toys"], Player.System.Asked);
    }

    [Fact]
    public void Buttons_that_lead_to_no_page_are_not_there()
    {
        game.Restart("--offline");
        Player.Play(4);
        Assert.Equal((null, null), (Player.Find("Btn-Videos"), Player.Find("MoreApps")));
    }
}
