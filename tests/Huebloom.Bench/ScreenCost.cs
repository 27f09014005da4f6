using System.Diagnostics;
using Huebloom.Desktop;
using Huebloom.Drive;
using Huebloom.Engine;
using SkiaSharp;
using static SDL.SDL3;

namespace Huebloom.Bench;

/// <summary>What a frame of one screen costs at rest, beside a bare loop that paints the same images in the same places.</summary>
internal sealed record ScreenCost(int Pictures, double Frame, double Play, double Bare, long Bytes)
{
    private const double Settle = 6;
    private const int Frames = 240;

    public static unsafe ScreenCost Measure(Player player, GameWindow window)
    {
        var world = player.World;
        Action<SKCanvas> draw = world.Draw;
        var finish = (delegate* unmanaged<void>)SDL_GL_GetProcAddress("glFinish");
        void Whole()
        {
            world.Step();
            Paint(draw);
        }
        void Paint(Action<SKCanvas> what)
        {
            window.Paint(what);
            if (finish != null) finish();
        }
        // Until every picture is kept in the size in which it is shown; what moves is painted otherwise than what rests.
        for (int frame = 0; frame < Settle * 60; frame++) Whole();
        using var recorder = new SKPictureRecorder();
        world.Draw(recorder.BeginRecording(SKRect.Create(window.Width, window.Height)));
        using var images = recorder.EndRecording();
        double[] costs = Milliseconds(Whole, world.Step, () => Paint(canvas => canvas.DrawPicture(images)));
        return new ScreenCost(world.Scene.Count, costs[0], costs[1], costs[2], BytesOf(Whole));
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
