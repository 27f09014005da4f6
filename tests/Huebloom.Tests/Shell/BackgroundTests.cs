/*
 * Plays a game through TestGame and checks what the layers behind it do as menus, screen size,
 * boards and pictures change. xUnit makes a new object for each test and each row of data, so a
 * game starts at home anew and Dispose ends it. The tests act through the static instances of
 * GameUIController and BackgroundMove, let time pass with Player.Play and then read the nodes.
 * Where no Play stands between a call and its check, the change must be there when the call
 * returns.
 */
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Shell;

/// <summary>What is seen behind the games.</summary>
public sealed class BackgroundTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    private static GameUIController Ui => GameUIController.Instance;

    private static BackgroundMove Background => BackgroundMove.instance!;

    private static RawImage Ground => Background.Node.Below("Ground")!.Get<RawImage>()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_landscape_stands_under_either_sky_and_goes_with_it()
    {
        bool IsSeen() => Player.Find("Landscape") != null;
        Assert.False(IsSeen());
        Ui.DisableMainMenu(true);
        Assert.True(IsSeen());
        Ui.EnableMainMenu();
        Assert.False(IsSeen());
        Ui.DisableMainMenuForNewMode(true, "");
        Assert.True(IsSeen());

        // Among the clouds the sky stays.
        Background.GameBackgroundEnableStatus(false);
        Assert.False(IsSeen());
        Assert.NotNull(Player.Find("GamePlayBg_Revamp/Img-Sky"));
        Background.GameBackgroundEnableStatus(true);
        Assert.True(IsSeen());

        // A game that brings a whole world hides the sky, and home shows it again.
        Ui.GamePlayNewBG.Child("Img-Sky")!.Active = false;
        // Only the sky was switched off, so the landscape has to follow it without being told.
        Assert.False(IsSeen());
        Ui.EnableMainMenu();
        // Nothing here switches Img-Sky on again, so going home and entering a mode must do it, or
        // the landscape stays away.
        Ui.DisableMainMenuForNewMode(true, "");
        Assert.True(IsSeen());
    }

    [Theory]
    [InlineData(1775, 1000, 1)]
    [InlineData(2220, 1000, 1.445f)]
    [InlineData(2700, 1000, 1.775f)]
    [InlineData(1024, 768, 0.7f)]
    [InlineData(1500, 1000, 0.725f)]
    public void Long_screens_show_more_of_the_landscape_and_none_distorts_it(int width, int height, float widths)
    {
        Player.World.Device.Resize(width, height);
        Player.Play(0.1);
        Assert.Equal(widths, Ground.WindowSize.X, 0.002f);
        float screen = Background.Node.Size.X;
        Assert.Equal(screen, Ground.Node.Size.X, 0.1f);
        // The screen holds this many widths of a 1600 by 900 picture, so one width is screen /
        // widths and the height follows from it. With 1.445 widths the ground is 0.5625 / 1.445 =
        // 0.39 of the screen's width high.
        Assert.Equal(screen / widths * 900 / 1600, Ground.Node.Size.Y, 1f);
        Assert.Equal(1, Background.Node.Below("Sun")!.Get<RawImage>()!.WindowSize.X);
    }

    [Fact]
    public void The_next_board_lets_near_things_pass_by_faster_than_far_ones()
    {
        Ui.DisableMainMenu(true);
        Player.Play(1);
        float Place(string layer) => Background.Node.Below(layer)!.Get<RawImage>()!.WindowAt.X;
        var before = (Hills: Place("Hills"), Trees: Place("Trees"));
        Player.Play(1);
        // Time alone must not move the layers; only MoveBackground may.
        Assert.Equal(before, (Place("Hills"), Place("Trees")));
        Background.MoveBackground();
        Player.Play(3);
        // The hills must go on by at least 0.05 and the trees by at least 0.1 more than the hills.
        Assert.InRange(Place("Hills") - before.Hills, 0.05f, Place("Trees") - before.Trees - 0.1f);
        // The ground may only come to rest on a whole number of picture widths.
        Assert.Equal(0, Ground.WindowAt.X % 1, 0.001f);
    }

    [Fact]
    public void Another_picture_takes_the_place_of_the_landscape_over_its_floor_and_gives_it_back()
    {
        Ui.DisableMainMenuForNewMode(true, "FillTheColorMode");
        var (picture, floor) = (Player.World.Pictures.Get("places/home"), Player.World.Pictures.Get("ui/row"));
        Player.World.Device.Resize(1400, 1050);
        Player.Play(0.1);
        Background.ReplaceBackgroundTexture(picture, floor);
        var raw = Player.Find("Scenery/RawImage")!.Get<RawImage>()!;
        Assert.Equal((picture, floor), (raw.Picture, Player.Find("Scenery/Floor")!.Get<Image>()!.Picture));
        Assert.Equal(-0.144f, raw.WindowAt.Y, 0.002f);
        Assert.Null(Player.Find("Landscape"));
        Background.ReplaceBackgroundTexture(null, null);
        // The same RawImage is read as before, so its shift must be undone along with the picture.
        Assert.Equal(0, raw.WindowAt.Y);
        Assert.NotNull(Player.Find("Landscape"));
        Assert.Null(Player.Find("Scenery/Floor"));
    }

    [Fact]
    public void A_butterfly_comes_by_head_first_and_goes_again()
    {
        Ui.DisableMainMenu(true);
        var butterfly = Player.Find("Scenery/Butterfly")!;
        // Seen means inside a box of 1136 by 640 around zero, half of it to either side.
        bool IsSeen() => Math.Abs(butterfly.X) < 568 && Math.Abs(butterfly.Y) < 320;
        Assert.False(IsSeen());
        Assert.True(Player.PlayUntil(IsSeen, 15));
        Player.Play(1);
        var before = butterfly.ScreenPosition;
        Player.Play(0.1);
        var way = System.Numerics.Vector2.Normalize(butterfly.ScreenPosition - before);
        // The butterfly's own upward direction, taken to the screen, is where its head points.
        var ahead = System.Numerics.Vector2.Normalize(butterfly.ToScreen(new(0, 1)) - butterfly.ScreenPosition);
        // Both vectors have length one, so 0.8 allows about 37 degrees between flight and head.
        Assert.True(System.Numerics.Vector2.Dot(way, ahead) > 0.8f);
        Assert.True(Player.PlayUntil(() => !IsSeen(), 15));
    }
}
