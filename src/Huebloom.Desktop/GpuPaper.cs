using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Huebloom.Desktop;

/// <summary>Painted by the graphics card.</summary>
internal sealed unsafe class GpuPaper : Paper
{
    private const uint Rgba8 = 0x8058;
    private const int StencilBits = 8;

    // One of these is there wherever Linux has a card to paint with.
    private static readonly string[] LinuxCards = ["/dev/dri/renderD128", "/dev/nvidiactl", "/dev/dxg"];

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* gl;
    private readonly GRContext context;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;

    private GpuPaper(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        this.window = window;
        this.gl = gl;
        this.context = context;
        SDL_GL_SetSwapInterval(1);
    }

    /// <summary>
    /// Without a card OpenGL has the processor paint too, but with several times the work and twice the memory.
    /// Who wants that all the same says so in the way that Mesa knows.
    /// </summary>
    public static bool IsWorthwhile =>
        !OperatingSystem.IsLinux() || LinuxCards.Any(File.Exists) || Environment.GetEnvironmentVariable("LIBGL_ALWAYS_SOFTWARE") != null;

    /// <summary>A window that is to be painted in this way.</summary>
    public static SDL_Window* CreateWindow(string title, int width, int height, SDL_WindowFlags flags)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        return SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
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

    public override (int Width, int Height) Resize(int width, int height)
    {
        surface?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return (width, height);
    }

    public override void Paint(Action<SKCanvas> draw)
    {
        if (surface == null) return;
        draw(surface.Canvas);
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void TidyUp() => context.PurgeResources();

    public override void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}
