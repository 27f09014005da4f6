using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>One layer of a landscape. Clouds drift by themselves; when the next board comes near layers pass by fast and far ones slowly.</summary>
public sealed class PassingLayer : Component, IEachFrame
{
    [Part(".")] private RawImage image = null!;

    /// <summary>How far it drifts in a second, in widths of its picture.</summary>
    public float Drift;

    /// <summary>How far it goes for the next board, in widths of its picture.</summary>
    public float Way;

    /// <summary>How long it takes to go there.</summary>
    public float Seconds = 2.6f;

    public void EachFrame()
    {
        if (Drift != 0) Go(Drift * (float)Clock.FrameTime);
    }

    public void Pass()
    {
        float gone = 0;
        Tween.Value(0, Way, Seconds, now =>
        {
            Go(now - gone);
            gone = now;
        }).On(Node).Ease(Ease.InOutSine);
    }

    /// <summary>Shows so many widths of the picture over the width of the screen, in its own proportions.</summary>
    internal void Fit(float widths, float screen)
    {
        image.WindowSize = new Vector2(widths, 1);
        if (image.Picture is { } picture) Node.SizeDelta = new Vector2(0, screen / widths * picture.Height / picture.Width);
    }

    private void Go(float widths) => image.WindowAt = new Vector2((image.WindowAt.X + widths) % 1, image.WindowAt.Y);
}
