using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Huebloom.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Huebloom.Desktop;

/// <summary>The one loop of the program: hear what happened, play the frames that are due, show the picture, rest.</summary>
internal sealed unsafe class Playing(GameWindow window, World world, SoundDevice sound)
{
    /// <summary>Where nobody touched anything for so long, every second picture is enough.</summary>
    private static readonly TimeSpan UntilAtRest = TimeSpan.FromSeconds(30);

    private readonly WindowEvents events = new(window, world);
    private readonly Pace pace = new();
    private readonly Action<SKCanvas> draw = world.Draw;
    private long lastTurn = Stopwatch.GetTimestamp(), lastTouched = Stopwatch.GetTimestamp();
    private bool isSeen, leftOut;

    public void UntilQuit()
    {
        var self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&WhileResizing, GCHandle.ToIntPtr(self));
        using var stop = PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndInOrder);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, EndInOrder);
        while (!world.Quit)
        {
            SDL_Event happened;
            while (SDL_PollEvent(&happened))
            {
                lastTouched = Stopwatch.GetTimestamp();
                events.Handle(happened);
            }
            if (world.Device.IsPaused) RestUntilRestored();
            else if (!PlayFramesDue()) SDL_WaitEventTimeout(null, (int)Math.Ceiling(pace.SecondsLeft * 1000));
        }
        SDL_RemoveEventWatch(&WhileResizing, GCHandle.ToIntPtr(self));
        self.Free();
    }

    // The computer shuts down, or a developer has seen enough: as if the window were closed.
    private static void EndInOrder(PosixSignalContext signal)
    {
        signal.Cancel = true;
        var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&quit);
    }

    private bool PlayFramesDue()
    {
        long now = Stopwatch.GetTimestamp();
        int due = pace.FramesDue(Stopwatch.GetElapsedTime(lastTurn, now).TotalSeconds);
        lastTurn = now;
        for (int frame = 0; frame < due; frame++) Step();
        if (due == 0) return false;
        leftOut = !leftOut && Stopwatch.GetElapsedTime(lastTouched, now) > UntilAtRest;
        if (leftOut) return true;
        window.Paint(draw);
        if (!isSeen) BeSeen();
        return true;
    }

    private void BeSeen()
    {
        isSeen = true;
        Log.Info("The first picture is shown");
        if (world.Pictures.Get("ui/window-icon") is { } icon) window.SetIcon(icon);
        if (world.Pictures.Get("ui/pointer") is { } pointer) window.SetPointer(pointer);
    }

    private void Step()
    {
        world.Step();
        sound.Step();
        Memory.NextFrame();
    }

    private void RestUntilRestored()
    {
        Step(); // saves what the pause brought about
        if (!world.Quit) SDL_WaitEvent(null);
        lastTurn = Stopwatch.GetTimestamp();
    }

    // Some systems hold the loop while the window's edge is dragged, and ask for pictures here.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool WhileResizing(IntPtr self, SDL_Event* happened)
    {
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == 1)
            ((Playing)GCHandle.FromIntPtr(self).Target!).PlayWhileResizing();
        return true;
    }

    private void PlayWhileResizing()
    {
        events.TakeNewSize();
        PlayFramesDue();
    }
}
