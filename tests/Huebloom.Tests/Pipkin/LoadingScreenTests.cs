using Huebloom.Drive;
using Huebloom.Engine;
using Huebloom.Tests.Play;
using SkiaSharp;

namespace Huebloom.Tests.Pipkin;

/// <summary>The leaves that hide how a game comes and goes.</summary>
public class LoadingScreenTests
{
    private static readonly SKColor Behind = new(255, 0, 255);

    private static bool IsSeenBehind(Player player)
    {
        using var picture = player.Picture();
        using var bitmap = SKBitmap.FromImage(picture);
        return bitmap.Pixels.Any(pixel => pixel is { Red: > 200, Green: < 90, Blue: > 200 });
    }

    [Theory]
    [InlineData("320x180")]
    [InlineData("256x192")]
    [InlineData("212x200")]
    [InlineData("400x180")]
    [InlineData("512x180")]
    public void Leaves_cover_the_whole_window_until_they_open(string size)
    {
        using var game = new TestGame("--size", size);
        var player = game.Player;
        player.Play(0.1);
        GameUIController.Instance.MainMenu.Active = false;
        player.World.Scene.Background = Behind;
        GameUIController.Instance.ShowLeaves();
        player.Play(0.4);
        for (double second = 0.4; second < 1.9; second += 0.3, player.Play(0.3)) Assert.False(IsSeenBehind(player), $"after {second:0.0} s");
        player.Play(0.4);
        Assert.True(IsSeenBehind(player));
        Assert.False(LoadingScreen_Vx.IsUp);
    }

    [Fact]
    public void Pipkin_plays_four_things_in_turn_and_each_landing_sounds_once()
    {
        using var game = new TestGame();
        var player = game.Player;
        player.Play(0.1);
        var acts = new List<string>();
        for (int start = 0; start < 4; start++)
        {
            player.World.Speakers.TakeHeard();
            GameUIController.Instance.ShowLeaves();
            acts.Add(player.Find("Pipkin_Vx")!.Get<Skeleton>()!.Player.Current!.Name);
            player.Play(0.5);
            var landings = player.World.Speakers.TakeHeard().Where(clip => clip.Source == "Pipkin_Vx");
            Assert.Single(landings);
            player.Play(1.8);
            Assert.Null(player.Find("Pipkin_Vx"));
            acts.Add(GoHome(player));
        }
        Assert.Equal(4, acts.Where((_, way) => way % 2 == 0).Distinct().Count());
        Assert.DoesNotContain(acts.Zip(acts.Skip(1)), pair => pair.First == pair.Second);
    }

    // The way home is no opening: it takes nothing away from the four.
    private static string GoHome(Player player)
    {
        GameUIController.Instance.MainMenu.Active = false;
        GameUIController.Instance.ShowLeaves();
        string act = player.Find("Pipkin_Vx")!.Get<Skeleton>()!.Player.Current!.Name;
        player.Play(2.3);
        GameUIController.Instance.MainMenu.Active = true;
        return act;
    }

    [Fact]
    public void A_second_change_begins_anew_and_games_wait_until_the_last_leaf_is_gone()
    {
        using var game = new TestGame();
        var player = game.Player;
        player.Play(0.1);
        int told = 0;
        LoadingScreen_Vx.GameStartEvent.Add(() => told++);
        GameUIController.Instance.ShowLeaves();
        player.Play(1.5);
        player.World.Speakers.TakeHeard();
        GameUIController.Instance.ShowLeaves();
        player.Play(0.5);
        Assert.Single(player.World.Speakers.TakeHeard(), clip => clip.Source == "Pipkin_Vx");
        player.Play(1.5);
        Assert.Equal((true, 0), (LoadingScreen_Vx.IsUp, told));
        player.Play(0.3);
        Assert.Equal((false, 1), (LoadingScreen_Vx.IsUp, told));
    }

    [Fact]
    public void Music_is_silent_behind_the_leaves_and_fits_the_place_that_they_open_on()
    {
        using var game = new TestGame();
        var player = game.Player;
        player.Play(0.5);
        TinyGame.Open();
        BgmusicChange.instance!.startGamePlayMusic();
        player.Play(2);
        var music = BgmusicChange.instance.BgSource;
        Assert.Equal((BgmusicChange.instance.GamePlayBg1, true), (music.Clip, music.IsPlaying));
        TestGame.SlideHome();
        player.Play(0.5);
        Assert.False(music.IsPlaying);
        player.Play(2);
        Assert.Equal((BgmusicChange.instance.Bg1, true), (music.Clip, music.IsPlaying));
    }
}
