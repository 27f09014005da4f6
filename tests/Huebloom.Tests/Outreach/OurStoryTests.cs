using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Outreach;

/// <summary>The film that tells parents why there is such a game.</summary>
public sealed class OurStoryTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    private VideoPlayer Film => Player.Find("thisVideoplayer")!.Get<VideoPlayer>()!;

    public void Dispose() => game.Dispose();

    private void Open()
    {
        OurStory_Video.Open();
        Player.Play(0.5);
    }

    private void Tap(string name)
    {
        Player.Tap(name);
        Player.Play(0.6);
    }

    [Fact]
    public void Its_first_picture_is_that_of_its_beginning()
    {
        OurStory_Video.Open();
        Assert.Equal((1, 0), (Player.Find("One")!.ShownAlpha, Player.Find("Five")!.ShownAlpha));
    }

    [Fact]
    public void It_begins_by_itself_waits_when_told_and_can_be_seen_again()
    {
        Open();
        Assert.False(AudioManager.Instance.MusicStatus);
        Player.Play(10);
        Assert.True(Player.System.IsKeptAwake);
        Player.World.Device.Pause(true);
        Assert.False(Player.System.IsKeptAwake);
        Player.World.Device.Pause(false);
        Assert.True(Player.System.IsKeptAwake);
        Tap("btn_AllScreen");
        Tap("btn_Pause");
        double time = Film.Time;
        Assert.True(Film.IsPaused);
        Assert.False(Player.System.IsKeptAwake);
        Assert.InRange(time, 10, 12);
        Player.Play(5);
        Assert.Equal(time, Film.Time);
        Tap("btn_Play");
        Assert.InRange(Film.Time, time + 0.5, time + 0.7);
        Player.Play(Film.Length);
        Assert.Equal((false, Film.Length, false), (Film.IsPlaying, Film.Time, Player.System.IsKeptAwake));
        Tap("btn_Replay");
        Assert.True(Film.IsPlaying);
        Assert.InRange(Film.Time, 0.4, 0.7);
        Tap("Btn-Close");
        Assert.Equal(("MainScreen", true), (Player.Top, AudioManager.Instance.MusicStatus));
    }

    [Fact]
    public void A_child_that_has_paused_it_gets_on_wherever_it_taps()
    {
        Open();
        Tap("btn_AllScreen");
        Tap("btn_Pause");
        Player.Tap(new Vector2(-300, 100));
        Player.Play(0.6);
        Assert.True(Film.IsPlaying);
        Player.Play(Film.Length);
        Assert.Equal("OurStory_Video", Player.Top);
        Player.Tap(new Vector2(-300, 100));
        Player.Play(0.6);
        Assert.Equal("MainScreen", Player.Top);
    }

    [Fact]
    public void Who_passes_it_on_sees_the_rest_later_and_with_keys_it_is_paused_at_once()
    {
        Open();
        Player.Play(16);
        Player.Tap("btnShare");
        Player.Play(0.6);
        Assert.True(Film.IsPaused);
        Assert.StartsWith("show", Player.System.Asked[^1]);
        StackManager.Instance.Close();
        Player.Play(0.6);
        Player.Key(Key.Tab);
        Player.Find("btn_Play")!.Get<Button>()!.Select();
        Player.Key(Key.Enter);
        Player.Play(0.6);
        Assert.True(Film.IsPlaying);
        Player.Key(Key.Enter);
        Player.Play(0.6);
        Assert.True(Film.IsPaused);
        Player.Key(Key.Escape);
        Player.Play(1);
        Assert.Equal(1, Player.World.Keys.GetInt("ShouldShowNativeReview"));
    }

    [Fact]
    public void Space_stops_and_starts_it_also_for_whoever_has_opened_it_with_the_mouse()
    {
        Open();
        foreach (bool isPaused in new[] { true, false, true })
        {
            Player.Key(Key.Space);
            Player.Play(0.6);
            Assert.Equal(isPaused, Film.IsPaused);
        }
    }

    [Fact]
    public void Its_pictures_are_given_back_when_it_is_closed()
    {
        using var surface = SKSurface.Create(new SKImageInfo(1280, 720));
        Draw();
        long atHome = Held();
        Open();
        Draw();
        Assert.InRange(Held(), atHome * 3, long.MaxValue);
        StackManager.Instance.Close();
        Draw();
        Assert.InRange(Held(), 0, atHome * 3 / 2);

        long Held() => Player.World.Pictures.Bytes + PuppetCast.Current.Bytes;

        void Draw()
        {
            for (int frame = 0; frame < 60; frame++)
            {
                Player.Play(1 / 60.0);
                Player.World.Draw(surface.Canvas);
            }
        }
    }

    [Fact]
    public void Its_sound_is_as_long_as_its_pictures()
    {
        Open();
        Assert.Equal(Film.Length, Film.Node.Get<AudioSource>()!.Clip!.Length, 0.05);
    }
}
