/*
 * Draws the living particles of the emitter. Draw builds one matrix from particle space to the
 * canvas, has TakeStamps fetch an image for each kind of picture, and then places the stamp of
 * each particle with size, turn and alpha worked out from its age. It changes no particle; moving,
 * birth and death happen in Animate. Prepare asks for the pictures at the same scale that
 * TakeStamps uses, so the two must change together.
 */
using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

// Each picture is taken once a frame; every particle is then one image drawn with a matrix of its own.
public sealed partial class ParticleEmitter
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    /// <summary>
    /// Height left by Flutter, as a share of the full one; a piece falls below it when turned by
    /// more than about 66 degrees.
    /// </summary>
    private const float Thin = 0.4f;

    private readonly Tint tint = new();
    private Stamp[] stamps = [];

    public override void Prepare()
    {
        // Piece.Y is taken as the largest size: with 24, a picture of 200 by 100 is prepared at 24
        // by 12. Before the first Restart there are no kinds and nothing is done.
        foreach (var picture in kinds ?? []) picture.Prepare(new Vector2(picture.Width, picture.Height) * (Piece.Y / Math.Max(picture.Width, picture.Height)));
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (count == 0) return;
        var corner = Node.Corner;
        // From own units, y up from the pivot, to those of the drawing.
        var own = new Matrix3x2(1, 0, 0, -1, -corner.X, corner.Y + size.Y);
        // Loose particles are stored in screen space, so they first go back through the node's
        // matrix.
        if (Loose && Matrix3x2.Invert(Node.Matrix, out var back)) own = back * own;
        var m = canvas.TotalMatrix;
        // SetMatrix replaces the canvas's matrix rather than adding to it, so that one has to be
        // part of own.
        own *= new Matrix3x2(m.ScaleX, m.SkewY, m.SkewX, m.ScaleY, m.TransX, m.TransY);
        TakeStamps(canvas);
        for (int i = 0; i < count; i++) Draw(canvas, particles[i], own, alpha);
        canvas.SetMatrix(m);
    }

    private void Draw(SKCanvas canvas, in Particle particle, in Matrix3x2 own, float alpha)
    {
        var stamp = stamps[particle.Kind];
        // Move drops a particle once its age reaches its life, so part stays below 1.
        float part = particle.Age / particle.Life, scale = particle.Size * At(Grow, part);
        alpha *= At(Fade, part);
        if (stamp.Image == null || scale <= 0 || alpha <= 0.004f) return;
        float turn = particle.Turn * MathF.PI / 180;
        // A picture's top points up, at 90 degrees, hence the quarter turn taken off: flying right
        // gives -90, which lays the top to the right.
        if (Ahead) turn += MathF.Atan2(particle.Speed.Y, particle.Speed.X) - MathF.PI / 2;
        var place = particle.Place;
        if (Sway != 0) place.X += Sway * MathF.Sin(particle.Phase + particle.Age * 4);
        // Runs from 1 to -1 and back; below 0 the picture is mirrored, as if seen from behind.
        float flat = Flutter == 0 ? 1 : MathF.Cos(particle.Phase + particle.Age * Flutter * MathF.Tau);
        // The order matters: size, turn, place, then the way to the canvas. The minus flips the
        // image, whose y runs down, into a space where y runs up.
        var matrix = Matrix3x2.CreateScale(scale, -scale * flat) * Matrix3x2.CreateRotation(turn) * Matrix3x2.CreateTranslation(place) * own;
        canvas.SetMatrix(new SKMatrix(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1));
        var paint = tint.Paint(Colour, alpha, multiply: true);
        // What is seen from its edge has no soft one left.
        paint.IsAntialias = !stamp.EndsSoftly || MathF.Abs(flat) < Thin;
        canvas.DrawImage(stamp.Image, stamp.Box, Smooth, paint);
        paint.IsAntialias = true;
    }

    private void TakeStamps(SKCanvas canvas)
    {
        if (stamps.Length != kinds!.Length) stamps = new Stamp[kinds.Length];
        for (int i = 0; i < stamps.Length; i++)
        {
            var picture = kinds[i];
            float longer = Math.Max(picture.Width, picture.Height);
            if (picture.Raster(canvas, Piece.Y / longer) is not { } raster) continue;
            var area = raster.Area;
            // Puts the middle of the picture at 0. For 200 by 100, an area that covers it all
            // becomes -0.5 to 0.5 across and -0.25 to 0.25 down, so a particle's size works
            // directly as its scale.
            area.Offset(-picture.Width / 2, -picture.Height / 2);
            stamps[i] = new Stamp(raster.Image, new SKRect(area.Left / longer, area.Top / longer, area.Right / longer, area.Bottom / longer), raster.EndsSoftly);
        }
    }

    private static float At(float[] course, float part)
    {
        // Needs at least one value. With 0; 1; 1; 0 a part of 0.5 gives place 1.5, between the two
        // ones. The Min below keeps i + 1 inside the list when part is 1.
        if (course.Length == 1) return course[0];
        float place = part * (course.Length - 1);
        int i = Math.Min((int)place, course.Length - 2);
        return course[i] + (course[i + 1] - course[i]) * (place - i);
    }

    /// <summary>An image and where it lies about the middle of a picture whose longer side is 1.</summary>
    private readonly record struct Stamp(SKImage? Image, SKRect Box, bool EndsSoftly);
}
