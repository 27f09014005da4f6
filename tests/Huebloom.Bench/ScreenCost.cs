using System.Diagnostics;
using Huebloom.Desktop;
using Huebloom.Drive;
using Huebloom.Engine;
using SkiaSharp;
using static SDL.SDL3;

namespace Huebloom.Bench;

/// <summary>
/// What one screen costs: its longest frame while it opens over the home screen, and its frames at rest, beside a bare loop that paints
/// the same images in the same places.
/// </summary>
internal sealed record ScreenCost(int Pictures, double Opening, double Frame, double Play, double Bare, long Bytes)
{
    private const int Settle = 360;
    private const int Frames = 240;
    private const int FramesOfTouch = 4;

    /// <summary>The buttons that lead there from home.</summary>
    private static readonly Dictionary<string, string[]> Ways = new()
    {
        ["PipkinRoomRewamp"] = ["PipkinRoom"],
        ["NewActivityVx"] = ["PipkinRoom", "Door-Garden"],
        ["Showcase"] = ["Btn-ShowCase"],
        ["OurStory_Video"] = ["WhyFree", "Btn_OurStory", "VideoContainer"],
    };

    private static readonly TimeSpan Pace = TimeSpan.FromSeconds(1 / 60.0);

    public static unsafe ScreenCost Measure(Player player, GameWindow window, string screen)
    {
        var world = player.World;
        Action<SKCanvas> draw = world.Draw;
        var finish = (delegate* unmanaged<void>)SDL_GL_GetProcAddress("glFinish");
        void Whole()
        {
            world.Step();
            Memory.NextFrame();
            Paint(draw);
        }
        void Paint(Action<SKCanvas> what)
        {
            window.Paint(what);
            if (finish != null) finish();
        }
        // Home has said by then how things work.
        player.Play(30);
        // As the ways there do.
        if (screen == nameof(SelectLanguagePopup)) SelectLanguagePopup.Prepare();
        string[] way = Ways.GetValueOrDefault(screen, []);
        foreach (string button in way.SkipLast(1))
        {
            player.Tap(button);
            player.Play(10);
        }
        Longest(Settle, Whole);
        if (way.Length > 0) player.Press(player.Find(way[^1])!.Centre);
        else StackManager.Instance.CallLater(() => Open(screen), 0);
        double touched = Longest(FramesOfTouch, Whole);
        player.Release();
        // Until every picture is kept in the size in which it is shown; what moves is painted otherwise than what rests.
        double opening = Math.Max(touched, Longest(Settle, Whole));
        using var recorder = new SKPictureRecorder();
        world.Draw(recorder.BeginRecording(SKRect.Create(window.Width, window.Height)));
        using var images = recorder.EndRecording();
        double[] costs = Milliseconds(Whole, world.Step, () => Paint(canvas => canvas.DrawPicture(images)));
        return new ScreenCost(world.Scene.Count, opening, costs[0], costs[1], costs[2], BytesOf(Whole));
    }

    /// <summary>A game as its card does, behind the leaves; anything else at once.</summary>
    private static void Open(string screen)
    {
        if (HomeGame.All.FirstOrDefault(game => game.Screen == screen) is { } game) MainScreen.Instance.Play(game);
        else StackManager.Instance.SpawnUIScreen(screen);
    }

    /// <summary>At the pace at which a player sees them: meanwhile other threads paint what comes next.</summary>
    private static double Longest(int frames, Action turn)
    {
        double longest = 0;
        for (int frame = 0; frame < frames; frame++)
        {
            long begin = Stopwatch.GetTimestamp();
            turn();
            var took = Stopwatch.GetElapsedTime(begin);
            longest = Math.Max(longest, took.TotalMilliseconds);
            if (took < Pace) Thread.Sleep(Pace - took);
        }
        return longest;
    }

    /// <summary>Of the middle frame of many: now and then something begins, such as a wave of Pipkin's paw, and takes some.</summary>
    private static long BytesOf(Action turn)
    {
        long[] bytes = new long[Frames];
        for (int i = 0; i < Frames; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            turn();
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return bytes.Order().ElementAt(Frames / 2);
    }

    /// <summary>The middle of many turns. They take turns, so that a busy machine is unfair to none.</summary>
    private static double[] Milliseconds(params Action[] turns)
    {
        double[][] times = [.. turns.Select(_ => new double[Frames])];
        for (int frame = 0; frame < Frames; frame++)
        {
            for (int i = 0; i < turns.Length; i++)
            {
                long begin = Stopwatch.GetTimestamp();
                turns[i]();
                times[i][frame] = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
            }
        }
        return [.. times.Select(each => each.Order().ElementAt(Frames / 2))];
    }
}
