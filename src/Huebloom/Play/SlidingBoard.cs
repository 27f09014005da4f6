using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The board of a game: it leaves to the left, and a new one comes in from the right. It keeps clear of a notch.</summary>
public sealed class SlidingBoard : Component
{
    private const float NotchRoom = 50;
    private float middle;

    /// <summary>Where it comes from, and how long it takes.</summary>
    public float From { get; set; } = 1452;

    public float Seconds { get; set; } = 2.5f;

    /// <summary>After so many seconds its things show up, where they do so while it still comes.</summary>
    public float? Ready { get; set; }

    private float Home => middle - (World.Device.IsMultiWindow ? 0 : GameUIController.Instance.NotchOrientation * NotchRoom);

    protected override void OnCreate()
    {
        middle = Node.X;
        Node.X = Home;
    }

    protected override void OnEnable() => Hear(ResolutionDetector.OnResolutionChangedEvent, ResolutionChanged_Event);

    public void SlideIn()
    {
        Node.X = From;
        Node.MoveXTo(Home, Seconds).Ease(Ease.Linear).Snap();
    }

    /// <summary>Leaves, and is gone.</summary>
    public void SlideOut() => Node.MoveXTo(-From, 0.7f).Ease(Ease.InQuad).WhenDone(Node.Destroy);

    private void ResolutionChanged_Event(Vector2 size)
    {
        if (!World.Tweens.Any(Node)) Node.X = Home;
    }
}
