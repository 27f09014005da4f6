using Huebloom.Engine;

namespace Huebloom;

/// <summary>A shape in its colour, as the child carries it to its place. Each name is the key to pictures and to the narrator's clip.</summary>
public sealed record ShapeInfo(string ShapeName, string ShapeColor)
{
    private const int PerTurn = 4;

    private static readonly string[] lstAllShapes =
        ["Arrow", "Circle", "Crescent", "Heart", "Hexagon", "Oval", "Pentagon", "Rectangle", "Rhombus", "Semicircle", "Square", "Star", "Triangle"];

    private static readonly string[] lstAllColors = ["Green", "Yellow", "Blue", "Orange", "Red", "Pink", "Brown", "Purple"];

    /// <summary>As the narrator says it.</summary>
    public string[] Words => [ShapeColor, ShapeName];

    /// <summary>Four shapes in four colours. What was seen lately waits until the others have had their turn, also when the child comes back later.</summary>
    public static ShapeInfo[] DrawFour()
    {
        var (shapes, colours) = (DrawShapes(), DrawColours());
        return [.. shapes.Zip(colours, (shape, colour) => new ShapeInfo(shape, colour)).Take(PerTurn)];
    }

    private static string[] DrawShapes()
    {
        var used = ConstantData.lstWaterSlideUsedShapes.Value;
        if (lstAllShapes.Length - used.Count < PerTurn) used.Clear();
        string[] left = [.. lstAllShapes.Except(used)];
        left.Shuffle();
        used.AddRange(left.Take(PerTurn));
        return left;
    }

    // When the colours run out, those that are left come first and the others follow in their order.
    private static string[] DrawColours()
    {
        var used = ConstantData.lstWaterSlideUsedColors.Value;
        string[] left = [.. lstAllColors.Except(used)];
        left.Shuffle();
        if (left.Length < PerTurn)
        {
            left = [.. left.Union(lstAllColors)];
            used.Clear();
        }
        used.AddRange(left.Take(PerTurn));
        return left;
    }
}
