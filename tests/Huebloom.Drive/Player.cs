using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Drive;

/// <summary>Plays the whole game without a window, in virtual time: taps, drags, keys, seconds. Tests and <c>./drive</c> play with the same hands.</summary>
public sealed class Player : IDisposable
{
    public Player(Options options, NoSystem? system = null, Action<LogLine>? log = null, bool isHeard = false)
    {
        System = system ?? new NoSystem();
        if (System.PicturesFolder == "") System.PicturesFolder = Path.Combine(options.DataFolder, "Pictures");
        World = Game.Start(options, System, log, isHeard);
    }

    public World World { get; }

    /// <summary>The computer around the game; it remembers what it was asked.</summary>
    public NoSystem System { get; }

    /// <summary>Who wants to see every frame, too, such as a window.</summary>
    public Action? AfterEachFrame { get; set; }

    public double Seconds => World.Clock.Real;

    /// <summary>The slowest frame so far: milliseconds, when it was and where; setting it begins anew.</summary>
    public (double Milliseconds, double Second, string Screen) SlowestFrame { get; set; }

    public string Top => StackManager.Present?.GetPeekScreenName() ?? Options.Opening;

    public void Play(double seconds)
    {
        for (int frames = (int)Math.Round(seconds * 60); frames > 0 && !World.Quit; frames--) Step();
    }

    /// <summary>Lets time pass until something holds; false when it did not within these seconds.</summary>
    public bool PlayUntil(Func<bool> holds, double seconds)
    {
        for (int frames = (int)Math.Round(seconds * 60); frames >= 0; frames--)
        {
            World.Enter();
            if (holds()) return true;
            if (World.Quit) return false;
            Step();
        }
        return false;
    }

    private void Step()
    {
        long begin = global::System.Diagnostics.Stopwatch.GetTimestamp();
        World.Step();
        double took = global::System.Diagnostics.Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        if (took > SlowestFrame.Milliseconds) SlowestFrame = (took, Seconds, Top);
        AfterEachFrame?.Invoke();
    }

    /// <summary>The topmost shown object of a name or a path such as "GoodJob/Btn-Next".</summary>
    public Node? Find(string nameOrPath)
    {
        World.Enter();
        string[] path = nameOrPath.Split('/');
        Node? last = null;
        Look(World.Root);
        return last;

        void Look(Node node)
        {
            foreach (var child in node.Children)
            {
                if (!child.Shown) continue;
                if (Fits(child, path)) last = child;
                Look(child);
            }
        }
    }

    private static bool Fits(Node node, string[] path)
    {
        Node? here = node;
        for (int i = path.Length - 1; i >= 0; i--, here = here.Parent)
            if (here == null || !here.Name.Equals(path[i], StringComparison.OrdinalIgnoreCase))
                return false;
        return true;
    }

    /// <summary>Presses and releases at the middle of an object; gives back what lay there.</summary>
    public Node? Tap(string nameOrPath) => Tap((Find(nameOrPath) ?? throw new InvalidOperationException($"there is no {nameOrPath} to be seen")).Centre);

    public Node? Tap(Vector2 at)
    {
        var hit = World.Scene.Hit(at);
        Press(at);
        Play(1 / 30.0);
        Release();
        Play(1 / 60.0);
        return hit;
    }

    /// <summary>A finger that comes down there now is heard: by a control, or by the game whose thing it touches.</summary>
    public bool Answers(Vector2 at)
    {
        World.Enter();
        if (World.Input.Locked || !InputController.canInput || World.Scene.Hit(at) is not { } hit) return false;
        for (Node? node = hit; node != null; node = node.Parent)
            if (node.Components.Any(component => component is IPress or IClick or IDrag && component is { IsOn: true } and not Selectable { Interactable: false }))
                return true;
        return Shape.Reached(at)?.Node.GetAbove<OneFinger>() != null;
    }

    public void Press(Vector2 at, int finger = 0)
    {
        var pixels = World.Input.ToPixels(at);
        World.Input.Press(finger, pixels.X, pixels.Y);
    }

    public void Move(Vector2 to, int finger = 0)
    {
        var pixels = World.Input.ToPixels(to);
        World.Input.Move(finger, pixels.X, pixels.Y);
    }

    public void Release(int finger = 0) => World.Input.Release(finger);

    public void Drag(Vector2 from, Vector2 to, double seconds, int finger = 0) => Draw([from, to], seconds, finger);

    public void Do(Gesture gesture) => Draw(gesture.Way, LengthOf(gesture.Way) / gesture.Speed);

    /// <summary>Takes a finger along a line, at an even pace.</summary>
    public void Draw(IReadOnlyList<Vector2> way, double seconds, int finger = 0)
    {
        Press(way[0], finger);
        int frames = Math.Max(1, (int)Math.Round(seconds * 60));
        float length = LengthOf(way);
        for (int frame = 1; frame <= frames; frame++)
        {
            Play(1 / 60.0);
            Move(PlaceOn(way, length * frame / frames), finger);
        }
        Play(1 / 60.0);
        Release(finger);
        Play(1 / 60.0);
    }

    private static float LengthOf(IReadOnlyList<Vector2> way) => way.Zip(way.Skip(1), Vector2.Distance).Sum();

    private static Vector2 PlaceOn(IReadOnlyList<Vector2> way, float distance)
    {
        for (int i = 1; i < way.Count; i++)
        {
            float piece = Vector2.Distance(way[i - 1], way[i]);
            if (distance < piece) return Vector2.Lerp(way[i - 1], way[i], distance / piece);
            distance -= piece;
        }
        return way[^1];
    }

    public void Key(Key key)
    {
        World.Input.KeyDown(key);
        Play(1 / 60.0);
        World.Input.KeyUp(key);
        Play(1 / 60.0);
    }

    public void Type(string text)
    {
        World.Input.Type(text);
        Play(1 / 60.0);
    }

    /// <summary>The picture of this moment.</summary>
    public SKImage Picture()
    {
        using var surface = SKSurface.Create(new SKImageInfo(World.Device.Width, World.Device.Height))
            ?? throw new InvalidOperationException("a picture of that size does not fit into memory");
        World.Draw(surface.Canvas);
        return surface.Snapshot();
    }

    public void Dispose() => World.Dispose();
}
