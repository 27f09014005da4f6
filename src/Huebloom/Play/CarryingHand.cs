using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The hand that shows a new child how a thing is carried to its place, or how a line is drawn, again and again, wherever the two ends are.</summary>
public sealed class CarryingHand : Component
{
    [Part("shape")] private Image shape = null!;

    public void Show(Image thing, Node place)
    {
        shape.Picture = thing.Picture;
        shape.Node.Size = thing.Node.Size * Width(thing.Node) / Width(Node);
        shape.Node.Active = true;
        Lead(thing.Node, place);
    }

    /// <summary>Leads from one thing to another and carries nothing.</summary>
    public void Lead(Node from, Node to) => RunAnew(Carry(from, to), nameof(Carry));

    private IEnumerator<Wait> Carry(Node thing, Node place)
    {
        while (thing.Alive() && place.Alive())
        {
            Node.ScreenPosition = thing.Centre;
            Node.Play("Carry");
            yield return 0.7f;
            // Also where the child pushes both on meanwhile.
            yield return Tween.Value(0, 1, 1.2f, way => Node.ScreenPosition = Vector2.Lerp(thing.Centre, place.Centre, way)).On(Node).Ease(Ease.InOutQuad);
            yield return 1.5f;
        }
    }

    private static float Width(Node node) => new Vector2(node.Matrix.M11, node.Matrix.M12).Length();
}
