/*
 * Checks which track BgmusicChange plays, how loud it is, and how the child's switches for music
 * and sound act on it. Requests fade from one track to the next, so the tests ask, play on for
 * some seconds and then compare Now, the pair of track and volume. Other sounds are judged by the
 * record of the speakers, which is emptied before the part that counts.
 */
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Shell;

/// <summary>The music in the background, and the child's switches for it and all other sound.</summary>
public sealed class MusicTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    /// <summary>
    /// Home's own music needs time to reach full volume, from which the tests start.
    /// </summary>
    public MusicTests() => Player.Play(4);

    private Player Player => game.Player;

    private static BgmusicChange Music => BgmusicChange.instance!;

    /// <summary>
    /// A fade may end a hair beside its goal, so the volume is rounded to two places.
    /// </summary>
    private static (string? Track, float Volume) Now => (Music.BgSource.Clip?.Name, MathF.Round(Music.BgSource.Volume, 2));

    public void Dispose() => game.Dispose();

    [Fact]
    public void Each_place_has_its_track_and_its_loudness()
    {
        Assert.Equal(("home", 1f), Now);
        var ui = GameUIController.Instance;
        (Action Ask, string Track, float Volume)[] places =
        [
            (Music.startGamePlayMusic, "play", 0.7f),
            (() => Music.TaskComplete(), "complete-2", 1),
            (() => Music.TaskComplete(true), "complete-1", 1),
            (Music.ToyStickerBgMusic, "rewards", 0.8f),
            (Music.StartPlayAgain, "home", 0.8f),
            (() => ui.DisableMainMenu(true), "home", 0.8f),
            (Music.StartPlayAgain, "play", 0.7f),
            (() => Music.TaskComplete(), "complete-2", 1),
            (() => (BgmusicChange.DoFadeBg.Value, _) = (true, HomeGame.Find("CarMode")!.Open()), "car", 0.7f),
            (() => Music.TaskComplete(), "complete-2", 0.3f),
            (() => Music.TaskComplete(), "complete-2", 1),
            (() => HomeGame.Find("MatchTheColorMode")!.Open(), "play", 0.7f),
            (() => Music.TaskComplete(), "complete-3", 1),
            (StackManager.Instance.LoadMainMenuFromGameplay, "home", 1),
            (Music.MainMenuMusic, "home", 1),
        ];
        // The places form one walk whose order matters. StartPlayAgain gives home at 0.8 after the
        // rewards but play at 0.7 after DisableMainMenu, and TaskComplete is at 0.3 just once,
        // right after the car game opened with DoFadeBg set.
        foreach (var (ask, track, volume) in places)
        {
            ask();
            Player.Play(2.7);
            Assert.Equal((track, volume), Now);
            Assert.True(Music.BgSource.IsPlaying);
        }
    }

    [Fact]
    public void The_last_request_wins_and_a_change_under_way_still_happens()
    {
        Music.startGamePlayMusic();
        Player.Play(0.5);
        // This comes in the middle of the change to play: the new volume holds, but the track must
        // still change.
        Music.FadeTo(0.5f, 0.4f);
        Player.Play(3);
        Assert.Equal(("play", 0.5f), Now);
        Music.ToyStickerBgMusic();
        // After 0.2 seconds the change to the rewards is still under way, so the later request for
        // home has to replace it.
        Player.Play(0.2);
        Music.MainMenuMusic();
        Player.Play(3);
        Assert.Equal(("home", 1f), Now);
    }

    [Fact]
    public void Without_music_no_track_changes_and_it_comes_back_from_its_start()
    {
        var audio = AudioManager.Instance;
        audio.SetMusicStatus(false);
        Assert.False(Music.BgSource.IsPlaying);
        // Requests made while the music is off are dropped, not kept for later: home is still the
        // track when it is switched on.
        Music.startGamePlayMusic();
        Music.TaskComplete();
        Music.ToyStickerBgMusic();
        Player.Play(3);
        Assert.Equal(("home", 1f), Now);
        audio.SetMusicStatus(true);
        Assert.True(Music.BgSource is { IsPlaying: true, Time: < 0.1f });
        Player.Play(1);
        // As for the next child, who likes music, too.
        audio.SetMusicStatus(true);
        // Switching on what is already on must not start the track anew; after the second played
        // above, a restart would show a time near zero.
        Assert.True(Music.BgSource is { IsPlaying: true, Time: > 0.9f });
    }

    /// <summary>
    /// A row without track names gives an empty array, so nothing at all may be heard on that
    /// screen.
    /// </summary>
    [Theory]
    [InlineData("Mode3-MatchTheShape", "play")]
    [InlineData("NewActivityVx", "garden")]
    [InlineData("PipkinRoomRewamp")]
    [InlineData("Intro_Family")]
    public void Without_sound_a_screen_is_silent_but_for_the_music(string screen, params string[] music)
    {
        AudioManager.Instance.SetSoundStatus(false);
        Player.World.Speakers.TakeHeard();
        StackManager.Instance.SpawnUIScreen(screen);
        // The play track is asked for here, whereas the garden track has to come from its screen.
        if (music is ["play"]) Music.startGamePlayMusic();
        Player.Play(12);
        // The whole sequence is compared, so a track started twice would fail as well.
        Assert.Equal(music, Player.World.Speakers.TakeHeard().Select(heard => heard.Clip));
    }

    [Fact]
    public void A_story_silences_the_music_only_for_its_time()
    {
        var audio = AudioManager.Instance;
        // The story must leave the child's switch as it is: music that was off before stays off
        // when the story ends.
        foreach (bool wanted in new[] { true, false })
        {
            audio.SetMusicStatus(wanted);
            audio.StopBackgroundMusicinOurStory();
            Assert.False(Music.BgSource.IsPlaying);
            audio.StartBackgroundMusicinOurStory();
            Assert.Equal((wanted, wanted), (audio.MusicStatus, Music.BgSource.IsPlaying));
        }
    }

    [Fact]
    public void A_child_finds_its_switches_again()
    {
        AudioManager.Instance.SetSoundStatus(false);
        // The sound can be off after the restart only if it was stored, and the music still being
        // on shows that the two switches are kept apart.
        game.Restart("--offline");
        Player.Play(1);
        Assert.Equal((true, false), (AudioManager.Instance.MusicStatus, AudioManager.Instance.SoundStatus));
    }
}
