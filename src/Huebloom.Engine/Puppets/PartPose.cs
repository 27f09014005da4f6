using System.Numerics;

namespace Huebloom.Engine;

/// <summary>How one part of a puppet stands at a moment, against how it is drawn.</summary>
internal struct PartPose
{
    public static readonly PartPose AsDrawn = new() { Size = Vector2.One };

    public Vector2 Shift, Size;

    /// <summary>Degrees clockwise.</summary>
    public float Turn;

    public int Look;

    /// <summary>Becomes the way from another pose to this one. False if that is further than <paramref name="most"/>.</summary>
    public bool Subtract(in PartPose other, float most)
    {
        Shift -= other.Shift;
        Size -= other.Size;
        Turn -= other.Turn;
        // Whole turns are the same place; a bent elbow must not straighten the wrong way round.
        if (MathF.Abs(Turn) > 270) Turn -= 360 * MathF.Round(Turn / 360);
        return Shift.LengthSquared() <= most * most;
    }

    public void Add(in PartPose difference, float share)
    {
        Shift += difference.Shift * share;
        Size += difference.Size * share;
        Turn += difference.Turn * share;
    }

    /// <summary>Grown and turned about the joint, then shifted.</summary>
    public readonly Matrix3x2 About(Vector2 joint)
    {
        var (sin, cos) = MathF.SinCos(Turn * MathF.PI / 180);
        var turned = new Matrix3x2(cos * Size.X, sin * Size.X, -sin * Size.Y, cos * Size.Y, 0, 0);
        turned.Translation = joint + Shift - Vector2.Transform(joint, turned);
        return turned;
    }
}
