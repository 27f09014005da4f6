using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Outreach;

/// <summary>The screen with everything else from the makers: what it remembers from one start to the next.</summary>
public sealed class MoreAppsTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private void Open()
    {
        Player.World.Device.Country = "US";
        game.GiveAddresses("books/bedtime", "books/picnic", "shirts/cap");
        StackManager.Instance.SpawnUIScreen("MoreAppsNew");
        Player.Play(0.9);
    }

    private void Tap(string name, double wait = 0.9)
    {
        Assert.True(Player.Tap(name) != null, $"{name} can't be touched");
        Player.Play(wait);
    }

    private void StartAgain()
    {
        game.Restart("--offline");
        Assert.True(Player.PlayUntil(() => InputController.canInput && Player.Top == "MainScreen", 10));
    }

    [Fact]
    public void The_shop_is_new_again_three_starts_after_it_was_looked_at()
    {
        var seen = new List<bool>();
        for (int start = 1; start <= 4; start++)
        {
            Open();
            seen.Add(Player.Find("Btn-ShopScreen/badge_animation") != null);
            if (start == 1) Tap("Btn-ShopScreen", 0.5);
            StartAgain();
        }
        Assert.Equal([true, false, false, true], seen);
    }

    [Fact]
    public void A_thing_of_the_shop_leads_outside_after_a_question_and_friends_may_be_told()
    {
        Open();
        Tap("Btn-ShopScreen", 4);
        Assert.Equal("WayToSupportShare", Player.Top);
        Tap("Btn_Share");
        Assert.Contains(Player.System.Asked, asked => asked.EndsWith("https://huebloom.example/sharing"));
        Player.System.Asked.Clear();
        Tap("CommonPopup/Content/Btn-Close");
        Tap("WayToSupportShare/Content/Btn-Close");
        Tap("Shelf/Things/Content/books-bedtime");
        Tap("Btn_ShopOnAmazon");
        Assert.Equal(["open https://huebloom.example/books/bedtime"], Player.System.Asked);
        Assert.Equal("MoreAppsNew", Player.Top);
    }

    [Fact]
    public void Two_banners_take_turns_ten_starts_apart_and_then_there_are_no_more()
    {
        var banners = new List<string>();
        for (int start = 1; start <= 35; start++)
        {
            Player.World.Keys.Set(ShopController.Launches, start);
            Open();
            Player.Play(2.5);
            if (Player.Top != "MoreAppsNew") banners.Add($"{start} {Player.Top}");
            while (Player.Top != "MainScreen") StackManager.Instance.Close();
        }
        Assert.Equal(["2 ShopScreenBanner1", "12 ShopScreenBanner2"], banners);
    }

    [Fact]
    public void Rows_turn_by_themselves()
    {
        Open();
        var row = Player.Find("ShopRow/Things")!.Get<PagedList>()!;
        Assert.True(Player.PlayUntil(() => row.Page == 1, 6));
        Assert.True(Player.PlayUntil(() => row.Page == 0, 6));
    }
}
