using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Huebloom.Desktop;

/// <summary>
/// Painted by the processor, on machines without a graphics card: a frame is noted down once,
/// then several cores paint it at the same time, each its own strip. On very fine screens it is painted smaller and stretched.
/// </summary>
internal sealed unsafe partial class PlainPaper : Paper
{
    private const int MostStrips = 8;

    /// <summary>So many pixels a core paints while a frame lasts, with time to spare for what is played.</summary>
    private const double PixelsForOneCore = 600_000;

    private static readonly int StripCount = Math.Min(MostStrips, Environment.ProcessorCount);

    private readonly SDL_Window* window;
    private readonly SKPictureRecorder recorder = new();
    private readonly SemaphoreSlim due = new(0), done = new(0);
    private Strip[] painted = [], stretched = [], inWork = [];
    private bool ended;
    private SKImage? small;
    private IntPtr smallPixels;
    private SKRect sheet;

    public PlainPaper(SDL_Window* window)
    {
        this.window = window;
        // Or the way to the screen would lead through OpenGL after all.
        if (SDL_GetCurrentVideoDriver() is "x11" or "offscreen") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        // Of their own: in the common pool a frame would wait behind all the new pictures that are painted there.
        for (int i = 1; i < StripCount; i++) new Thread(Help) { IsBackground = true, Name = "Painter" }.Start();
    }

    /// <summary>The size in which a window is painted by so many cores.</summary>
    internal static (int Width, int Height) SizeFor(int width, int height, int cores)
    {
        double share = Math.Sqrt(PixelsForOneCore * cores / ((double)width * height));
        return share >= 1 ? (width, height) : ((int)(width * share), (int)(height * share));
    }

    public override (int Width, int Height) Resize(int width, int height)
    {
        LetGo();
        return SizeFor(width, height, StripCount);
    }

    public override void Paint(Action<SKCanvas> draw)
    {
        if (painted.Length == 0) TakeSurface();
        if (painted.Length == 0) return;
        draw(recorder.BeginRecording(sheet));
        IntPtr frame = EndRecording(recorder.Handle);
        OnAllCores(painted, frame);
        Release(frame);
        if (small != null) OnAllCores(stretched, 0);
        // Also a window that is as large as before may have a new surface: it changed its size and changed it back.
        if (!SDL_UpdateWindowSurface(window)) LetGo();
    }

    private void TakeSurface()
    {
        var pixels = SDL_GetWindowSurface(window);
        if (pixels == null) return;
        var order = pixels->format is SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 ? SKColorType.Rgba8888 : SKColorType.Bgra8888;
        var whole = new SKImageInfo(pixels->w, pixels->h, order, SKAlphaType.Opaque);
        var (wide, high) = SizeFor(whole.Width, whole.Height, StripCount);
        var size = whole.WithSize(wide, high);
        sheet = SKRect.Create(wide, high);
        if (size == whole) painted = Strips(whole, pixels->pixels, pixels->pitch);
        else
        {
            smallPixels = Marshal.AllocHGlobal(size.BytesSize);
            small = SKImage.FromPixels(size, smallPixels, size.RowBytes);
            painted = Strips(size, smallPixels, size.RowBytes);
            stretched = Strips(whole, pixels->pixels, pixels->pitch);
        }
    }

    private void OnAllCores(Strip[] strips, IntPtr frame)
    {
        foreach (var strip in strips) strip.Begin(frame);
        Volatile.Write(ref inWork, strips);
        if (strips.Length > 1) due.Release(strips.Length - 1);
        // What the others have not begun is done here.
        foreach (var strip in strips) strip.Paint();
        // Counted one by one: an event that is set anew for each frame could hear the last frame's end late, and take it for this one's.
        for (int i = 0; i < strips.Length; i++) done.Wait();
    }

    private void Help()
    {
        while (true)
        {
            due.Wait();
            if (ended) return;
            foreach (var strip in Volatile.Read(ref inWork)) strip.Paint();
        }
    }

    private Strip[] Strips(SKImageInfo size, IntPtr pixels, int pitch) =>
        [.. Enumerable.Range(0, StripCount).Select(i => new Strip(this, size, pixels, pitch, size.Height * i / StripCount, size.Height * (i + 1) / StripCount))];

    private void LetGo()
    {
        foreach (var strip in painted.Concat(stretched)) strip.Dispose();
        painted = stretched = [];
        small?.Dispose();
        small = null;
        Marshal.FreeHGlobal(smallPixels);
        smallPixels = 0;
    }

    public override void Dispose()
    {
        ended = true;
        due.Release(StripCount);
        LetGo();
        recorder.Dispose();
    }

    // Called directly: the usual way leaves an object behind for every frame.
    [LibraryImport("libSkiaSharp", EntryPoint = "sk_picture_recorder_end_recording")]
    private static partial IntPtr EndRecording(IntPtr recorder);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_canvas_draw_picture")]
    private static partial void DrawPicture(IntPtr canvas, IntPtr picture, SKMatrix* matrix, IntPtr paint);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_refcnt_safe_unref")]
    private static partial void Release(IntPtr picture);

    /// <summary>A part of the picture from side to side that one core paints.</summary>
    private sealed class Strip : IDisposable
    {
        private static readonly SKSamplingOptions Soft = new(SKFilterMode.Linear);

        private readonly PlainPaper paper;
        private readonly SKSurface surface;
        private readonly SKCanvas canvas;
        private readonly SKRect window;
        private IntPtr frame;
        private int isFree;

        public Strip(PlainPaper paper, SKImageInfo size, IntPtr pixels, int pitch, int top, int bottom)
        {
            this.paper = paper;
            window = SKRect.Create(size.Width, size.Height);
            surface = SKSurface.Create(size.WithSize(size.Width, bottom - top), pixels + top * pitch, pitch);
            canvas = surface.Canvas;
            canvas.Translate(0, -top);
        }

        /// <summary>With a frame to paint, or with none to stretch what was painted small.</summary>
        public void Begin(IntPtr picture)
        {
            frame = picture;
            Volatile.Write(ref isFree, 1);
        }

        /// <summary>Does the strip, unless another core is at it or has done it.</summary>
        public void Paint()
        {
            if (Interlocked.Exchange(ref isFree, 0) == 0) return;
            if (frame != 0) DrawPicture(canvas.Handle, frame, null, 0);
            else canvas.DrawImage(paper.small, window, Soft);
            paper.done.Release();
        }

        public void Dispose() => surface.Dispose();
    }
}
