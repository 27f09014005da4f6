using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Decides when a hand shows how to play: when the child has done nothing for a while, and at once for a child who has never placed a
/// shape here. It goes as soon as the child touches one.
/// </summary>
public sealed class SlideHand : Component
{
    [Part(".")] private CarryingHand hand = null!;

    /// <summary>How long the child may do nothing before the hand comes.</summary>
    public float hintHelpDuration { get; set; } = 15;

    /// <summary>New shapes lie there.</summary>
    public void Offer(bool atOnce)
    {
        if (atOnce) HandHelp();
        else Wait();
    }

    public void Wait() => CallAnew(HandHelp, hintHelpDuration);

    /// <summary>The child does something.</summary>
    public void Go()
    {
        CancelCall(nameof(HandHelp));
        Node.Active = false;
    }

    // The first silhouette that is still empty, wherever its shape lies.
    private void HandHelp()
    {
        var boards = Node.GetAbove<SlideBoards>()!;
        if (!ConstantData.IsShowHintEverytime || boards.Places.FirstOrDefault(place => !place.IsMatched) is not { } empty) return;
        Node.Active = true;
        hand.Show(boards.Shapes.First(shape => shape.Info == empty.Wanted).Image, empty.Node);
    }
}
