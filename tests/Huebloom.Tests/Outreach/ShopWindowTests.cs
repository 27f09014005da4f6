using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.Content;
using Huebloom.Tests.GrownUps;

namespace Huebloom.Tests.Outreach;

/// <summary>What leads to the makers' other things: there where there is such a page, and only for grown-ups.</summary>
public sealed class ShopWindowTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private void Tap(string name, double wait = 1)
    {
        Assert.True(Player.Tap(name) != null, $"{name} can't be touched");
        Player.Play(wait);
    }

    [Theory]
    [InlineData("AppsContent", "apps-star", "apps/star")]
    [InlineData("YoutubeContent", "videos", "videos")]
    [InlineData("ShopContent", "books-bedtime", "books/bedtime")]
    [InlineData("ShopContent", "shirts", "shirts")]
    [InlineData("WoodenToyContent", "toys", "toys")]
    public void Every_way_out_begins_at_the_gate(string page, string thing, string address)
    {
        Player.World.Device.Country = "US";
        game.GiveAddresses("apps/star", "books/bedtime");
        Player.Play(0.1);
        Tap("Btn-Friends", 1.5);
        Assert.Equal("ShopPopUp", Player.Top);
        var tabs = Player.Find("TopPanel")!.Get<Tabs>()!;
        tabs.Choose(Array.FindIndex(tabs.Pages, each => each.Name == page));
        Player.Play(0.5);
        Tap(thing);
        Assert.Equal("GrownUpScreen", Player.Top);
        Player.Key(Key.Escape);
        Player.Play(3);
        Assert.Equal(("ShopPopUp", 0), (Player.Top, Player.System.Asked.Count));
        Tap(thing);
        Gate.Pass(Player);
        Player.Play(3);
        Assert.Equal([$"open https://huebloom.example/{address}"], Player.System.Asked);
        Tap("Btn-Close");
        Assert.Equal(("MainScreen", 1), (Player.Top, MainScreen.Instance.Node.Alpha));
    }

    [Theory]
    [InlineData("US", "EN", "Btn_Apps Btn_Youtube Btn_Books Btn_WoodenToys")]
    [InlineData("US", "DE", "Btn_Apps Btn_Youtube Btn_Books")]
    [InlineData("DE", "EN", "Btn_Apps Btn_Youtube")]
    public void A_tab_is_there_where_its_things_are_sold(string country, string language, string tabs)
    {
        Player.World.Device.Country = country;
        LocaleManager.Instance.ChangeLocale(language);
        game.GiveAddresses();
        StackManager.Instance.SpawnUIScreen("ShopPopUp");
        Player.Play(1);
        Assert.Equal(tabs, string.Join(' ', Player.Find("TopPanel")!.Children.Where(tab => tab.Active).Select(tab => tab.Name)));
    }

    [Theory]
    [InlineData("DE", true)]
    [InlineData("AR", false)]
    public void The_first_thing_lies_where_one_begins_to_read(string language, bool isLeft)
    {
        LocaleManager.Instance.ChangeLocale(language);
        game.GiveAddresses("apps/star");
        StackManager.Instance.SpawnUIScreen("ShopPopUp");
        Player.Play(1);
        Assert.Equal(isLeft, Player.Find("apps")!.Centre.X < Player.Find("apps-star")!.Centre.X);
    }

    [Fact]
    public void An_app_leads_to_its_page_for_this_computer()
    {
        string here = Addresses.SystemHere, other = here == "mac" ? "linux" : "mac";
        game.GiveAddresses("apps/star", $"apps/Star/{here}", $"apps/moon/{other}", $"apps/sun/{other}", "apps/sun");
        Assert.Equal(["apps", "apps/star", "apps/sun"], SpotAdsController.lstSpotAdsDisplay.Select(app => app.Name));
        Assert.Equal((true, false), (SpotAdsController.OpenApplicationInDevice("apps/STAR"), SpotAdsController.OpenApplicationInDevice("apps/moon")));
        Assert.Equal([$"open https://huebloom.example/apps/Star/{here}"], Player.System.Asked);

        // Where all of them are for other computers, nothing speaks of apps.
        string file = Path.Combine(game.Folder, "addresses.tsv");
        File.WriteAllLines(file, ["name\taddress", $"apps/moon/{other}\thttps://huebloom.example"]);
        Addresses.ReadFrom(file);
        Assert.False(Addresses.Has("apps"));
    }

    [Fact]
    public void What_can_not_be_opened_gets_no_button()
    {
        string file = Path.Combine(game.Folder, "addresses.tsv");
        File.WriteAllLines(file, ["name\taddress", "videos\tfile:///etc/passwd", "follow\twww.huebloom.example", "messages\thttp://huebloom.example", "sharing\thttp://huebloom.example"]);
        Addresses.ReadFrom(file);
        Assert.Equal("sharing", string.Join(' ', new[] { "videos", "follow", "messages", "sharing" }.Where(Addresses.Has)));
    }

    [Fact]
    public void The_friends_button_goes_where_its_window_would_be_empty()
    {
        string file = Path.Combine(game.Folder, "addresses.tsv");
        Player.World.Device.Country = "US";
        File.WriteAllLines(file, ["name\taddress", "toys\thttps://huebloom.example/toys"]);
        Addresses.ReadFrom(file);
        foreach (var (language, isThere) in new[] { ("EN", true), ("DE", false), ("EN", true) })
        {
            LocaleManager.Instance.ChangeLocale(language);
            Assert.Equal(isThere, Player.Find("Btn-Friends") != null);
        }
    }

    [Fact]
    public void Without_addresses_no_button_at_home_leads_to_an_empty_page()
    {
        Assert.Equal((null, null, null), (Player.Find("Btn-Friends"), Player.Find("MoreApps"), Player.Find("Btn-Videos")));
    }

    [Fact]
    public void The_button_for_more_apps_opens_their_page()
    {
        game.GiveAddresses("apps/star");
        Player.Play(0.1);
        Tap("MoreApps");
        Gate.Pass(Player);
        Player.Play(1.5);
        Assert.Equal(ScreenList.ParentApps, Setting_Panel_New.Instance!.currentActiveScreen);
        Tap("apps-star");
        Assert.Equal(["open https://huebloom.example/apps/star"], Player.System.Asked);
    }

    [Fact]
    public void Apps_whose_pictures_are_far_away_ask_for_the_network()
    {
        game.GiveAddresses();
        PackStore.Instance.Source = new FarFolder();
        StackManager.Instance.SpawnUIScreen("SettingScreen");
        Player.Play(1);
        Tap("Btn_ParentApps");
        Assert.NotNull(Player.Find("ParentContent/NoInternet"));
        Tap("Btn_Home");
        Player.World.Device.Online = true;
        Tap("Btn_ParentApps");
        Assert.NotNull(Player.Find("apps"));
    }

    [Fact]
    public void Every_row_that_is_shown_has_its_name_and_picture()
    {
        string[][] rows = [.. File.ReadLines(Player.World.Content.Find("resources/DataFiles/Addresses", ".tsv")!).Skip(1).Select(line => line.Split('\t'))];
        Assert.All(rows, row => Assert.Equal("", row[1]));
        Assert.All(rows.Where(row => row[0] is "videos" or "toys" or "books" or "shirts" or "apps"), row =>
        {
            Assert.NotEqual("", LocaleManager.Instance.GetTextFromID(row[3]));
            Assert.Equal(Path.GetFileName(row[4]), Player.World.Pictures.Get(row[4])?.Name, ignoreCase: true);
        });
    }
}
