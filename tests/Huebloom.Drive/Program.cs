using Huebloom;
using Huebloom.Drive;

if (args.Contains("--help")) Console.WriteLine(Driver.Help);
if (Options.ReadOrAnswer(args, out int status) is not { } options) return status;
if (args.Contains("--data")) return Play(options);
// Every run is a new family's first one, and leaves nothing behind.
var folder = Directory.CreateTempSubdirectory("huebloom-");
try { return Play(options with { DataFolder = folder.FullName }); }
finally { folder.Delete(recursive: true); }

static int Play(Options options)
{
    const string Home = "MainScreen";
    using var player = new Player(options, log: line => { if (line.Level != Huebloom.Engine.LogLevel.Info) Console.Error.WriteLine(line.Text); });
    if (!options.Gallery && player.Top == Home && options.Screen != Options.Opening && !options.Screen.Equals(Home, StringComparison.OrdinalIgnoreCase))
    {
        Console.Error.WriteLine($"There is no screen {options.Screen}");
        return 2;
    }
    var driver = new Driver(player);
    bool allWell = true;
    while (Console.ReadLine() is { } line)
    {
        if (line.Trim() is "" or ['#', ..]) continue;
        string answer = driver.Do(line.Trim());
        Console.WriteLine(answer);
        allWell &= answer.StartsWith("ok");
    }
    return allWell ? 0 : 1;
}
