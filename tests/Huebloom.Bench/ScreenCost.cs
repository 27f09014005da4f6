using System.Diagnostics;
using Huebloom.Desktop;
using Huebloom.Drive;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Bench;

/// <summary>What a frame of one screen costs at rest, beside a bare loop that paints the same images in the same places.</summary>
internal sealed record ScreenCost(string Screen, int Pictures, double Frame, double Play, double Bare, long Bytes)
{
    private const double Settle = 6;
    private const int Frames = 240;

    public static ScreenCost Measure(string screen, GameWindow window, string dataFolder)
    {
        var options = Options.Read(["--data", dataFolder, "--seed", "1", "--screen", screen]) with { Width = window.Width, Height = window.Height };
        using var player = new Player(options);
        var world = player.World;
        player.Play(Settle);
        Action<SKCanvas> draw = world.Draw;
        void Whole()
        {
            world.Step();
            window.Paint(draw);
        }
        double frame = Milliseconds(Whole);
        double play = Milliseconds(world.Step);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++) Whole();
        long bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Frames;

        using var recorder = new SKPictureRecorder();
        world.Draw(recorder.BeginRecording(SKRect.Create(window.Width, window.Height)));
        using var images = recorder.EndRecording();
        return new ScreenCost(screen, world.Scene.Count, frame, play, Milliseconds(() => window.Paint(canvas => canvas.DrawPicture(images))), bytes);
    }

    /// <summary>The middle of many frames, after some to warm up.</summary>
    private static double Milliseconds(Action turn)
    {
        var times = new double[Frames];
        for (int i = -30; i < Frames; i++)
        {
            long begin = Stopwatch.GetTimestamp();
            turn();
            if (i >= 0) times[i] = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[Frames / 2];
    }
}
