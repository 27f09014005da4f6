using System.Numerics;

namespace Huebloom.Engine;

/// <summary>A box or a circle on the screen: a middle, two half sides, and how far it reaches around them.</summary>
internal readonly record struct Outline(Vector2 Centre, Vector2 Right, Vector2 Up, float Radius)
{
    public bool Contains(Vector2 point) => Meets(new Outline(point, default, default, 0), out _);

    /// <summary>Whether the two overlap, and the shortest way for this one to come free.</summary>
    public bool Meets(in Outline other, out Vector2 wayOut)
    {
        wayOut = default;
        float least = float.MaxValue;
        return IsOpen(Across(Right), other, ref least, ref wayOut) && IsOpen(Across(Up), other, ref least, ref wayOut)
            && IsOpen(Across(other.Right), other, ref least, ref wayOut) && IsOpen(Across(other.Up), other, ref least, ref wayOut)
            && IsOpen(other.Nearest(Centre) - Nearest(other.Centre), other, ref least, ref wayOut);
    }

    // Two outlines are apart when any line across one of their sides can be drawn between them.
    private bool IsOpen(Vector2 axis, in Outline other, ref float least, ref Vector2 wayOut)
    {
        float length = axis.Length();
        if (length < 1e-4f) return true;
        axis /= length;
        float between = Vector2.Dot(other.Centre - Centre, axis), depth = Reach(axis) + other.Reach(axis) - MathF.Abs(between);
        if (depth <= 0) return false;
        if (depth < least) (least, wayOut) = (depth, axis * (between > 0 ? -depth : depth));
        return true;
    }

    private float Reach(Vector2 axis) => MathF.Abs(Vector2.Dot(Right, axis)) + MathF.Abs(Vector2.Dot(Up, axis)) + Radius;

    private Vector2 Nearest(Vector2 point) => Centre + Towards(Right, point) + Towards(Up, point);

    private Vector2 Towards(Vector2 side, Vector2 point) =>
        side == default ? default : side * Math.Clamp(Vector2.Dot(point - Centre, side) / side.LengthSquared(), -1, 1);

    private static Vector2 Across(Vector2 side) => new(-side.Y, side.X);
}
