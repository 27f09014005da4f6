using System.Diagnostics;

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
        var starts = Enumerable.Range(0, Starts).Select(_ => Once(program, dataFolder)).ToList();
        double Middle(Func<RealStart, double> value) => starts.Select(value).Order().ElementAt(Starts / 2);
        return new RealStart { FirstPicture = Middle(start => start.FirstPicture), Home = Middle(start => start.Home), Megabytes = Middle(start => start.Megabytes) };
    }

    private static RealStart Once(string program, string dataFolder)
    {
        var watch = Stopwatch.StartNew();
        using var game = Process.Start(new ProcessStartInfo(program, ["--data", dataFolder, "--seed", "1"]) { RedirectStandardError = true })!;
        using var tooLong = new Timer(_ => game.Kill(), null, Patience, Timeout.InfiniteTimeSpan);
        var start = new RealStart();
        while ((start.Home == 0 || start.FirstPicture == 0) && game.StandardError.ReadLine() is { } line)
        {
            if (line.EndsWith("The first picture is shown")) start.FirstPicture = watch.Elapsed.TotalSeconds;
            if (line.EndsWith("MainScreen is in front")) start.Home = watch.Elapsed.TotalSeconds;
        }
        if (start.Home == 0) throw new InvalidOperationException("The game does not come to its home screen");
        Thread.Sleep(1000);
        game.Refresh();
        start.Megabytes = game.WorkingSet64 / 1048576.0;
        game.Kill();
        game.WaitForExit();
        return start;
    }
}
