using Huebloom.Engine;

namespace Huebloom;

/// <summary>A board of silhouettes, and below it the things that belong there.</summary>
public sealed class MatchingBoard : Component
{
    [Part("MainBoard")] public Node BoardImage = null!;
    [Part("Bottom-Board")] public Node BottomBoard = null!;
    [Part] public Node HintParent = null!;

    public Silhouette[] TopObj { get; private set; } = [];

    public ShapeToy[] BottomObj { get; private set; } = [];

    protected override void OnCreate()
    {
        TopObj = [.. Node.AllBelow<Silhouette>()];
        BottomObj = [.. Node.AllBelow<ShapeToy>()];
    }
}
