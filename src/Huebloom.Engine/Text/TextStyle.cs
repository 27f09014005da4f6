using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>Where a text stands in its box.</summary>
public enum TextAlign
{
    UpperLeft, UpperCentre, UpperRight,
    MiddleLeft, MiddleCentre, MiddleRight,
    LowerLeft, LowerCentre, LowerRight,
}

public static class OtherSide
{
    extension(TextAlign align)
    {
        /// <summary>The same place at the other side: left for right.</summary>
        public TextAlign Other => align + (((int)align % 3) switch { 0 => 2, 2 => -2, _ => 0 });
    }
}

/// <summary>How a text fills its box. Lengths are canvas units.</summary>
public record struct TextStyle()
{
    /// <summary>The family of fonts.tsv that is asked first for letters of its scripts, such as "Jua"; none: the first in the table.</summary>
    public string? Font { get; set; }

    public bool Bold { get; set; }

    /// <summary>Capitals are about two thirds of it tall, in every script.</summary>
    public float Size { get; set; } = 32;

    /// <summary>Takes the largest size from <see cref="MinSize"/> to <see cref="MaxSize"/> at which all of the text fits, instead of <see cref="Size"/>.</summary>
    public bool BestFit { get; set; }

    public float MinSize { get; set; } = 10;

    public float MaxSize { get; set; } = 40;

    public TextAlign Align { get; set; } = TextAlign.MiddleCentre;

    /// <summary>The distance of lines, as a multiple of the usual one.</summary>
    public float LineSpacing { get; set; } = 1;

    /// <summary>Switched off, a line ends only where the text says so, and may be longer than its box.</summary>
    public bool Wrap { get; set; } = true;

    /// <summary>Tags are read as letters, as in what a person typed.</summary>
    public bool Literal { get; set; }
}

/// <summary>A line as it was laid out: its text, where it begins in the whole text, and its place in the box (y down).</summary>
public sealed record TextLine(string Text, int Start, SKRect Place);
