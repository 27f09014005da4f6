using Huebloom.Engine;

namespace Huebloom;

/// <summary>The hand that shows how to play: it carries a shape to its silhouette, until the child touches one.</summary>
public sealed class SlideHand : Component
{
    [Part(".")] private CarryingHand hand = null!;

    /// <summary>To the first silhouette that is still empty, wherever its shape lies.</summary>
    public void Show()
    {
        var boards = Node.GetAbove<SlideBoards>()!;
        if (Node.Active || boards.Places.FirstOrDefault(place => !place.IsMatched) is not { } empty) return;
        Node.Active = true;
        hand.Show(boards.Shapes.First(shape => shape.Info == empty.Wanted).Image, empty.Node);
    }

    /// <summary>The child does something.</summary>
    public void Go() => Node.Active = false;
}
