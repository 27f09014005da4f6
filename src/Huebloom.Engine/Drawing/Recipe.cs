using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>How one picture is made: which drawing, and what is done to it.</summary>
internal sealed record Recipe(string Path, string Drawing)
{
    public PictureLook Look { get; init; } = new();

    /// <summary>A drawing that shows behind this one, such as the string of a balloon.</summary>
    public string? Behind { get; init; }

    /// <summary>A drawing that repeats to all sides and shows wherever this one has colour, in its own place.</summary>
    public string? Pattern { get; init; }

    /// <summary>How large the pattern is in the drawing's units.</summary>
    public float PatternScale { get; init; } = 1;

    /// <summary>The part of the drawing to show; its whole sheet when not told.</summary>
    public SKRect? Box { get; init; }

    /// <summary>The longer side in units of the layout; 0 keeps the drawing's own size.</summary>
    public float Size { get; init; }
}
