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

    private GameWindow(SDL_Window* window, Paper paper)
    {
        this.window = window;
        this.paper = paper;
        SDL_SetWindowMinimumSize(window, SmallestWidth, SmallestHeight);
        SDL_StartTextInput(window);
        NoticeSize();
    }

    /// <summary>In pixels.</summary>
    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Pixels for one unit in which the system tells places: more than one on fine screens.</summary>
    public float Density => SDL_GetWindowPixelDensity(window);

    /// <summary>None when the machine shows no windows at all; <see cref="SDL_GetError()"/> then says why.</summary>
    public static GameWindow? TryOpen(string title, int width, int height)
    {
        var window = GpuPaper.IsWorthwhile ? SDL_CreateWindow(title, width, height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL) : null;
        if (window != null)
        {
            if (GpuPaper.TryCreate(window) is { } paper) return new GameWindow(window, paper);
            SDL_DestroyWindow(window);
        }
        window = SDL_CreateWindow(title, width, height, Flags);
        return window == null ? null : new GameWindow(window, new PlainPaper(window));
    }

    /// <summary>Takes over a new size; the paper has to be made anew.</summary>
    public void NoticeSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (width <= 0 || height <= 0 || (width, height) == (Width, Height)) return;
        (Width, Height) = (width, height);
        paper.Resize(width, height);
    }

    public void Paint(Action<SKCanvas> draw) => paper.Paint(draw);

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
        SDL_DestroyWindow(window);
    }
}
