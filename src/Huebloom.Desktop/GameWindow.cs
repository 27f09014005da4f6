using Huebloom.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Huebloom.Desktop;

/// <summary>The window on the person's screen, of any size and shape, with the paper its pictures are painted on.</summary>
internal sealed unsafe class GameWindow : IDisposable
{
    private const int SmallestWidth = 320, SmallestHeight = 240, IconSize = 128, PointerSize = 40;
    private const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
    private readonly SDL_Window* window;
    private readonly Paper paper;
    private (int Width, int Height) pixels;

    private GameWindow(SDL_Window* window, Paper paper, WindowHabit habit)
    {
        this.window = window;
        this.paper = paper;
        Habit = habit;
        SDL_SetWindowMinimumSize(window, SmallestWidth, SmallestHeight);
        SDL_StartTextInput(window);
        if (habit.Fills) FillScreen();
        NoticeSize();
    }

    internal SDL_Window* Handle => window;

    /// <summary>In pixels, as it is painted.</summary>
    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Painted pixels for one unit in which the system tells places: more than one on fine screens.</summary>
    public float Density => SDL_GetWindowPixelDensity(window) * Width / Math.Max(1, pixels.Width);

    /// <summary>How it is on the screen now, to be like that again at the next start.</summary>
    public WindowHabit Habit { get; private set; }

    /// <summary>None when the machine shows no windows at all; <see cref="SDL_GetError()"/> then says why.</summary>
    public static GameWindow? TryOpen(string title, WindowHabit habit)
    {
        var flags = Flags | (habit.Fills ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : habit.IsMaximized ? SDL_WindowFlags.SDL_WINDOW_MAXIMIZED : 0);
        var window = GpuPaper.IsWorthwhile ? GpuPaper.CreateWindow(title, habit.Width, habit.Height, flags) : null;
        if (window != null)
        {
            if (GpuPaper.TryCreate(window) is { } paper) return new GameWindow(window, paper, habit);
            SDL_DestroyWindow(window);
        }
        window = SDL_CreateWindow(title, habit.Width, habit.Height, flags);
        return window == null ? null : new GameWindow(window, new PlainPaper(window), habit);
    }

    /// <summary>From the whole screen into a window, or back.</summary>
    public void Switch()
    {
        Habit = Habit with { Fills = !Habit.Fills };
        if (Habit.Fills) FillScreen();
        else
        {
            SDL_SetWindowFullscreen(window, false);
            SDL_SetWindowBordered(window, true);
            SDL_SyncWindow(window);
            if (Habit.IsMaximized) SDL_MaximizeWindow(window);
            else SDL_SetWindowSize(window, Habit.Width, Habit.Height);
        }
    }

    private void FillScreen()
    {
        SDL_SetWindowFullscreen(window, true);
        SDL_SyncWindow(window);
        // Elsewhere a full screen may well be smaller than the display, as beside a camera.
        if (SDL_GetCurrentVideoDriver() != "x11") return;
        SDL_Rect screen;
        int width, height;
        SDL_GetDisplayBounds(SDL_GetDisplayForWindow(window), &screen);
        SDL_GetWindowSize(window, &width, &height);
        if ((width, height) == (screen.w, screen.h)) return;
        // Nobody manages the windows here: it takes the place itself.
        SDL_SetWindowFullscreen(window, false);
        SDL_SetWindowBordered(window, false);
        SDL_SetWindowPosition(window, screen.x, screen.y);
        SDL_SetWindowSize(window, screen.w, screen.h);
        SDL_SyncWindow(window);
    }

    /// <summary>From any thread; the window hears of it in its own time.</summary>
    public static void AskToFront()
    {
        var ask = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_USER };
        SDL_PushEvent(&ask);
    }

    public void ComeToFront()
    {
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    /// <summary>Takes over a new size; the paper has to be made anew.</summary>
    public void NoticeSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (width <= 0 || height <= 0 || (width, height) == pixels) return;
        pixels = (width, height);
        (Width, Height) = paper.Resize(width, height);
        if (Habit.Fills) return;
        SDL_GetWindowSize(window, &width, &height);
        // It keeps the size that it had before, to go back to.
        Habit = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0 ? Habit with { IsMaximized = true } : new WindowHabit(false, width, height);
    }

    public void Paint(Action<SKCanvas> draw) => paper.Paint(draw);

    /// <summary>Keeps nothing for later that is not seen now.</summary>
    public void TidyUp() => paper.TidyUp();

    public void SetIcon(Picture picture)
    {
        var icon = Surface(picture, IconSize);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>Shows the mouse as a picture whose upper left corner points.</summary>
    public void SetPointer(Picture picture)
    {
        var pointer = Surface(picture, PointerSize);
        SDL_SetCursor(SDL_CreateColorCursor(pointer, 0, 0));
        SDL_DestroySurface(pointer);
    }

    private static SDL_Surface* Surface(Picture picture, int size)
    {
        var surface = SDL_CreateSurface(size, size, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888);
        using var pixels = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        picture.Draw(pixels.Canvas, SKRect.Create(size, size));
        pixels.ReadPixels(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul), surface->pixels, surface->pitch, 0, 0);
        return surface;
    }

    public void Dispose()
    {
        paper.Dispose();
        // The window goes with the program. Taken away here, it could end the program with an error of X11 when a window manager takes away its frame at the same time.
        if (SDL_GetCurrentVideoDriver() != "x11") SDL_DestroyWindow(window);
    }
}
