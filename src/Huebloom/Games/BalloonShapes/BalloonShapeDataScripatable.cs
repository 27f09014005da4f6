using Huebloom.Engine;

namespace Huebloom;

/// <summary>A balloon of one colour and shape. Its name is the key to its pictures and the narrator's clip.</summary>
/// <param name="ShapeColor">"red", "green" or "orange".</param>
/// <param name="ObjImageCount">How many pictures there are of it, numbered from 1.</param>
public sealed record BalloonShapeData(string ShapeColor, string ShapeName, int ShapeId, int ObjImageCount);

/// <summary>The balloons of the balloon game, from content/resources/DataFiles/BalloonShapes.xml.</summary>
public sealed class BalloonShapeDataScripatable
{
    private static readonly Shared<BalloonShapeDataScripatable> all = new(() => new BalloonShapeDataScripatable());

    private BalloonShapeDataScripatable() => BalloonShapeData =
    [
        .. from shape in XMLParser.ParseXML("DataFiles/BalloonShapes")?.Root?.Elements("balloon") ?? []
           select new BalloonShapeData((string)shape.Attribute("colour")!, (string)shape.Attribute("name")!, (int)shape.Attribute("id")!, (int)shape.Attribute("pictures")!),
    ];

    public static BalloonShapeDataScripatable All => all;

    public IReadOnlyList<BalloonShapeData> BalloonShapeData { get; }
}
