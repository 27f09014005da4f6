/*
 * Plays the opening screen in a test game and checks how it gives way to the home screen. The key
 * IsShowCharIntroOnLaunch picks the way in: 1 for the friends' dance with the filling bar, 0 for
 * the logo alone. Whatever a start depends on has to be stored before it, so the tests set keys,
 * sound or language first and then restart into the opening screen. Play moves the time on, and
 * Text reads the labels by name.
 */
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Content;

/// <summary>The first seconds of the game, with and without the friends' dance.</summary>
public sealed class LoadingScreenTests : IDisposable
{
    private readonly TestGame game = new("--screen", Options.Opening);

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A missing node and a missing label both read as empty, so a test can ask before the label is
    /// there.
    /// </summary>
    private string Text(string name) => Player.Find(name)?.Get<Label>()?.Text ?? "";

    /// <summary>
    /// The key is stored first so that the new start finds it. The short Play then gives the new
    /// screen time to show its labels.
    /// </summary>
    private void Restart(string key, string value)
    {
        Player.World.Keys.Set(key, value);
        game.Restart("--screen", Options.Opening);
        Player.Play(0.1);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void The_friends_dance_while_the_bar_fills_then_the_home_screen_comes_once(int seed)
    {
        game.Restart("--screen", Options.Opening, "--seed", $"{seed}");
        int homes = 0;
        // Added after the restart, so that it listens to the seeded game.
        StackManager.OnScreenStatusUpdatedEvent.Add((_, screen) => homes += screen == "MainScreen" ? 1 : 0);
        Player.Play(1.6);
        Assert.Equal(("Loading...", ""), (Text("txtLoadingScreen"), Text("txtPercentage")));
        var shown = new List<int>();
        // The limit of 12 seconds turns a bar that gets stuck into a failed check instead of an
        // endless loop.
        while (Player.Top == Options.Opening && Player.Seconds < 12)
        {
            // "45%" becomes 45. An empty label is passed over, because int.Parse would throw on
            // it.
            if (Text("txtPercentage").TrimEnd('%') is { Length: > 0 } percent) shown.Add(int.Parse(percent));
            Player.Play(1 / 60.0);
        }
        Assert.Equal("MainScreen", Player.Top);
        Assert.Equal((0, 100), (shown[0], shown[^1]));
        // A list that equals its sorted self never falls: 0, 0, 1 passes, 0, 2, 1 does not.
        Assert.Equal(shown.Order(), shown);
        Player.Play(10);
        Assert.Equal(1, homes);
        Assert.Null(Player.Find("Loading"));
        Assert.True(File.Exists(Path.Combine(game.Folder, "Child 1.xml")) && File.Exists(Path.Combine(game.Folder, "UserData.xml")));
    }

    [Fact]
    public void A_child_alone_comes_home_also_at_the_very_first_start()
    {
        using var first = TestGame.FirstStart("--screen", Options.Opening);
        first.Player.Play(41);
        Assert.Equal("MainScreen", first.Player.Top);
    }

    [Fact]
    public void Without_the_friends_the_logo_opens_the_game()
    {
        Restart("IsShowCharIntroOnLaunch", "0");
        Assert.True(Player.PlayUntil(() => Player.Top == "MainScreen", 2.6));
        Assert.Equal(["children-laugh", "next-board", "home"], Player.World.Speakers.TakeHeard().Select(heard => heard.Clip));
        // The fallback is 1, so a key that got lost would fail here as well.
        Assert.Equal(0, Player.World.Keys.GetInt("IsShowCharIntroOnLaunch", 1));
    }

    [Fact]
    public void A_child_whose_music_and_sound_are_off_hears_nothing_from_the_first_second()
    {
        Player.PlayUntil(() => Player.Top == "MainScreen", 12);
        AudioManager.Instance.SetMusicStatus(false);
        AudioManager.Instance.SetSoundStatus(false);
        foreach (string intro in new[] { "1", "0" })
        {
            Restart("IsShowCharIntroOnLaunch", intro);
            Player.Play(15);
            Assert.Empty(Player.World.Speakers.TakeHeard());
        }
    }

    [Fact]
    public void The_caption_speaks_the_language_of_the_last_time_before_any_text_is_read()
    {
        Player.PlayUntil(() => Player.Top == "MainScreen", 12);
        LocaleManager.Instance.ChangeLocale("HI");
        // Taken while the chosen language is in use, to compare with what the next start shows
        // after a tenth of a second.
        string caption = LocaleManager.Instance.GetTextFromID("txtloading");
        Restart("IsShowCharIntroOnLaunch", "1");
        Assert.Equal((caption, LocaleManager.Instance.currentLocale.LanguageFont), (Text("txtLoadingScreen"), Player.Find("txtLoadingScreen")!.Get<Label>()!.Font));
    }

    [Fact]
    public void The_meadow_fills_every_window_and_the_friends_keep_their_size()
    {
        Player.Play(4);
        var before = Player.Find("Pipkin")!.Matrix;
        foreach (var (width, height) in new[] { (2400, 1080), (600, 1000), (1280, 720) })
        {
            Player.World.Device.Resize(width, height);
            Player.Play(0.1);
            // Of these windows only 600 by 1000 is taller than wide, so only there must the
            // viewport's height fall below 1.
            Assert.Equal(height > width, Player.World.Device.Viewport.Height < 1);
            var (meadow, window) = (Player.Find("Hills")!, Player.World.Root.Size);
            Assert.True(meadow.Size.X >= window.X - 0.1f && meadow.Size.Y >= window.Y - 0.1f, $"{meadow.Size} in {window}");
        }
        Assert.Equal(before, Player.Find("Pipkin")!.Matrix);
    }
}
