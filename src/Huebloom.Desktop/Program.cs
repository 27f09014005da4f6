using Huebloom;
using Huebloom.Desktop;
using Huebloom.Engine;
using SDL;
using static SDL.SDL3;

if (Options.ReadOrAnswer(args, out int status) is not { } options) return status;

FileStream? hold = null;
// The gallery leaves the children alone. A game that is only just opening hears nobody yet, and one that is ending soon leaves them to this one.
for (int tries = 1; !options.Gallery && !OneGame.TryHold(options.DataFolder, out hold); tries++)
{
    bool isHeard = OneGame.Knock(options.DataFolder, options.Link);
    if (!isHeard && tries < 20) continue;
    Console.Error.WriteLine($"Huebloom is open already with the children in {options.DataFolder}");
    return isHeard ? 0 : 1;
}
using var held = hold;

Memory.KeepLittle();
SDL_SetAppMetadata("Huebloom", null, "huebloom");
// A finger or a pen is told once, not again as a mouse.
SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0");
SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1");
// The touch that brings the game back to the front is a touch already.
SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
// The display may go dark as always; only the film keeps it lit.
SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");

var asked = new WindowHabit(!options.IsWindow, options.Width, options.Height);
var habit = options.IsWindow ? asked : WindowHabit.Read(options.DataFolder, asked);
using var window = SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) ? GameWindow.TryOpen("Huebloom", habit) : null;
string trouble = window == null ? SDL_GetError() ?? "" : "";

using var world = Game.Start(options with { Width = window?.Width ?? options.Width, Height = window?.Height ?? options.Height }, new Computer(options.DataFolder), line => Console.Error.WriteLine($"{line.Level}: {line.Text}"), isHeard: true);
if (window == null)
{
    Log.Error($"No window can be opened here: {trouble}");
    SystemBox.Say("ui_no_window");
    return 1;
}
if (hold == null && !options.Gallery) SystemBox.Say("ui_nothing_kept", window);

world.Covered += Memory.TidyUp;
world.Covered += window.TidyUp;
if (hold != null) OneGame.HearKnocks(options.DataFolder, link =>
{
    world.Device.TakeOver(() => StoreEventManager.onDeepLinkActivated(link));
    GameWindow.AskToFront();
});
using var sound = new SoundDevice(world);
StackManager.OnScreenStatusUpdatedEvent.Add((_, screen) => Log.Info($"{screen} is in front"));
new Playing(window, world, sound).UntilQuit();
if (hold != null) OneGame.RemoveDoor(options.DataFolder);
if (!options.IsWindow) window.Habit.Write(world.Files);
return 0;
