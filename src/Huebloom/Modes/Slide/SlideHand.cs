using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The hand that shows a child who waits how to play: it carries a copy of a shape to its silhouette, again and again, until the child
/// touches one. Whoever has never placed a shape sees it at once.
/// </summary>
public sealed class SlideHand : Component
{
    private const string FirstHelp = "isWaterSlideFirstHelp";

    [Part] private Image puzzle = null!;
    [Part] private Node hand = null!;

    /// <summary>How long the child may do nothing before the hand comes.</summary>
    public float hintHelpDuration { get; set; } = 15;

    private SlideBoards boards => Node.GetAbove<SlideBoards>()!;

    private static bool isHelp => UserDataManager.GetPrefsValueInt(FirstHelp) == 0;

    /// <summary>New shapes lie there.</summary>
    public void Offer()
    {
        if (isHelp) HandHelp();
        else Wait();
    }

    /// <summary>Comes when the child has done nothing for a while.</summary>
    public void Wait() => CallAnew(HandHelp, hintHelpDuration);

    /// <summary>The child does something.</summary>
    public void Go()
    {
        CancelCall(nameof(HandHelp));
        World.Tweens.Stop(Node);
        World.Tweens.Stop(puzzle.Node);
        Node.Active = false;
    }

    /// <summary>The child knows how to play now.</summary>
    public void Learn()
    {
        if (isHelp) UserDataManager.Instance.SetPrefsValue(FirstHelp, "1");
    }

    private void HandHelp()
    {
        if (!ConstantData.IsShowHintEverytime || boards.Places.FirstOrDefault(place => !place.IsMatched) is not { } place) return;
        var shape = boards.Shapes.First(shape => shape.Info == place.Wanted);
        puzzle.Picture = shape.Picture;
        puzzle.TakeNaturalSize();
        Node.Active = true;
        Run(HandCoroutin(shape.Node, place.Node));
    }

    private IEnumerator<Wait> HandCoroutin(Node from, Node to)
    {
        Node.ScreenPosition = from.ScreenPosition;
        while (true)
        {
            (puzzle.Node.Active, puzzle.Node.Scale) = (true, Vector2.One);
            hand.Play("Press");
            yield return 0.2f;
            Node.ScreenMoveTo(to.ScreenPosition, 2);
            puzzle.Node.ScaleTo(1.3f, 2);
            yield return 2;
            hand.Play("LetGo");
            yield return 0.2f;
            puzzle.Node.Active = false;
            Node.ScreenMoveTo(from.ScreenPosition, 0.5f);
            yield return 0.5f;
        }
    }
}
