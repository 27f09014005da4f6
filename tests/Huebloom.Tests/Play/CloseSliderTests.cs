using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Play;

public sealed class CloseSliderTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly Player player;

    public CloseSliderTests()
    {
        player = game.Player;
        TinyGame.Begin(player);
    }

    public void Dispose() => game.Dispose();

    private (Vector2 Handle, Vector2 Whole) Way()
    {
        var area = player.Find("Handle Slide Area")!;
        return (player.Find("Handle")!.Centre, new Vector2(area.Size.X, 0));
    }

    [Theory]
    [InlineData(0.94f, false)]
    [InlineData(0.96f, true)]
    public void Only_a_paw_pulled_to_the_end_leads_home(float part, bool leads)
    {
        var (handle, whole) = Way();
        player.Drag(handle, handle + whole * part, 0.4);
        player.Play(1);
        Assert.Equal(leads ? "MainScreen" : "Mode3-MatchTheShape", player.Top);
        Assert.Equal(leads, player.Find("MainScreen") != null);
        Assert.Equal(handle, player.Find("Handle")?.Centre ?? handle);
    }

    [Fact]
    public void While_the_paw_is_held_a_hand_shows_the_way_and_the_board_rests()
    {
        player.Press(Way().Handle);
        player.Play(0.5);
        Assert.True(ConstantData.isClosePressed);
        Assert.All(["HandImage", "Background", "CloseTargetImage", "BlackBackGround"], part => Assert.NotNull(player.Find(part)));
        player.World.Device.Pause(true);
        player.World.Device.Pause(false);
        player.Play(0.1);
        Assert.False(ConstantData.isClosePressed);
        Assert.All(["HandImage", "Background", "CloseTargetImage", "BlackBackGround"], part => Assert.Null(player.Find(part)));
        Assert.Equal("Mode3-MatchTheShape", player.Top);
    }

    [Fact]
    public void A_tap_on_the_paw_shows_for_a_while_where_it_leads_and_the_game_goes_on()
    {
        player.Tap(Way().Handle);
        player.Play(2.8);
        Assert.All(["HandImage", "Background", "CloseTargetImage"], part => Assert.NotNull(player.Find(part)));
        Assert.Null(player.Find("BlackBackGround"));
        Assert.True(InputController.canInput && !ConstantData.isClosePressed);
        player.Drag(Way().Handle, Way().Handle + Way().Whole / 2, 1);
        Assert.Null(player.Find("Background"));
        player.Tap(Way().Handle);
        player.Play(3.2);
        Assert.Null(player.Find("Background"));
    }

    [Fact]
    public void Arrow_keys_pull_the_paw_too_and_left_alone_it_goes_back()
    {
        var handle = Way().Handle;
        player.World.Selection.Select(player.Find("Slider")!.Get<Slider>());
        for (int press = 0; press < 5; press++) player.Key(Key.Right);
        Assert.NotNull(player.Find("CloseTargetImage"));
        player.Play(2.1);
        Assert.Equal(handle, player.Find("Handle")!.Centre);
        Assert.Null(player.Find("CloseTargetImage"));
        for (int press = 0; press < 10; press++) player.Key(Key.Right);
        player.Play(1.5);
        Assert.True(MainScreen.Instance.Node.Shown);
    }
}
