using System.Globalization;
using Huebloom.Desktop;
using Huebloom.Engine;

namespace Huebloom.Tests.Desktop;

/// <summary>What lies between the person's computer and the game: time, fingers, language.</summary>
public sealed class WindowTests
{
    [Theory]
    [InlineData(60)]
    [InlineData(59.94)]
    [InlineData(60.1)]
    public void A_screen_of_sixty_pictures_a_second_shows_one_frame_each_time(double hertz)
    {
        var pace = new Pace();
        var shake = new Random(1);
        for (double picture = 1, last = 0; picture < 10_000; picture++)
        {
            double now = (picture + shake.NextDouble() * 0.1) / hertz;
            Assert.Equal(1, pace.FramesDue(now - last));
            last = now;
        }
    }

    [Theory]
    [InlineData(30)]
    [InlineData(75)]
    [InlineData(144)]
    [InlineData(1000)]
    public void The_game_runs_at_the_same_speed_on_every_screen(int hertz)
    {
        var pace = new Pace();
        int frames = 0;
        for (int picture = 0; picture < hertz * 60; picture++) frames += pace.FramesDue(1.0 / hertz);
        Assert.InRange(frames, 3600 * 0.99, 3600 * 1.01);
    }

    [Fact]
    public void After_a_hiccup_five_frames_are_caught_up_and_the_rest_is_left_out()
    {
        var pace = new Pace();
        Assert.Equal(5, pace.FramesDue(3));
        Assert.Equal(0, pace.FramesDue(0));
        Assert.Equal(1, pace.FramesDue(1 / 60.0));
    }

    [Fact]
    public void Mouse_and_fingers_share_their_numbers_and_losing_the_window_ends_them()
    {
        using var playground = new Playground();
        var fingers = new Fingers(playground.World.Input);
        fingers.Press(71, 10, 10);
        fingers.Press(Fingers.Mouse, 20, 20);
        fingers.Press(72, 30, 30);
        fingers.Move(99, 0, 0);
        Assert.Equal("0 Began, 1 Began, 2 Began", Touches());

        fingers.Release(71);
        Assert.Equal("0 Ended, 1 Held, 2 Held", Touches());

        fingers.Press(73, 10, 10);
        Assert.Equal("0 Began, 1 Held, 2 Held", Touches());

        fingers.Release(72);
        fingers.Press(74, 10, 10);
        fingers.Release(74);
        Assert.Equal("0 Held, 1 Held, 2 Ended, 2 Began", Touches());
        Assert.Equal("0 Held, 1 Held, 2 Ended", Touches());

        fingers.Press(Fingers.Mouse, 20, 20); // its release was never told
        Assert.Equal("0 Held, 1 Cancelled, 1 Began", Touches());

        fingers.CancelAll();
        playground.World.Device.Focus(false);
        Assert.Equal("0 Cancelled, 1 Cancelled", Touches());
        Assert.Equal("", Touches());

        string Touches()
        {
            playground.World.Step();
            return string.Join(", ", playground.World.Input.Touches.OrderBy(touch => touch.Finger).Select(touch => $"{touch.Finger} {touch.Phase}"));
        }
    }

    [Theory]
    [InlineData("", "English")]
    [InlineData("de-AT", "German")]
    [InlineData("nb-NO", "Norwegian")]
    [InlineData("zh-CN", "ChineseSimplified")]
    [InlineData("zh-Hant-TW", "ChineseTraditional")]
    [InlineData("sr-Latn-RS", "Serbian")]
    public void The_systems_language_has_an_English_name(string culture, string name) =>
        Assert.StartsWith(name, Computer.NameOf(CultureInfo.GetCultureInfo(culture)));

    [Fact]
    public void Only_one_game_at_a_time_has_a_folder_of_children()
    {
        string folder = Directory.CreateTempSubdirectory("huebloom-").FullName;
        Assert.True(OneGame.TryHold(folder, out var first));
        Assert.False(OneGame.TryHold(folder, out _));
        first!.Dispose();
        Assert.True(OneGame.TryHold(folder, out var next));
        next!.Dispose();
        Assert.Empty(Directory.GetFiles(folder));
        string file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");
        Assert.True(OneGame.TryHold(Path.Combine(file, "no folder"), out _));
        Directory.Delete(folder, recursive: true);
    }
}
