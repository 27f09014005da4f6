using System.Diagnostics;
using Huebloom;

namespace Huebloom.Bench;

/// <summary>Starts the program as a person does and notes when it says that something can be seen.</summary>
internal sealed class RealStart
{
    private const int Starts = 5;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    public double FirstPicture { get; private set; }
    public double Home { get; private set; }
    public double Megabytes { get; private set; }

    /// <summary>The middle one of several starts; the first of all also pays for reading the files from the disk.</summary>
    public static RealStart Measure(string program, string dataFolder)
    {
        var openings = Enumerable.Range(0, Starts).Select(_ => Once(program, dataFolder, Options.Opening)).ToList();
        var homes = Enumerable.Range(0, Starts).Select(_ => Once(program, dataFolder, "MainScreen")).ToList();
        return new RealStart { FirstPicture = Middle(openings, start => start.FirstPicture), Home = Middle(homes, start => start.FirstPicture), Megabytes = Middle(homes, start => start.Megabytes) };
    }

    private static double Middle(List<RealStart> starts, Func<RealStart, double> value) => starts.Select(value).Order().ElementAt(Starts / 2);

    private static RealStart Once(string program, string dataFolder, string screen)
    {
        var watch = Stopwatch.StartNew();
        using var game = Process.Start(new ProcessStartInfo(program, ["--data", dataFolder, "--seed", "1", "--window", "--screen", screen]) { RedirectStandardError = true })!;
        using var tooLong = new Timer(_ => game.Kill(), null, Patience, Timeout.InfiniteTimeSpan);
        var start = new RealStart();
        while (start.FirstPicture == 0 && game.StandardError.ReadLine() is { } line)
            if (line.EndsWith("The first picture is shown")) start.FirstPicture = watch.Elapsed.TotalSeconds;
        if (start.FirstPicture == 0) throw new InvalidOperationException("The game shows nothing");
        Thread.Sleep(1000);
        game.Refresh();
        start.Megabytes = game.WorkingSet64 / 1048576.0;
        game.Kill();
        game.WaitForExit();
        return start;
    }
}
