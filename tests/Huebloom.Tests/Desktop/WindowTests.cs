using System.Collections.Concurrent;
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

    [Fact]
    public void A_thing_in_the_hand_stays_under_the_finger_when_the_window_changes_its_size()
    {
        using var playground = new Playground();
        var (input, device) = (playground.World.Input, playground.World.Device);
        var fingers = new Fingers(input);
        fingers.Press(Fingers.Mouse, 320, 180);
        playground.World.Step();
        var before = input.Touches.Single().Position;

        device.Resize(device.Width * 2, device.Height * 2);
        fingers.Stretch(2, 2);
        playground.World.Step();
        Assert.Equal(before, input.Touches.Single().Position);
        Assert.Equal(TouchPhase.Held, input.Touches.Single().Phase);
    }

    [Theory]
    [InlineData(1280, 720, 2, 1280, 720)]
    [InlineData(1920, 1080, 4, 1920, 1080)]
    [InlineData(3840, 2160, 1, 1032, 580)]
    public void Without_a_graphics_card_very_fine_screens_are_painted_smaller_in_the_same_shape(int width, int height, int cores, int wide, int high) =>
        Assert.Equal((wide, high), PlainPaper.SizeFor(width, height, cores));

    [Theory]
    [InlineData("window 1000x700", false, 1000)]
    [InlineData("full 1000x700", true, 1000)]
    [InlineData("large 1000x700", false, 1000)]
    [InlineData("window 0x700", true, 1280)]
    [InlineData("nonsense", true, 1280)]
    public void The_game_opens_as_the_family_left_it(string kept, bool fills, int width)
    {
        string folder = Directory.CreateTempSubdirectory("huebloom-").FullName;
        var usual = new WindowHabit(true, 1280, 720);
        Assert.Equal(usual, WindowHabit.Read(folder, usual));
        File.WriteAllText(Path.Combine(folder, "window.txt"), kept);
        var habit = WindowHabit.Read(folder, usual);
        Assert.Equal((fills, width), (habit.Fills, habit.Width));
        Directory.Delete(folder, recursive: true);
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
        using var links = new BlockingCollection<string>();
        OneGame.HearKnocks(folder, links.Add);
        foreach (string link in new[] { "", "event=newstamps", "" })
        {
            // On a busy computer the door opens late.
            Assert.True(SpinWait.SpinUntil(() => OneGame.Knock(folder, link), TimeSpan.FromSeconds(10)));
            Assert.True(links.TryTake(out string? heard, TimeSpan.FromSeconds(10)));
            Assert.Equal(link, heard);
        }
        OneGame.RemoveDoor(folder);
        first!.Dispose();
        Assert.True(OneGame.TryHold(folder, out var next));
        next!.Dispose();
        Assert.Empty(Directory.GetFiles(folder));
        string file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");
        Assert.True(OneGame.TryHold(Path.Combine(file, "no folder"), out _));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task A_game_that_starts_while_the_last_one_ends_still_keeps_what_is_won()
    {
        string folder = Directory.CreateTempSubdirectory("huebloom-").FullName;
        for (int i = 0; i < 100; i++)
        {
            Assert.True(OneGame.TryHold(folder, out var last));
            var end = Task.Run(last!.Dispose);
            FileStream? next;
            while (!OneGame.TryHold(folder, out next)) { }
            Assert.NotNull(next);
            await end;
            next.Dispose();
        }
        Directory.Delete(folder, recursive: true);
    }
}
