using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>
/// What a finger paints on. Without a colour the brush wipes the picture away, so that what lies under it comes out; with one it
/// colours what is white in the picture, and all else stays. Without a picture it is an empty white sheet.
/// </summary>
public sealed class PaintPaper : Graphic, INaturalSize
{
    private readonly SKPaint look = new();
    private readonly SKPaint brush = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, Style = SKPaintStyle.Stroke };
    private Picture? picture;
    private PaintedSheet? sheet;
    private Task<PaintedSheet>? coming;
    private SKMatrix lastPlace;

    /// <summary>Another one is whole.</summary>
    public Picture? Picture
    {
        get => picture;
        set
        {
            picture = value;
            Discard();
            if (IsOn) World.Scene.HasNewPictures = true;
        }
    }

    /// <summary>The colour that the brush paints with; none: it wipes away.</summary>
    public SKColor? Ink { get; set; }

    /// <summary>The width of the brush, which is round, in units of the paper.</summary>
    public float Brush { get; set; } = 100;

    /// <summary>How many pixels the sheet has to a unit, for a picture that is kept: else they are those of the window.</summary>
    public float? Fineness { get; set; }

    private float PixelsToUnit => Fineness ?? World.Pictures.Scale;

    public Vector2? NaturalSize => picture == null ? null : new Vector2(picture.Width, picture.Height);

    /// <summary>
    /// How much the child still has to do, from 1 to 0: of what the picture covers when it is wiped away, of its white when it is coloured.
    /// Where there is nothing to do, nothing counts.
    /// </summary>
    public float Left => sheet?.Left ?? 1;

    /// <summary>The picture has something to wipe away or, with a colour, something white. Not so a missing or broken one.</summary>
    public bool HasWork => picture != null && Sheet().HasWork;

    /// <summary>The paper is as it was.</summary>
    public void Renew() => sheet?.Clean();

    /// <summary>The first stroke must not wait for the sheet.</summary>
    public override void Prepare()
    {
        picture?.Prepare(Node.Size);
        if (sheet != null || coming != null) return;
        var (on, size, scale, colours) = (picture, Node.Size, PixelsToUnit, Ink != null);
        coming = Aside.Run(() => new PaintedSheet(on, size, scale, colours));
    }

    /// <summary>The brush goes from one place of the screen to another; a single dab when the two are the same.</summary>
    public void Paint(Vector2 from, Vector2 to)
    {
        var (a, b) = (OnPaper(from), OnPaper(to));
        if (float.IsNaN(a.X) || float.IsNaN(b.X)) return;
        var way = new SKRect(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
        way.Inflate(Brush / 2 + 1, Brush / 2 + 1);
        if (!way.IntersectsWith(SKRect.Create(Node.Size.X, Node.Size.Y))) return;
        Sheet().Paint(way, colours: Ink != null, canvas =>
        {
            (brush.StrokeWidth, brush.Color, brush.BlendMode) = (Brush, Ink ?? SKColors.White, Ink == null ? SKBlendMode.Clear : SKBlendMode.SrcOver);
            // A line of no length would not be seen.
            canvas.DrawLine(a.X, a.Y, b.X, b.Y + (a == b ? 0.01f : 0), brush);
        });
    }

    /// <summary>What is left of the work is done at once.</summary>
    public void Finish() => Sheet().Paint(SKRect.Create(Node.Size.X, Node.Size.Y), colours: Ink != null, canvas => canvas.Clear(Ink ?? SKColors.Transparent));

    /// <summary>What was painted, as a file; none while the paper is as it was.</summary>
    public byte[]? Save() => sheet?.Save();

    /// <summary>Brings back what <see cref="Save"/> gave. False when the file is no picture; the paper is as it was then.</summary>
    public bool Load(byte[]? file)
    {
        Renew();
        using var saved = file == null ? null : SKImage.FromEncodedData(file);
        if (saved == null) return false;
        var all = SKRect.Create(Node.Size.X, Node.Size.Y);
        Sheet().Paint(all, colours: true, canvas =>
        {
            canvas.Clear();
            canvas.DrawImage(saved, all, new SKSamplingOptions(SKFilterMode.Linear));
        });
        return true;
    }

    /// <summary>Whether a point is as it was, told from the lower left corner.</summary>
    public bool IsLeft(Vector2 point) => sheet?.IsLeft(point.X, Node.Size.Y - point.Y) ?? true;

    protected internal override void Draw(SKCanvas canvas, Vector2 size, float alpha)
    {
        var box = SKRect.Create(size.X, size.Y);
        look.Color = SKColors.White.WithAlpha((byte)(alpha * Colour.Alpha));
        var now = canvas.TotalMatrix;
        bool atRest = lastPlace == now || lastPlace == default;
        if (sheet != null) sheet.Draw(canvas, box, look, atRest);
        else if (picture != null) picture.Draw(canvas, box, look, atRest);
        else canvas.DrawRect(box, look);
        lastPlace = now;
    }

    private PaintedSheet Sheet()
    {
        if (sheet != null) return sheet;
        sheet = coming?.GetAwaiter().GetResult();
        coming = null;
        // The paper may have got another size meanwhile.
        if (sheet != null && sheet.Size != Node.Size) Discard();
        return sheet ??= new PaintedSheet(picture, Node.Size, PixelsToUnit, Ink != null);
    }

    private void Discard()
    {
        coming?.ContinueWith(static late => late.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        sheet?.Dispose();
        (sheet, coming) = (null, null);
    }

    // From the upper left corner, y down.
    private Vector2 OnPaper(Vector2 screen)
    {
        var own = Node.FromScreen(screen) - Node.Corner;
        return new Vector2(own.X, Node.Size.Y - own.Y);
    }

    protected internal override void OnDestroy()
    {
        Discard();
        look.Dispose();
        brush.Dispose();
    }
}
