using Huebloom.Engine;

namespace Huebloom;

/// <summary>A shape that children learn. Its name is the key to its pictures, its word and the narrator's clip.</summary>
/// <param name="ShapeId">1 to the number of shapes.</param>
/// <param name="LineCount">How many lines it is traced in.</param>
/// <param name="Colour">About which colour its face has: two of one colour are hard to tell apart.</param>
/// <param name="Things">What has this shape, by the names of the narrator's clips.</param>
public sealed record TraceShapeData(string ShapeName, int ShapeId, int LineCount, string Colour, string[] Things)
{
    /// <summary>How many things of this shape there are, numbered from 1.</summary>
    public int ObjImageCount => Things.Length;
}

/// <summary>The shapes of all games, from content/resources/DataFiles/Shapes.xml.</summary>
public sealed class ShapeDataScripatable
{
    private static readonly Shared<ShapeDataScripatable> all = new(() => new ShapeDataScripatable());

    private ShapeDataScripatable() => TraceShapeData =
    [
        .. from shape in XMLParser.ParseXML("DataFiles/Shapes")?.Root?.Elements("shape") ?? []
           select new TraceShapeData((string)shape.Attribute("name")!, (int)shape.Attribute("id")!, (int)shape.Attribute("lines")!, (string)shape.Attribute("colour")!, ((string)shape.Attribute("things")!).Split("; ")),
    ];

    public static ShapeDataScripatable All => all;

    public IReadOnlyList<TraceShapeData> TraceShapeData { get; }

    public TraceShapeData? Find(int shapeId) => TraceShapeData.FirstOrDefault(shape => shape.ShapeId == shapeId);

    public TraceShapeData? Find(string shapeName) => TraceShapeData.FirstOrDefault(shape => shape.ShapeName == shapeName);
}
