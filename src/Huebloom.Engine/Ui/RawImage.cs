using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>
/// A moving window over a picture that repeats for ever, as the sky that drifts behind a game;
/// or a picture that the game made itself, such as what a child painted.
/// </summary>
public sealed class RawImage : Graphic, INaturalSize, ITellsItself
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    private readonly Tint tint = new();
    private (SKMatrix Place, SKRect Window) last;

    public Picture? Picture { get; set; }

    /// <summary>Made by the game; shown in place of <see cref="Picture"/>. It belongs to whoever made it.</summary>
    public SKImage? Made { get; set; }

    /// <summary>The window's lower left corner, in parts of the picture; 0.5 0 begins in its middle.</summary>
    public Vector2 WindowAt { get; set; }

    /// <summary>The window's size in parts of the picture: 1 1 is all of it.</summary>
    public Vector2 WindowSize { get; set; } = Vector2.One;

    public Vector2? NaturalSize => Made is { } made ? new Vector2(made.Width, made.Height) : Picture is { } picture ? new Vector2(picture.Width, picture.Height) : null;

    public override void Prepare() => Picture?.Prepare(Node.Size / WindowSize);

    protected internal override void Draw(SKCanvas canvas, Vector2 size, float alpha)
    {
        var paint = tint.Paint(Colour, alpha, multiply: true);
        var box = SKRect.Create(size.X, size.Y);
        // The window is told from below, drawings run down.
        var window = SKRect.Create(WindowAt.X, 1 - WindowAt.Y - WindowSize.Y, WindowSize.X, WindowSize.Y);
        if (Made != null)
        {
            var seen = new SKRect(window.Left * Made.Width, window.Top * Made.Height, window.Right * Made.Width, window.Bottom * Made.Height);
            canvas.DrawImage(Made, seen, box, Smooth, paint);
        }
        else if (Picture != null)
        {
            var now = (canvas.TotalMatrix, window);
            Picture.DrawWindow(canvas, box, window, paint, atRest: last == now);
            last = now;
        }
    }

    string ITellsItself.Tell() => Picture?.Path ?? "";
}
