namespace Huebloom.Engine;

/// <summary>The borders of a picture that keep their size when it is stretched, as on a button or a board.</summary>
public readonly record struct PictureSlice(float Left, float Top, float Right, float Bottom)
{
    public bool IsEmpty => Left + Top + Right + Bottom == 0;

    /// <summary>Reads the note that a drawing carries: data-slice="left top right bottom".</summary>
    internal static PictureSlice Read(string? note)
    {
        if (note == null) return default;
        return SvgReader.Numbers(note) is [var left, var top, var right, var bottom]
            ? new PictureSlice(left, top, right, bottom)
            : throw new FormatException("data-slice should be four numbers: left, top, right and bottom");
    }

    public static PictureSlice operator *(PictureSlice slice, float by) => new(slice.Left * by, slice.Top * by, slice.Right * by, slice.Bottom * by);
}
