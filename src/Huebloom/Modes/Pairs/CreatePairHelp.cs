using Huebloom.Engine;

namespace Huebloom;

/// <summary>The hand that shows a new child how to play: it draws from one ring to its twin, again and again.</summary>
public sealed class CreatePairHelp : Component
{
    [Part] private Node hand = null!;

    public void Lead(Node from, Node to) => Run(Leading(from, to));

    private IEnumerator<Wait> Leading(Node from, Node to)
    {
        while (true)
        {
            Node.ScreenPosition = from.Centre;
            yield return hand.FadeTo(1, 0.2f);
            yield return hand.ScaleTo(0.88f, 0.2f);
            yield return Node.ScreenMoveTo(to.Centre, 1);
            yield return hand.ScaleTo(1, 0.2f);
            yield return hand.FadeTo(0, 0.3f);
        }
    }
}
