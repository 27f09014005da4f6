using System.Numerics;

namespace Huebloom.Engine;

/// <summary>
/// What a puppet holds or wears: an object right under the puppet's own, whose pivot stays on a part, such as a balloon's string
/// on the paw. It turns and grows with the part; its picture is drawn in the puppet's units.
/// </summary>
public sealed class Held : Component, IAnimated
{
    /// <summary>The part that holds it; none: it keeps to the puppet's place, as a ball that is kicked.</summary>
    public string By { get; set; } = "hand-right";

    /// <summary>Where on the part, as the puppet is drawn; y down.</summary>
    public Vector2 Point { get; set; } = new(437, 562);

    /// <summary>Goes with the part but does not turn with it, as a balloon.</summary>
    public bool Upright { get; set; }

    protected internal override void OnEnable() => Follow();

    public void Animate(double seconds) => Follow();

    private void Follow()
    {
        if (Node.Parent?.Get<Skeleton>() is not { } puppet) return;
        var (place, turn, scale) = puppet.PlaceOf(By, Point);
        (Node.LocalPosition, Node.Turn, Node.Scale) = (place, Upright ? 0 : turn, scale);
    }
}
