using Huebloom.Engine;

namespace Huebloom;

/// <summary>Marks beside a list where each of its sections lies: its own children are the marks, the first one stands at the top.</summary>
public sealed class ScrollPositionManager : Component
{
    /// <summary>What is scrolled; its children are the sections.</summary>
    [Part] public Node _mainContainer = null!;

    /// <summary>The strip beside it, as high as the whole list.</summary>
    [Part] public Node scrollArea_Container = null!;

    // By then the list has put its sections in order.
    protected override void OnEnable() => CallLater(GetAllPositions, 0.1f);

    private void GetAllPositions()
    {
        var sections = _mainContainer.Children;
        for (int i = 0; i < Node.Children.Count && i < sections.Count; i++)
            Node.Children[i].Y = (sections[i].Y - sections[0].Y) / _mainContainer.Size.Y * scrollArea_Container.Size.Y;
    }
}
