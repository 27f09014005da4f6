using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>How one picture is made: which drawing, and what is done to it.</summary>
internal sealed record Recipe(string Path, string Drawing)
{
    public PictureLook Look { get; init; } = new();

    /// <summary>A drawing that shows behind this one, such as the string of a balloon.</summary>
    public string? Behind { get; init; }

    /// <summary>The part of the drawing to show; its whole sheet when not told.</summary>
    public SKRect? Box { get; init; }

    /// <summary>The longer side in units of the layout; 0 keeps the drawing's own size.</summary>
    public float Size { get; init; }
}
