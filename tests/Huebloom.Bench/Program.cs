using System.Diagnostics;
using System.Globalization;
using Huebloom;
using Huebloom.Bench;
using Huebloom.Desktop;
using Huebloom.Drive;
using SDL;
using static SDL.SDL3;

const int Heaviest = 5;
string data = Directory.CreateTempSubdirectory("huebloom-bench-").FullName;
try
{
    if (args is [_, "games", var number] && double.TryParse(number, CultureInfo.InvariantCulture, out double minutes))
    {
        MeasureGames(minutes);
    }
    else if (args is [var program])
    {
        MeasureGames(minutes: 10);
        MeasureStart(program);
        MeasureScreens(HeaviestScreens());
    }
    else if (Array.Find(args[1..], name => !AllScreens().Contains(name)) is { } stranger)
    {
        Console.Error.WriteLine($"There is no screen {stranger}");
        return 2;
    }
    else
    {
        MeasureScreens(args[1..]);
    }
    return 0;
}
finally { Directory.Delete(data, recursive: true); }

void MeasureStart(string program)
{
    var start = RealStart.Measure(program, data);
    Row("start to the first picture", $"{start.FirstPicture:0.00} s", "at most 0.7");
    Row("start without the opening", $"{start.Home:0.00} s", "");
    Row("memory on the home screen", $"{start.Megabytes:0} MB", "under 200");
    var watch = Stopwatch.StartNew();
    using (var player = Open("MainScreen")) player.Play(600);
    Row("headless, times real time", $"{600 / watch.Elapsed.TotalSeconds:0}", "at least 100");
    Console.WriteLine();
}

void MeasureGames(double minutes)
{
    Memory.KeepLittle();
    SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
    using var window = GameWindow.TryOpen("Huebloom", new WindowHabit(Fills: false, 1280, 720)) ?? throw new InvalidOperationException($"No window: {SDL_GetError()}");
    using var player = new Player(Options.Read(["--data", Path.Combine(data, "games"), "--seed", "1", "--size", "1280x720", "--screen", "MainScreen"]), isHeard: true);
    Row("memory after all games", $"{Tour.Megabytes(player, window, minutes):0} MB", "under 180");
}

void Row(string what, string value, string aim) => Console.WriteLine($"{what,-28}{value,12}    {aim}");

void MeasureScreens(IEnumerable<string> screens)
{
    SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
    using var window = GameWindow.TryOpen("Huebloom", new WindowHabit(Fills: false, 1280, 720)) ?? throw new InvalidOperationException($"No window: {SDL_GetError()}");
    SDL_GL_SetSwapInterval(0);
    Console.WriteLine($"{"at rest, 1280 x 720",-28}{"pictures",9}{"opening ms",12}{"frame ms",10}{"playing",9}{"bare loop",11}{"times",7}{"bytes",8}");
    foreach (string screen in screens)
    {
        using var player = Open("MainScreen");
        var cost = ScreenCost.Measure(player, window, screen);
        Console.WriteLine($"{screen,-28}{cost.Pictures,9}{cost.Opening,12:0.0}{cost.Frame,10:0.00}{cost.Play,9:0.000}{cost.Bare,11:0.00}{cost.Frame / cost.Bare,7:0.00}{cost.Bytes,8}");
    }
}

// The home screen and those that show the most pictures at once.
IEnumerable<string> HeaviestScreens() =>
    AllScreens().Skip(1).Order().OrderByDescending(Pictures).Take(Heaviest).Prepend("MainScreen");

IEnumerable<string> AllScreens() =>
    Directory.GetFiles(Path.Combine(Options.FindContent(), "resources/Prefabs/UIscreens"), "*.xml").Select(file => Path.GetFileNameWithoutExtension(file)).Prepend("MainScreen");

int Pictures(string screen)
{
    using var player = Open(screen);
    player.Play(3);
    return player.World.Scene.Count;
}

Player Open(string screen) => new(Options.Read(["--data", data, "--seed", "1", "--size", "1280x720", "--screen", screen]));
