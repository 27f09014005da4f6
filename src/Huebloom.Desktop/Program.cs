using Huebloom;
using Huebloom.Desktop;
using Huebloom.Engine;
using SDL;
using static SDL.SDL3;

if (Options.ReadOrAnswer(args, out int status) is not { } options) return status;

FileStream? hold = null;
// The gallery leaves the children alone.
if (!options.Gallery && !OneGame.TryHold(options.DataFolder, out hold))
{
    Console.Error.WriteLine($"Huebloom is open already with the children in {options.DataFolder}");
    return 1;
}
using var held = hold;

Memory.KeepLittle();
SDL_SetAppMetadata("Huebloom", null, "huebloom");
// A finger or a pen is told once, not again as a mouse.
SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0");
using var window = SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) ? GameWindow.TryOpen("Huebloom", options.Width, options.Height) : null;
if (window == null)
{
    Console.Error.WriteLine($"No window can be opened here: {SDL_GetError()}");
    return 1;
}

using var world = Game.Start(options with { Width = window.Width, Height = window.Height }, new Computer(options.DataFolder), line => Console.Error.WriteLine($"{line.Level}: {line.Text}"), isHeard: true);
world.Covered += Memory.TidyUp;
using var sound = new SoundDevice(world);
StackManager.OnScreenStatusUpdatedEvent.Add((_, screen) => Log.Info($"{screen} is in front"));
new Playing(window, world, sound).UntilQuit();
return 0;
