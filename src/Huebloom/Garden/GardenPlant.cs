using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The mushroom and the flower: a child can carry them somewhere else, and they grow on there.</summary>
public sealed class GardenPlant : Component, ICarried
{
    private const float SetDownSeconds = 0.3f, LeastX = 300, BeforeToy = 70;

    [Part(".")] private Skeleton plant = null!;
    private BackGroundMoving garden = null!;

    public bool CanBeCarried => true;

    protected override void OnCreate() => garden = Node.GetAbove<BackGroundMoving>()!;

    public void Tapped() => plant.Do("Tapped");

    public void PickedUp(Node by)
    {
        var place = Node.ScreenPosition;
        World.Tweens.Stop(Node);
        Node.SetParent(garden.Hand);
        Node.ScreenPosition = place;
    }

    public void Carried() { }

    public void Thrown(Vector2 velocity) => SetDown();

    public void SetDown(Node? busy = null)
    {
        var place = garden.InLand(Node.ScreenPosition);
        float x = Math.Clamp(place.X, LeastX, garden.Content.Size.X - LeastX), y = garden.BandBelow(place).Height;
        // Where a toy stands it comes to stand before that.
        if (Shape.Ray(Node.ScreenPosition, -Vector2.UnitY, Node) is { } hit && hit.Shape.Node.GetAbove<IGardenActivities>() != null) y = Math.Max(y - BeforeToy, garden.Bands[^1].Height);
        garden.BandAt(y).Take(Node, place);
        Node.MoveTo(new Vector2(x, y), SetDownSeconds).Ease(Ease.Linear).WhenDone(() => plant.Do("Tapped"));
    }
}
