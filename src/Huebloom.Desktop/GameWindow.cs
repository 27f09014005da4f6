using Huebloom.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Huebloom.Desktop;

/// <summary>The window on the person's screen, of any size and shape, with the paper its pictures are painted on.</summary>
internal sealed unsafe class GameWindow : IDisposable
{
    private const int SmallestWidth = 320, SmallestHeight = 240, IconSize = 128;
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
        using var bitmap = new SKBitmap(new SKImageInfo(IconSize, IconSize, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(bitmap)) picture.Draw(canvas, SKRect.Create(IconSize, IconSize));
        var icon = SDL_CreateSurfaceFrom(IconSize, IconSize, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    public void Dispose()
    {
        paper.Dispose();
        SDL_DestroyWindow(window);
    }
}
