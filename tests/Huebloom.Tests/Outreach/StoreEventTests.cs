using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Outreach;

/// <summary>Whoever follows a link to something new finds it open at home.</summary>
public sealed class StoreEventTests
{
    [Theory]
    [InlineData("--event", "newstamps")]
    [InlineData("huebloom:?event=newstamps=now")]
    public void New_stamps_are_shown_once(params string[] options)
    {
        using var game = new TestGame(["--offline", .. options]);
        var player = game.Player;
        Assert.True(player.PlayUntil(() => player.Top == "Showcase", 10));
        Assert.Equal(ShowCaseTab.Stamps, TabClickManager_StickerShowCase.Instance!.CurrentSelectedTAB);
        player.Play(2);
        player.Key(Key.Escape);
        player.Play(5);
        Assert.Equal("MainScreen", player.Top);
    }

    [Fact]
    public void Who_follows_a_link_while_the_game_is_open_sees_it_when_home_is_in_front()
    {
        using var game = TestGame.AtHome();
        var player = game.Player;
        StoreEventManager.onDeepLinkActivated("event=newstamps");
        Assert.True(player.PlayUntil(() => player.Top == "Showcase", 3));
        StoreEventManager.onDeepLinkActivated("event=slidegarden");
        player.Play(3);
        Assert.Equal("Showcase", player.Top);
        player.Key(Key.Escape);
        Assert.True(player.PlayUntil(() => player.Top == "PipkinRoomRewamp", 5));
    }

    [Fact]
    public void A_familys_first_help_comes_first()
    {
        using var game = TestGame.FirstStart("--offline", "--event", "newstamps");
        var player = game.Player;
        Assert.True(player.PlayUntil(() => player.Top == "OnBoardingHelpPopup", 5));
        Assert.True(player.PlayUntil(() => player.Top != "OnBoardingHelpPopup", 35));
        Assert.True(player.PlayUntil(() => player.Top == "Showcase", 5));
    }

    [Fact]
    public void The_garden_is_new_again_and_an_unknown_event_is_nothing()
    {
        using var game = new TestGame("--offline", "--event", "slidegarden");
        game.Player.World.Keys.Set("ISPipkinGardenOpen", 1);
        Assert.True(game.Player.PlayUntil(() => game.Player.Top == "PipkinRoomRewamp", 10));
        Assert.Equal(0, game.Player.World.Keys.GetInt("ISPipkinGardenOpen"));
        game.Restart("--offline", "--event", "something");
        game.Player.Play(8);
        Assert.Equal("MainScreen", game.Player.Top);
    }
}
