using Huebloom.Engine;

namespace Huebloom.Tests.Games;

public class ShapeDataTests
{
    [Fact]
    public void Games_can_step_through_the_shapes_and_find_their_pictures()
    {
        using var game = new TestGame();
        var shapes = ShapeDataScripatable.All.TraceShapeData;
        Assert.Equal(Enumerable.Range(1, 13), shapes.Select(shape => shape.ShapeId).Order());
        Assert.Equal(13, shapes.Select(shape => shape.ShapeName).Distinct().Count());
        Assert.All(shapes, shape => Assert.True(shape is { LineCount: > 0, ObjImageCount: > 0 }));
        Assert.Same(ShapeDataScripatable.All.Find("Heart"), ShapeDataScripatable.All.Find(ShapeDataScripatable.All.Find("Heart")!.ShapeId));

        var balloons = BalloonShapeDataScripatable.All.BalloonShapeData;
        Assert.Equal(["green", "orange", "red"], balloons.Select(balloon => balloon.ShapeColor).Distinct().Order());
        Assert.Equal(balloons.Count, balloons.Select(balloon => balloon.ShapeId).Distinct().Count());
        var missing = from balloon in balloons
                      from number in Enumerable.Range(1, balloon.ObjImageCount)
                      let path = $"Textures/Mode-9/OrignalImage/{balloon.ShapeName}/{balloon.ShapeName}_{number}"
                      where World.Current.Pictures.Get(path) == null
                      select path;
        Assert.Empty(missing);
    }
}
