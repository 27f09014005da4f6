namespace Huebloom.Engine;

/// <summary>The borders of a picture that keep their size when it is stretched, as on a button or a board.</summary>
public readonly record struct PictureSlice(float Left, float Top, float Right, float Bottom)
{
    public bool IsEmpty => Left + Top + Right + Bottom == 0;

    /// <summary>Reads the note that a drawing carries: data-slice="left top right bottom".</summary>
    internal static PictureSlice Read(string? note)
    {
        if (note == null) return default;
        float[] n = SvgReader.Numbers(note);
        return new PictureSlice(n[0], n[1], n[2], n[3]);
    }

    public static PictureSlice operator *(PictureSlice slice, float by) => new(slice.Left * by, slice.Top * by, slice.Right * by, slice.Bottom * by);
}
