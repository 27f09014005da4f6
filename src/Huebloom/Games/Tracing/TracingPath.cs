using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The points of one line of a shape, from the middle of its board.</summary>
public sealed class TracingPath : Component
{
    /// <summary>So far apart, to one side, two points may lie at most.</summary>
    private const float Widest = Canvas.WorldUnit;

    public Vector2[] Points { get; set; } = [];

    /// <summary>The same with points between those that lie too far apart for a finger to go from one to the next.</summary>
    public List<Vector2> Dense()
    {
        List<Vector2> dense = [];
        foreach (var point in Points)
        {
            if (dense.Count > 0 && IsFar(point - dense[^1])) Approach(dense, point);
            dense.Add(point);
        }
        return dense;
    }

    private static bool IsFar(Vector2 way) => MathF.Abs(way.X) > Widest || MathF.Abs(way.Y) > Widest;

    // Halves the way that is left until its first half is short enough, again and again.
    private static void Approach(List<Vector2> dense, Vector2 end)
    {
        Vector2 here, ahead;
        do
        {
            (here, ahead) = (dense[^1], end);
            var half = (here + ahead) / 2;
            while (Vector2.Distance(here, half) > Widest) (ahead, half) = (half, (here + half) / 2);
            dense.Add(half);
        }
        while (Vector2.Distance(here, ahead) > Widest);
    }
}
