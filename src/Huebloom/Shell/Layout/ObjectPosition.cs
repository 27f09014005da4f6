/*
 * The base class calls UpdateResolution on enabling and on each resolution event; it picks the
 * vector of the current shape and moves the node there.
 */
using System.Numerics;

namespace Huebloom;

/// <summary>Gives an object a place of its own in each shape of the window.</summary>
public sealed class ObjectPosition : FollowsWindowShape
{
    public Vector2 BelowExtraTallFold6, ExtraTallFold6, ExtraTall, Tall, NormalTall, Normal, Wide, ExtraWide;
    public bool updateOnlyX;

    public override void UpdateResolution()
    {
        var place = Shape switch
        {
            ScreenType.BelowExtraTallFold6 => BelowExtraTallFold6,
            ScreenType.ExtraTallFold6 => ExtraTallFold6,
            ScreenType.ExtraTall => ExtraTall,
            ScreenType.Tall => Tall,
            ScreenType.NormalTall => NormalTall,
            ScreenType.Normal => Normal,
            ScreenType.Wide => Wide,
            _ => ExtraWide,
        };
        // A vector left unset is (0, 0) and moves the object there; with updateOnlyX the node
        // keeps its Y.
        Node.Position = updateOnlyX ? new Vector2(place.X, Node.Y) : place;
    }
}
