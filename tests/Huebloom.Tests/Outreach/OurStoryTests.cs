using Huebloom.Drive;
using Huebloom.Engine;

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
        StackManager.Instance.SpawnUIScreen("OurStory_Video");
        Player.Play(0.5);
    }

    private void Tap(string name)
    {
        Player.Tap(name);
        Player.Play(0.6);
    }

    [Fact]
    public void It_begins_by_itself_waits_when_told_and_can_be_seen_again()
    {
        Open();
        Assert.False(AudioManager.Instance.MusicStatus);
        Player.Play(10);
        Tap("btn_AllScreen");
        Tap("btn_Pause");
        double time = Film.Time;
        Assert.True(Film.IsPaused);
        Assert.InRange(time, 10, 12);
        Player.Play(5);
        Assert.Equal(time, Film.Time);
        Tap("btn_Play");
        Assert.InRange(Film.Time, time + 0.5, time + 0.7);
        Player.Play(Film.Length);
        Assert.Equal((false, Film.Length), (Film.IsPlaying, Film.Time));
        Tap("btn_Replay");
        Assert.True(Film.IsPlaying);
        Assert.InRange(Film.Time, 0.4, 0.7);
        Tap("Btn-Close");
        Assert.Equal(("MainScreen", true), (Player.Top, AudioManager.Instance.MusicStatus));
    }

    [Fact]
    public void Its_sound_is_as_long_as_its_pictures()
    {
        Open();
        Assert.Equal(Film.Length, Film.Node.Get<AudioSource>()!.Clip!.Length, 0.05);
    }
}
