using System.Numerics;

namespace Huebloom.Engine;

/// <summary>
/// Fingers, mouse and keys. The window reports them at any time; the game hears of them at the start of its next frame.
/// </summary>
public sealed class Input
{
    private readonly World world;
    private readonly Queue<(Action Happen, int Lifted)> events = new();
    private readonly HashSet<Key> held = [];
    private readonly HashSet<Key> wentDown = [];
    private readonly HashSet<Key> struck = [];
    private readonly PointerEvents pointer;
    private double touched;

    internal Input(World world)
    {
        this.world = world;
        pointer = new PointerEvents(world);
    }

    /// <summary>
    /// Set while the game does not want to be touched. It stops what begins; a release, a cancel and an end of drag still arrive.
    /// </summary>
    public bool Locked { get; set; }

    /// <summary>The fingers of this frame, those that were just lifted too.</summary>
    public IReadOnlyList<Touch> Touches => pointer.Touches;

    /// <summary>For how long there was no finger and no key; 0 while there is one.</summary>
    public double SecondsUntouched => world.Clock.Real - touched;

    /// <summary>A finger belongs to whoever takes it: controls that it touched let it go, and no list scrolls with it.</summary>
    public void Take(Touch touch) => pointer.Take(touch);

    /// <summary>Whoever took a finger follows it no further. While it is still down, somebody may take it again.</summary>
    public void Free(Touch touch) => touch.IsTaken = touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled;

    /// <summary>What was typed in this frame.</summary>
    public string Typed { get; private set; } = "";

    public bool AnyKeyDown => wentDown.Count > 0;

    public bool WentDown(Key key) => wentDown.Contains(key);

    /// <summary>Went down, or is held long enough to count again, as for moving through a text.</summary>
    public bool IsStruck(Key key) => struck.Contains(key);

    public bool IsHeld(Key key) => held.Contains(key);

    /// <summary>A finger or the mouse button came down, in pixels of the window from its upper left corner.</summary>
    public void Press(int finger, float x, float y) => Add(() => pointer.Press(finger, ToScreen(x, y)));

    public void Move(int finger, float x, float y) => Add(() => pointer.Move(finger, ToScreen(x, y)));

    public void Release(int finger) => Add(() => pointer.Release(finger), lifted: finger);

    public void Cancel(int finger) => Add(() => pointer.Cancel(finger));

    /// <summary>The mouse wheel was turned by so many notches to the right and up.</summary>
    public void Wheel(float x, float y, float right, float up) => Add(() => pointer.Wheel(ToScreen(x, y), new Vector2(right, up)));

    /// <summary>Told again and again for a key that is held.</summary>
    public void KeyDown(Key key) => Add(() =>
    {
        struck.Add(key);
        if (held.Add(key)) wentDown.Add(key);
    });

    public void KeyUp(Key key) => Add(() => held.Remove(key));

    public void Type(string text) => Add(() => Typed += text);

    /// <summary>The window lost its focus or was minimised: every touch ends as a cancelled one.</summary>
    internal void CancelAll()
    {
        events.Clear();
        pointer.CancelAll();
        held.Clear();
    }

    internal void Handle()
    {
        wentDown.Clear();
        struck.Clear();
        Typed = "";
        pointer.BeginFrame();
        // A tap between two frames is seen down for one of them, so its end and all that follows wait for the next.
        while (events.TryPeek(out var next) && !pointer.CameDownNow(next.Lifted)) events.Dequeue().Happen();
        if (Touches.Count > 0 || held.Count > 0 || AnyKeyDown) touched = world.Clock.Real;
    }

    private void Add(Action happen, int lifted = -1) => events.Enqueue((happen, lifted));

    /// <summary>From pixels of the window to canvas units from the middle of the screen.</summary>
    public Vector2 ToScreen(float x, float y)
    {
        var device = world.Device;
        var (left, bottom, width, height) = device.Viewport;
        float middleX = (left + width / 2) * device.Width, middleY = (1 - bottom - height / 2) * device.Height;
        return new Vector2(x - middleX, middleY - y) / device.PixelsPerUnit;
    }

    /// <summary>The way back of <see cref="ToScreen"/>.</summary>
    public Vector2 ToPixels(Vector2 screen)
    {
        var device = world.Device;
        var (left, bottom, width, height) = device.Viewport;
        return new Vector2((left + width / 2) * device.Width + screen.X * device.PixelsPerUnit,
            (1 - bottom - height / 2) * device.Height - screen.Y * device.PixelsPerUnit);
    }
}
