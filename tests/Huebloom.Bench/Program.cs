using System.Diagnostics;
using Huebloom;
using Huebloom.Bench;
using Huebloom.Desktop;
using Huebloom.Drive;
using SDL;
using static SDL.SDL3;

const int Heaviest = 5;
string program = args[0], data = Directory.CreateTempSubdirectory("huebloom-bench-").FullName;
try
{
    var start = RealStart.Measure(program, data);
    Row("start to the first picture", $"{start.FirstPicture:0.00} s", "0.7");
    Row("start to the home screen", $"{start.Home:0.00} s", "");
    Row("memory on the home screen", $"{start.Megabytes:0} MB", "200");

    var watch = Stopwatch.StartNew();
    using (var player = new Player(Options.Read(["--data", data, "--seed", "1"]))) player.Play(600);
    Row("headless, times real time", $"{600 / watch.Elapsed.TotalSeconds:0}", "100 or more");

    SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
    using var window = GameWindow.TryOpen("Huebloom", 1280, 720) ?? throw new InvalidOperationException($"No window: {SDL_GetError()}");
    SDL_GL_SetSwapInterval(0);
    Console.WriteLine();
    Console.WriteLine($"{"at rest, 1280 x 720",-28}{"pictures",9}{"frame ms",10}{"playing",9}{"bare loop",11}{"times",7}{"bytes",8}");
    foreach (string screen in HeaviestScreens())
    {
        var cost = ScreenCost.Measure(screen, window, data);
        Console.WriteLine($"{cost.Screen,-28}{cost.Pictures,9}{cost.Frame,10:0.00}{cost.Play,9:0.000}{cost.Bare,11:0.00}{cost.Frame / cost.Bare,7:0.00}{cost.Bytes,8}");
    }
}
finally { Directory.Delete(data, recursive: true); }

void Row(string what, string value, string aim) => Console.WriteLine($"{what,-28}{value,12}    {aim}");

// The home screen and those that show the most pictures at once.
IEnumerable<string> HeaviestScreens()
{
    string folder = Path.Combine(Options.FindContent(), "resources/Prefabs/UIscreens");
    return Directory.GetFiles(folder, "*.xml").Select(file => Path.GetFileNameWithoutExtension(file)).Order()
        .Select(screen => (Screen: screen, Pictures: Count(screen))).OrderByDescending(each => each.Pictures).Take(Heaviest)
        .Select(each => each.Screen).Prepend("MainScreen");
}

int Count(string screen)
{
    using var player = new Player(Options.Read(["--data", data, "--seed", "1", "--screen", screen]));
    player.Play(3);
    return player.World.Scene.Count;
}
