using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Ui;

/// <summary>Fingers on the window of a playground: they touch pixels, as real ones do, and each touch takes a frame.</summary>
internal sealed class Hand(World world)
{
    public void Press(Node on, int finger = 0) => Press(on.Centre, finger);

    public void Press(Vector2 at, int finger = 0)
    {
        var pixels = world.Input.ToPixels(at);
        world.Input.Press(finger, pixels.X, pixels.Y);
        world.Step();
    }

    public void Move(Vector2 to, int finger = 0)
    {
        var pixels = world.Input.ToPixels(to);
        world.Input.Move(finger, pixels.X, pixels.Y);
        world.Step();
    }

    public void Release(int finger = 0)
    {
        world.Input.Release(finger);
        world.Step();
    }

    public void Tap(Node on, int finger = 0)
    {
        Press(on, finger);
        Release(finger);
    }

    /// <summary>Pushes something by a distance within some frames, and lets it go unless it is to be held.</summary>
    public void Push(Vector2 from, Vector2 by, int frames, bool hold = false)
    {
        Press(from);
        for (int i = 1; i <= frames; i++) Move(from + by * i / frames);
        if (!hold) Release();
    }

    public void Strike(Key key, params Key[] with)
    {
        foreach (var other in with) world.Input.KeyDown(other);
        world.Input.KeyDown(key);
        world.Input.KeyUp(key);
        world.Step();
        foreach (var other in with) world.Input.KeyUp(other);
    }
}
