using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Leads the guide along the line to its goal, from where it stands.</summary>
internal sealed class TraceShapeChild : Child<TraceShape>
{
    public override Gesture? Next() =>
        Seen<TracingBoard>().FirstOrDefault() is { IsOpen: true, Line: var line }
            ? Gesture.Draw($"line {line.Node}", line.Dots.Skip(line.LetterIndex).Select(dot => dot.ScreenPosition))
            : null;
}
