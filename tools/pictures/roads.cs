#:project ../../src/Huebloom.Engine/Huebloom.Engine.csproj
// Cuts the outlines of the basic shapes, or those of their roads where they have some of their own, into the lines that children trace,
// and counts them in the list of shapes:
//   dotnet run tools/pictures/roads.cs
// A line begins at a corner, told as a point near it in the shape's sheet of 256 x 256, and runs clockwise to the next one.
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Huebloom.Engine;
using SkiaSharp;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
const string paths = "content/resources/Prefabs/GameplayPrefab/ShapePaths.xml", list = "content/resources/DataFiles/Shapes.xml";
// The sheet on the board, and the distance of two points there. Broad shapes stand there smaller.
const float board = 400, step = 35, small = 0.85f;
// Every other point has a dot, the middle one an arrow: with whole fours between them all stand evenly from guide to goal.
const int four = 4;
// Between the ends of a line that closes on itself: guide and goal stand side by side.
const float gap = 104;
string[] broad = ["Rectangle", "Oval"];
var corners = new Dictionary<string, string>
{
    ["Square"] = "30 30, 226 30, 226 226, 30 226",
    ["Circle"] = "128 24",
    ["Triangle"] = "128 6, 250 224, 6 224",
    ["Rectangle"] = "14 60, 242 60, 242 196, 14 196",
    ["Oval"] = "128 48",
    ["Pentagon"] = "128 22, 238 102, 196 232, 60 232, 18 102",
    ["Semicircle"] = "14 186, 242 186",
    ["Crescent"] = "112 22, 220 178",
    ["Rhombus"] = "128 10, 232 128, 128 246, 24 128",
    ["Heart"] = "128 57, 128 232",
    ["Hexagon"] = "128 14, 227 71, 227 185, 128 242, 29 185, 29 71",
    ["Star"] = "128 16, 244 100, 200 237, 56 237, 12 100",
    ["Arrow"] = "12 128, 132 40, 244 128, 132 216",
};

var text = new StringBuilder("<!-- The lines of each shape, from the middle of the board. tools/pictures/roads.cs has cut them from the outlines. -->\n<templates>\n");
string shapes = File.ReadAllText(list);
foreach (var (name, starts) in corners)
{
    string road = $"content/pictures/shapes/roads/{name}.svg";
    string drawing = XElement.Load(File.Exists(road) ? road : $"content/pictures/shapes/{name}.svg").Descendants().First(e => e.Attribute("d") != null).Attribute("d")!.Value;
    using var outline = new SKPathMeasure(SKPath.ParseSvgPathData(drawing), true);
    float[] cuts = [.. starts.Split(',').Select(SvgReader.Numbers).Select(corner => Nearest(outline, new SKPoint(corner[0], corner[1])))];
    float size = board / 256, shown = size * (broad.Contains(name) ? small : 1);
    text.Append($"  <object name=\"{name}{(broad.Contains(name) ? "Small" : "")}\">\n");
    for (int i = 0; i < cuts.Length; i++)
    {
        float length = cuts.Length == 1 ? outline.Length - gap / shown : (cuts[(i + 1) % cuts.Length] - cuts[i] + outline.Length) % outline.Length;
        int pieces = Math.Max(2, ((int)MathF.Round(length * shown / step) + four / 2) / four) * four;
        var points = Enumerable.Range(0, pieces + 1).Select(p => outline.GetPosition((cuts[i] + length * p / pieces) % outline.Length));
        text.Append($"    <object name=\"{name}_{i + 1}\"><TracingPath Points=\"{string.Join("; ", points.Select(p => $"{(int)MathF.Round((p.X - 128) * size)} {(int)MathF.Round((128 - p.Y) * size)}"))}\" /></object>\n");
    }
    text.Append("  </object>\n");
    shapes = Regex.Replace(shapes, $"(name=\"{name}\" lines=)\"\\d+\"", $"$1\"{cuts.Length}\"");
}
File.WriteAllText(paths, text.Append("</templates>\n").ToString());
File.WriteAllText(list, shapes);

static float Nearest(SKPathMeasure outline, SKPoint corner)
{
    float best = 0;
    for (float t = 0; t < outline.Length; t += 0.25f)
        if (SKPoint.Distance(outline.GetPosition(t), corner) < SKPoint.Distance(outline.GetPosition(best), corner)) best = t;
    return best;
}
