using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>One line of a shape: a row of unseen dots on the road, which the child's finger takes one after another.</summary>
public sealed class TracingLine : Component
{
    private Node[] dots = [];

    /// <summary>The number of the dot that is taken next.</summary>
    public int LetterIndex { get; private set; }

    public IReadOnlyList<Node> Dots => dots;

    public bool IsDone => LetterIndex == dots.Length;

    /// <summary>The dot that is taken next; none when the line is done.</summary>
    public Node? Next => IsDone ? null : dots[LetterIndex];

    public static TracingLine Lay(Node road, int number, IReadOnlyList<Vector2> points)
    {
        var row = new Node($"Green_{number}");
        row.SetParent(road);
        var line = row.Add<TracingLine>();
        line.dots = [.. points.Select((point, i) => Dot($"l_{number}_{i}", row, point))];
        return line;
    }

    public void TakeNext() => dots[LetterIndex++].Active = false;

    /// <summary>The child begins anew.</summary>
    public void Renew()
    {
        LetterIndex = 0;
        foreach (var dot in dots) dot.Active = true;
    }

    private static Node Dot(string name, Node row, Vector2 at)
    {
        var dot = new Node(name);
        dot.SetParent(row);
        dot.LocalPosition = at;
        return dot;
    }
}
