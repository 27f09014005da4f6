using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The mushroom and the flower: a child can carry them somewhere else, and they grow on there.</summary>
public sealed class GardenPlant : Component, ICarried
{
    private const float SetDownSeconds = 0.3f, LeastX = 300, BeforeThing = 70;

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
        var foot = new Vector2(Math.Clamp(place.X, LeastX, garden.Content.Size.X - LeastX), garden.BandBelow(place).Height);
        // What would hide it it comes to stand before: one thing after the other, as they stand in front of each other.
        foreach (var band in garden.Bands)
            if (band.Height <= foot.Y && band.Hides(foot))
                foot.Y = Math.Max(band.Height - BeforeThing, garden.Bands[^1].Height);
        garden.BandAt(foot.Y).Take(Node, place);
        Node.MoveTo(foot, SetDownSeconds).Ease(Ease.Linear).WhenDone(() => plant.Do("Tapped"));
    }
}
