using System.Collections.Concurrent;
using System.Numerics;

namespace Huebloom.Engine;

/// <summary>The machine and its window as the game sees them: a PC, with everything that tests may want to be otherwise.</summary>
public sealed class Device
{
    private readonly ConcurrentQueue<Action> results = new();

    internal Device(WorldSettings settings)
    {
        (Width, Height, System, IsDevelopment) = (settings.Width, settings.Height, settings.System, settings.IsDevelopment);
        Language = System.Language;
        Country = System.Country;
    }

    public ISystem System { get; }

    /// <summary>The window's size in pixels.</summary>
    public int Width { get; private set; }

    public int Height { get; private set; }

    public bool IsDevelopment { get; }

    /// <summary>The system's language as an English name such as "German".</summary>
    public string Language { get; set; }

    /// <summary>The system's country as two letters such as "DE".</summary>
    public string Country { get; set; }

    /// <summary>Set by <c>--offline</c> and by whoever plays without a window; none: what the system says.</summary>
    public bool? Online { get; set; }

    public bool IsOnline => Online ?? System.IsOnline;

    /// <summary>The connection may cost money.</summary>
    public bool IsOnMobileData { get; set; }

    public bool IsMultiWindow { get; set; }

    /// <summary>The shorter side of the screen, in 160ths of an inch.</summary>
    public int ShortSide { get; set; } = 1080;

    /// <summary>The picture turns along when somebody holds the screen upright.</summary>
    public bool MayStandUpright { get; set; } = true;

    public bool IsCarDisplay { get; set; }
    public bool IsPaused { get; private set; }
    public bool IsFocused { get; private set; } = true;

    /// <summary>The part of the window that shows the game, from the lower left corner, 0..1; bars fill the rest.</summary>
    public (float X, float Y, float Width, float Height) Viewport { get; private set; } = (0, 0, 1, 1);

    /// <summary>Pixels for one unit of the canvas.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    public void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width, height) == (Width, Height)) return;
        (Width, Height) = (width, height);
        FitRoot(World.Current);
    }

    public void SetViewport(float x, float y, float width, float height)
    {
        Viewport = (x, y, width, height);
        FitRoot(World.Current);
    }

    /// <summary>The canvas shows at least 1136 x 640 units and as much more as the shape of the window gives.</summary>
    internal void FitRoot(World world)
    {
        float width = Width * Viewport.Width, height = Height * Viewport.Height;
        PixelsPerUnit = Math.Min(width / Canvas.Width, height / Canvas.Height);
        world.Root.SizeDelta = new Vector2(width, height) / PixelsPerUnit;
    }

    /// <summary>Minimised and restored: game time stands still in between.</summary>
    public void Pause(bool paused)
    {
        if (IsPaused == paused) return;
        IsPaused = paused;
        if (paused) World.Current.Input.CancelAll();
        Tell(listener => listener.Paused(paused));
    }

    public void Focus(bool focused)
    {
        if (IsFocused == focused) return;
        IsFocused = focused;
        if (!focused) World.Current.Input.CancelAll();
        Tell(listener => listener.Focused(focused));
    }

    internal void TellQuitting() => Tell(listener => listener.Quitting());

    private static void Tell(Action<IAppEvents> say)
    {
        foreach (var listener in World.Current.Root.AllBelow<IAppEvents>(hiddenToo: false).ToArray())
        {
            if (listener is Component { IsOn: false }) continue;
            try { say(listener); }
            catch (Exception problem) { Log.Problem(problem, listener.ToString()!); }
        }
    }

    /// <summary>Work off the game's thread ends here: the result is taken over at the start of a frame.</summary>
    public void TakeOver(Action result) => results.Enqueue(result);

    internal void HandOver()
    {
        while (results.TryDequeue(out var result))
        {
            try { result(); }
            catch (Exception problem) { Log.Problem(problem, "a result from outside"); }
        }
    }
}
