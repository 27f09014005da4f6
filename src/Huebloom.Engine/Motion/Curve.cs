using System.Numerics;

namespace Huebloom.Engine;

/// <summary>A smooth way through points.</summary>
public static class Curve
{
    /// <summary>The place at a part of the way, 0..1; every point takes the same share of the time.</summary>
    public static Vector2 At(IReadOnlyList<Vector2> points, float t)
    {
        if (points.Count == 0) return Vector2.Zero;
        float place = Math.Clamp(t, 0, 1) * (points.Count - 1);
        int i = Math.Min((int)place, points.Count - 2);
        if (i < 0) return points[0];
        float u = place - i;
        Vector2 a = points[Math.Max(i - 1, 0)], b = points[i], c = points[i + 1], d = points[Math.Min(i + 2, points.Count - 1)];
        return 0.5f * (2 * b + (c - a) * u + (2 * a - 5 * b + 4 * c - d) * u * u + (3 * b - a - 3 * c + d) * u * u * u);
    }
}
