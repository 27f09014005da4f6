using System.Numerics;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>
/// The body of one puppet on the screen: how its parts stand at this moment. One move flows into the next,
/// so that nothing jumps when a child taps in the middle of a wave.
/// </summary>
public sealed class PuppetFigure
{
    private const float BlendTime = 0.15f;

    /// <summary>Two poses further apart than this many units are two entrances, not one motion.</summary>
    private const float TooFar = 400;

    /// <summary>Quieter than this the mouth is shut.</summary>
    private const float Quiet = 0.16f;

    /// <summary>Soft edges reach a little further than the drawing.</summary>
    private const float Rim = 8;

    private readonly PartPose[] pose, difference;
    private readonly Matrix3x2[] places;
    private readonly bool[] hidden;
    private Move move = Move.Rest;
    private float blend, shownTime, lastScale;
    private bool seen, hasSpoken;
    private (float Loudness, bool InWords)? voice;

    public PuppetFigure(PuppetDrawing drawing)
    {
        Drawing = drawing;
        int count = drawing.Parts.Length;
        (pose, difference, places, hidden) = (new PartPose[count], new PartPose[count], new Matrix3x2[count], new bool[count]);
        Pose(0);
    }

    public PuppetDrawing Drawing { get; }

    /// <summary>Faces the other way, about the middle of the drawing.</summary>
    public bool Mirrored { get; set; }

    /// <summary>Parts that are left out with all that hangs on them, such as the tail of one who sits in a car.</summary>
    public string[] Without
    {
        get;
        set
        {
            field = value;
            for (int i = 0; i < hidden.Length; i++) hidden[i] = IsLeftOut(i);
        }
    } = [];

    /// <summary>From the drawing to where this part of it is now: what a paw holds is drawn with it. Units of the drawing, y down.</summary>
    public Matrix3x2 PlaceOf(string part) => Drawing.Find(part) is var number and >= 0 ? places[number] : Matrix3x2.Identity;

    /// <summary>
    /// What is heard of the character, if anything. Its mouth follows: moves tell how a mouth opens, the voice when.
    /// After the last word it stays shut until another move begins.
    /// </summary>
    internal (float Loudness, bool InWords)? Voice
    {
        set
        {
            voice = value;
            hasSpoken |= value != null;
        }
    }

    /// <summary>Stands as drawn until the animation moves it on.</summary>
    public void StandAsDrawn()
    {
        Array.Fill(pose, PartPose.AsDrawn);
        blend = 0;
        PlaceParts();
    }

    /// <summary>Comes into sight: without a way from the pose that it had before.</summary>
    public void Appear()
    {
        (seen, blend) = (false, 0);
        Pose(shownTime);
    }

    /// <summary>
    /// The limbs go on from how they were, but this part is at once where the present move has it: for somebody whose object has just
    /// been put to where his body was.
    /// </summary>
    public void StayInPlace(string part)
    {
        for (int i = Drawing.Find(part); i >= 0; i = Drawing.Parts[i].Parent) difference[i].Shift = Vector2.Zero;
        Pose(shownTime);
    }

    /// <summary>What it covers as it stands now, in the units of its drawing.</summary>
    internal SKRect Covered
    {
        get
        {
            var whole = SKRect.Empty;
            for (int i = 0; i < places.Length; i++)
            {
                var part = Drawing.Parts[i];
                if (part.Looks.Length == 0 || hidden[i] || part.Looks[pose[i].Look] is not { IsEmpty: false } look) continue;
                ref var m = ref places[i];
                var box = new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1).MapRect(look.Picture.CullRect);
                whole = whole.IsEmpty ? box : SKRect.Union(whole, box);
            }
            if (Mirrored) whole = new SKRect(2 * Drawing.Box.MidX - whole.Right, whole.Top, 2 * Drawing.Box.MidX - whole.Left, whole.Bottom);
            return SKRect.Inflate(whole, Rim, Rim);
        }
    }

    /// <summary>Draws the puppet in the units of its drawing, y down, or only some of its parts.</summary>
    public void Draw(SKCanvas canvas, int first = 0, int last = int.MaxValue)
    {
        if (Pictures(canvas, out float scale) is not { } pictures) return;
        lastScale = scale;
        var before = canvas.TotalMatrix;
        var whole = Mirrored ? before.PreConcat(SKMatrix.CreateScale(-1, 1, Drawing.Box.MidX, 0)) : before;
        for (int i = first; i < places.Length && i <= last; i++)
        {
            var part = Drawing.Parts[i];
            if (part.Looks.Length == 0 || hidden[i]) continue;
            if (pictures.Get(part.Looks[pose[i].Look]) is not { } picture) continue;
            ref var m = ref places[i];
            canvas.SetMatrix(whole.PreConcat(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1)));
            canvas.DrawImage(picture.Image, picture.Area, new SKSamplingOptions(SKFilterMode.Linear));
        }
        canvas.SetMatrix(before);
    }

    /// <summary>What <see cref="Draw"/> will need on this canvas, another thread begins to paint.</summary>
    internal void Prepare(SKCanvas canvas)
    {
        if (Pictures(canvas, out _) is not { } pictures) return;
        List<PuppetLook>? missing = null;
        for (int i = 0; i < places.Length; i++)
            if (Drawing.Parts[i].Looks is { Length: > 0 } looks && !hidden[i] && pictures.Misses(looks[pose[i].Look]))
                (missing ??= []).Add(looks[pose[i].Look]);
        if (missing != null) Paint(pictures, missing);
    }

    // Apart, or each call would make room for what the other thread has to know.
    private static void Paint(PuppetPictures pictures, List<PuppetLook> looks) => Aside.Run(() => looks.ForEach(look => pictures.Get(look)));

    /// <summary>Of the size in which it is seen, or none where it is too small to be seen.</summary>
    private PuppetPictures? Pictures(SKCanvas canvas, out float scale)
    {
        var m = canvas.TotalMatrix;
        scale = Math.Max(MathF.Sqrt(m.ScaleX * m.ScaleX + m.SkewY * m.SkewY), MathF.Sqrt(m.SkewX * m.SkewX + m.ScaleY * m.ScaleY));
        if (scale < 0.001f) return null;
        return Drawing.PicturesFor(scale, changes: lastScale != 0 && MathF.Abs(scale - lastScale) > lastScale * 0.001f);
    }

    /// <summary>Begins a move, or begins it anew, from the pose that is shown.</summary>
    internal void Begin(Move next)
    {
        pose.CopyTo(difference, 0);
        hasSpoken &= move == next;
        move = next;
        blend = 0;
        Pose(0);
        if (!seen) return;
        for (int i = 0; i < pose.Length; i++)
            if (!difference[i].Subtract(in pose[i], TooFar))
                return;
        blend = BlendTime;
        Pose(0);
    }

    /// <summary>Shows the move at a time of its own, this many seconds later than the last time.</summary>
    internal void Show(float time, float seconds)
    {
        seen = true;
        blend = Math.Max(0, blend - seconds);
        Pose(time);
    }

    private void Pose(float time)
    {
        shownTime = time;
        Array.Fill(pose, PartPose.AsDrawn);
        foreach (ref readonly var fitted in Drawing.Fit(move).AsSpan())
        {
            ref var part = ref pose[fitted.Part];
            switch (fitted.Track.Kind)
            {
                case MoveKind.Shift: part.Shift = fitted.Track.At(time) * Drawing.Shifts; break;
                case MoveKind.Turn: part.Turn = fitted.Track.At(time).X; break;
                case MoveKind.Grow: part.Size = fitted.Track.At(time); break;
                case MoveKind.Look: part.Look = fitted.Looks[fitted.Track.KeyAt(time)]; break;
            }
        }
        if (hasSpoken && Drawing.Mouth is { } mouth) FollowVoice(ref pose[mouth.Part], mouth);
        if (blend > 0)
        {
            float left = blend / BlendTime;
            left = left * left * (3 - 2 * left);
            for (int i = 0; i < pose.Length; i++) pose[i].Add(in difference[i], left);
        }
        PlaceParts();
    }

    private void FollowVoice(ref PartPose part, Mouth mouth)
    {
        var (loudness, inWords) = voice ?? (0, false);
        if (loudness < Quiet) part.Look = mouth.Shut;
        else if (inWords && part.Look == mouth.Shut) part.Look = mouth.Open;
        if (part.Look != mouth.Shut) part.Size.Y *= 0.6f + 0.5f * loudness;
    }

    private void PlaceParts()
    {
        foreach (int i in Drawing.ParentsFirst)
        {
            var part = Drawing.Parts[i];
            places[i] = pose[i].About(part.Joint);
            if (part.Parent >= 0) places[i] *= places[part.Parent];
        }
    }

    private bool IsLeftOut(int part)
    {
        for (; part >= 0; part = Drawing.Parts[part].Parent)
            if (Without.Contains(Drawing.Parts[part].Name, StringComparer.OrdinalIgnoreCase))
                return true;
        return false;
    }
}
