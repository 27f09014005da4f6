using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>One layer of a landscape. Clouds drift by themselves; when the next board comes near layers pass by fast and far ones slowly.</summary>
public sealed class PassingLayer : Component, IAnimated
{
    [Part(".")] private RawImage image = null!;

    /// <summary>How far it drifts in a second, in widths of its picture.</summary>
    public float Drift;

    /// <summary>How far it goes for the next board, in widths of its picture.</summary>
    public float Way;

    /// <summary>How long it takes to go there.</summary>
    public float Seconds = 2.6f;

    public void Animate(double seconds)
    {
        if (Drift != 0) Go(Drift * (float)seconds);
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

    // As many widths of the picture as fit over the screen, in its own proportions. What never moves, like the sun, is there once.
    internal void Fit(float widths, float screen)
    {
        if (image.Picture is not { } picture) return;
        float whole = screen / widths;
        // Pictures in their own size are drawn fastest.
        if (Math.Abs(whole / picture.Width - 1) < 0.01f) whole = picture.Width;
        float seen = Way == 0 ? 1 : screen / whole;
        image.WindowSize = new Vector2(seen, 1);
        Node.SizeDelta = new Vector2(whole * seen - screen, whole * picture.Height / picture.Width);
    }

    private void Go(float widths) => image.WindowAt = new Vector2((image.WindowAt.X + widths) % 1, image.WindowAt.Y);
}
