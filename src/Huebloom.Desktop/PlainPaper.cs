using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Huebloom.Desktop;

/// <summary>
/// Painted by the processor, on machines without a graphics card: a frame is noted down once,
/// then several cores paint it at the same time, each its own strip of the window.
/// </summary>
internal sealed unsafe partial class PlainPaper : Paper
{
    private const int MostStrips = 4;
    private static readonly int StripCount = Math.Min(MostStrips, Environment.ProcessorCount);

    private readonly SDL_Window* window;
    private readonly SKPictureRecorder recorder = new();
    private readonly CountdownEvent unpainted = new(0);
    private Strip[] strips = [];
    private SKRect sheet;

    public PlainPaper(SDL_Window* window)
    {
        this.window = window;
        // Or the way to the screen would lead through OpenGL after all.
        if (SDL_GetCurrentVideoDriver() is "x11" or "offscreen") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    }

    public override void Resize(int width, int height)
    {
        foreach (var strip in strips) strip.Dispose();
        strips = [];
        var pixels = SDL_GetWindowSurface(window);
        if (pixels == null) return;
        sheet = SKRect.Create(pixels->w, pixels->h);
        strips = [.. Enumerable.Range(0, StripCount).Select(i => new Strip(pixels, pixels->h * i / StripCount, pixels->h * (i + 1) / StripCount, unpainted))];
    }

    public override void Paint(Action<SKCanvas> draw)
    {
        if (strips.Length == 0) return;
        draw(recorder.BeginRecording(sheet));
        IntPtr frame = EndRecording(recorder.Handle);
        unpainted.Reset(strips.Length);
        foreach (var strip in strips) strip.Begin(frame);
        for (int i = 1; i < strips.Length; i++) ThreadPool.UnsafeQueueUserWorkItem(strips[i], preferLocal: false);
        // The other cores may have new pictures to paint first: what they have not begun is done here.
        foreach (var strip in strips) strip.Execute();
        unpainted.Wait();
        Release(frame);
        SDL_UpdateWindowSurface(window);
    }

    public override void Dispose()
    {
        foreach (var strip in strips) strip.Dispose();
        recorder.Dispose();
        unpainted.Dispose();
    }

    // Called directly: the usual way leaves an object behind for every frame.
    [LibraryImport("libSkiaSharp", EntryPoint = "sk_picture_recorder_end_recording")]
    private static partial IntPtr EndRecording(IntPtr recorder);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_canvas_draw_picture")]
    private static partial void DrawPicture(IntPtr canvas, IntPtr picture, SKMatrix* matrix, IntPtr paint);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_refcnt_safe_unref")]
    private static partial void Release(IntPtr picture);

    /// <summary>A part of the window from side to side that one core paints.</summary>
    private sealed class Strip : IThreadPoolWorkItem, IDisposable
    {
        private readonly SKSurface surface;
        private readonly SKCanvas canvas;
        private readonly CountdownEvent unpainted;
        private IntPtr frame;
        private int isFree;

        public Strip(SDL_Surface* pixels, int top, int bottom, CountdownEvent unpainted)
        {
            this.unpainted = unpainted;
            var order = pixels->format is SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 ? SKColorType.Rgba8888 : SKColorType.Bgra8888;
            surface = SKSurface.Create(new SKImageInfo(pixels->w, bottom - top, order, SKAlphaType.Opaque), pixels->pixels + top * pixels->pitch, pixels->pitch);
            canvas = surface.Canvas;
            canvas.Translate(0, -top);
        }

        public void Begin(IntPtr picture)
        {
            frame = picture;
            Volatile.Write(ref isFree, 1);
        }

        /// <summary>Paints the strip, unless another core is at it or has done it.</summary>
        public void Execute()
        {
            if (Interlocked.Exchange(ref isFree, 0) == 0) return;
            DrawPicture(canvas.Handle, frame, null, 0);
            unpainted.Signal();
        }

        public void Dispose() => surface.Dispose();
    }
}
