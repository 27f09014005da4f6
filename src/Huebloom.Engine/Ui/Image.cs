using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

public enum ImageMode
{
    /// <summary>The whole picture, stretched to the object's size.</summary>
    Plain,

    /// <summary>Stretched in its middle only, as boards and wide buttons are.</summary>
    Sliced,

    /// <summary>Again and again at its own size.</summary>
    Tiled,

    /// <summary>A part of it, growing from one side.</summary>
    Bar,

    /// <summary>A part of it, growing clockwise from the top.</summary>
    Ring,
}

/// <summary>A picture on the screen. One that never had a picture is a plain rectangle in its colour, such as the dimmer behind a popup.</summary>
public sealed class Image : Graphic, INaturalSize, ITellsItself
{
    // Light and almost without colour, with all shades kept.
    private static readonly SKColorFilter paleness = SKColorFilter.CreateColorMatrix(
    [
        0.09f, 0.16f, 0.04f, 0, 0.61f,
        0.09f, 0.16f, 0.04f, 0, 0.57f,
        0.09f, 0.16f, 0.04f, 0, 0.55f,
        0, 0, 0, 0.85f, 0,
    ]);

    private readonly Tint tint = new();
    private Picture? picture;
    private bool isPlain = true;
    private SKPath? sector;
    private SKMatrix lastPlace;
    private (Vector2 Size, float Amount) sectorOf;

    /// <summary>Once an image was given a picture it is no plain rectangle any more: without one it shows nothing.</summary>
    public Picture? Picture
    {
        get => picture;
        set
        {
            (picture, isPlain) = (value, false);
            if (IsOn) World.Scene.HasNewPictures = true;
        }
    }

    public ImageMode Mode { get; set; }

    /// <summary>Shown in pale grey, as what a child can still win.</summary>
    public bool Pale { get; set; }

    /// <summary>How much of a bar or ring is shown, 0..1.</summary>
    public float Amount { get; set; } = 1;

    /// <summary>The direction in which a bar grows.</summary>
    public Direction Grows { get; set; } = Direction.Right;

    public Vector2? NaturalSize => picture == null ? null : new Vector2(picture.Width, picture.Height);

    public override void Prepare() => picture?.Prepare(Mode is ImageMode.Sliced or ImageMode.Tiled ? new Vector2(picture.Width, picture.Height) : Node.Size);

    /// <summary>Makes the object as large as the picture.</summary>
    public void TakeNaturalSize()
    {
        if (NaturalSize is { } size) Node.Size = size;
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (Picture == null && !isPlain) return;
        var paint = tint.Paint(Colour, alpha, multiply: Picture != null);
        if (paint.Color.Alpha == 0) return;
        if (Pale) paint.ColorFilter = paleness;
        float amount = Math.Clamp(Amount, 0, 1);
        var box = SKRect.Create(size.X, size.Y);
        switch (Mode)
        {
            case ImageMode.Bar or ImageMode.Ring when amount <= 0:
                break;
            case ImageMode.Bar when Picture is { Slice.IsEmpty: false } rounded:
                // Its rounded end goes along.
                rounded.DrawSliced(canvas, Part(size, amount, new Vector2(rounded.Slice.Left + rounded.Slice.Right, rounded.Slice.Top + rounded.Slice.Bottom)), paint);
                break;
            case ImageMode.Bar:
                canvas.ClipRect(Part(size, amount, Vector2.Zero), SKClipOperation.Intersect, antialias: true);
                Fill(canvas, box, paint);
                break;
            case ImageMode.Ring when amount < 1:
                canvas.ClipPath(Sector(size, amount), SKClipOperation.Intersect, antialias: true);
                Fill(canvas, box, paint);
                break;
            case ImageMode.Sliced when Picture != null:
                Picture.DrawSliced(canvas, box, paint);
                break;
            case ImageMode.Tiled when Picture != null:
                Picture.DrawTiled(canvas, box, paint);
                break;
            default:
                Fill(canvas, box, paint);
                break;
        }
    }

    private void Fill(SKCanvas canvas, SKRect box, SKPaint paint)
    {
        if (Picture == null)
        {
            canvas.DrawRect(box, paint);
            return;
        }
        var now = canvas.TotalMatrix;
        Picture.Draw(canvas, box, paint, atRest: lastPlace == now || lastPlace == default);
        lastPlace = now;
    }

    private SKRect Part(Vector2 size, float amount, Vector2 least)
    {
        float width = Math.Max(size.X * amount, least.X), height = Math.Max(size.Y * amount, least.Y);
        return Grows switch
        {
            Direction.Right => new SKRect(0, 0, width, size.Y),
            Direction.Left => new SKRect(size.X - width, 0, size.X, size.Y),
            Direction.Up => new SKRect(0, size.Y - height, size.X, size.Y),
            _ => new SKRect(0, 0, size.X, height),
        };
    }

    private SKPath Sector(Vector2 size, float amount)
    {
        if (sector != null && sectorOf == (size, amount)) return sector;
        float reach = size.Length();
        using var builder = new SKPathBuilder();
        builder.MoveTo(size.X / 2, size.Y / 2);
        builder.ArcTo(SKRect.Create(size.X / 2 - reach, size.Y / 2 - reach, reach * 2, reach * 2), -90, amount * 360, forceMoveTo: false);
        builder.Close();
        sector?.Dispose();
        sectorOf = (size, amount);
        return sector = builder.Detach();
    }

    string ITellsItself.Tell() => Picture?.Path ?? "";
}
