using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Huebloom.Desktop;

/// <summary>What the window's picture is painted on, as large as the window has pixels.</summary>
internal abstract class Paper : IDisposable
{
    /// <summary>None while the window has no size or the machine no memory for it.</summary>
    public SKCanvas? Canvas => Surface?.Canvas;

    protected SKSurface? Surface { get; set; }

    public abstract void Resize(int width, int height);

    /// <summary>Brings what was painted to the screen; waits for the screen where it can.</summary>
    public abstract void Show();

    public virtual void Dispose() => Surface?.Dispose();
}

/// <summary>Painted by the graphics card.</summary>
internal sealed unsafe class GpuPaper : Paper
{
    private const uint Rgba8 = 0x8058;
    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* gl;
    private readonly GRContext context;
    private GRBackendRenderTarget? target;

    private GpuPaper(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        this.window = window;
        this.gl = gl;
        this.context = context;
        SDL_GL_SetSwapInterval(1);
    }

    /// <summary>None when this machine can't.</summary>
    public static GpuPaper? TryCreate(SDL_Window* window)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl == null) return null;
        // Functions of the display system are not GL functions: under X11 asking for them ends the program.
        using var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        if (functions != null && GRContext.CreateGl(functions) is { } context) return new GpuPaper(window, gl, context);
        SDL_GL_DestroyContext(gl);
        return null;
    }

    public override void Resize(int width, int height)
    {
        Surface?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        Surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    public override void Show()
    {
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        base.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}

/// <summary>Painted by the processor, on machines without OpenGL.</summary>
internal sealed unsafe class PlainPaper(SDL_Window* window) : Paper
{
    public override void Resize(int width, int height)
    {
        Surface?.Dispose();
        var sheet = SDL_GetWindowSurface(window);
        if (sheet == null) return;
        var order = sheet->format is SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 ? SKColorType.Rgba8888 : SKColorType.Bgra8888;
        Surface = SKSurface.Create(new SKImageInfo(sheet->w, sheet->h, order, SKAlphaType.Opaque), sheet->pixels, sheet->pitch);
    }

    public override void Show() => SDL_UpdateWindowSurface(window);
}
