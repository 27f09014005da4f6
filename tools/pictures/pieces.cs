#:project ../../src/Huebloom.Engine/Huebloom.Engine.csproj
// Cuts the basic shapes into the pieces from which children build them, and draws each piece plump and its place hollow:
//   dotnet run tools/pictures/pieces.cs
// A cut is a line in the shape's sheet of 256 x 256. Pieces are numbered from top to bottom, then from left to right;
// data-at tells where the middle of a piece belongs, from the middle of the place, in units of the layout (y up);
// data-form is the number of the first piece of the same form, which fits there just as well.
using System.Globalization;
using System.Xml.Linq;
using Huebloom.Engine;
using SkiaSharp;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
const string shapes = "content/pictures/shapes", pieces = "content/pictures/objects/pieces";
const float scale = 1.3f, gap = 4, edge = 9, usual = 9;
(string Main, string Dark, string Light)[] tones =
[
    ("#F8443F", "#C4283A", "#FF8A7C"), ("#FFD93B", "#F2A21B", "#FFF0A8"), ("#2F9BF0", "#1B6BC9", "#86CFFF"),
    ("#48B957", "#2C8F47", "#8EDC74"), ("#8E59D6", "#6939AE", "#B98CF2"), ("#FF8A3D", "#D9561A", "#FFB983"),
];
var cuts = new Dictionary<string, string>
{
    ["Square"] = "M128 0V256 M0 128H256",
    ["Circle"] = "M128 0V256 M0 128H256",
    ["Triangle"] = "M0 115H256 M128 224L67 115 M128 224L189 115",
    ["Rectangle"] = "M89.3 0V256 M166.7 0V256",
    ["Oval"] = "M128 0V256 M0 128H256",
    ["Pentagon"] = "M128 134V0 M128 134L256 92 M128 134L207 243 M128 134L49 243 M128 134L0 92",
    ["Semicircle"] = "M90 0V256 M166 0V256",
    ["Crescent"] = "M20 60L150 140 M80 256L130 130",
    ["Rhombus"] = "M128 0V256 M0 128H256",
    ["Heart"] = "M128 57L10 175 M128 57L246 175 M128 57V256",
    ["Hexagon"] = "M128 0V256 M17 64L239 192 M17 192L239 64",
    ["Star"] = "M128 124L181 55 M128 124L212 150 M128 124V256 M128 124L44 150 M128 124L75 55",
    ["Arrow"] = "M133 0V256 M0 128H256",
};

// Where pieces are twins, the corners inside are as round as those of the shape: no one is better in one place than in another.
// The six of the hexagon meet in one point and are sharper, or they would leave a hole there.
// So are the tips of the crescent and of the arrow.
var corners = new Dictionary<string, float> { ["Square"] = 19, ["Rectangle"] = 19, ["Triangle"] = 17, ["Hexagon"] = 5, ["Crescent"] = 5, ["Arrow"] = 6 };

Directory.CreateDirectory(pieces);
foreach (var (name, cut) in cuts)
{
    var shape = SKPath.ParseSvgPathData(Outline($"{shapes}/{name}.svg"));
    var lines = Broad(SKPath.ParseSvgPathData(cut), gap);
    var parts = Contours(shape.Op(lines, SKPathOp.Difference)).Select(part => Rounded(part, corners.GetValueOrDefault(name, usual)))
        .OrderBy(p => MathF.Round(p.TightBounds.MidY / 30)).ThenBy(p => p.TightBounds.MidX).ToList();
    Directory.CreateDirectory($"{pieces}/{name}");
    Write($"{name}/place", new SKRect(0, 0, 256, 256), $"data-parts=\"{parts.Count}\"", $"""
            <path d="{Data(shape)}" fill="#fff" stroke="#fff" stroke-width="14" stroke-linejoin="round"/>
            <path d="{Data(shape)}" fill="#74441F"/>
            <path d="{Data(shape.Op(Moved(shape, 0, 7), SKPathOp.Intersect))}" fill="#8F5A2C"/>
            <path d="{string.Concat(cut.Split('M', StringSplitOptions.RemoveEmptyEntries).Select(line => Data(Broad(SKPath.ParseSvgPathData("M" + line), gap).Op(shape, SKPathOp.Intersect))))}" fill="#E6CBA4"/>
        """);
    for (int i = 0; i < parts.Count; i++)
    {
        var (part, tone) = (parts[i], tones[i]);
        int form = parts.FindIndex(other => SameForm(other, part)) + 1;
        Write($"{name}/{i + 1}", part.TightBounds, $"data-form=\"{form}\"", $"""
                <path d="{Data(part)}" fill="{tone.Dark}"/>
                <path d="{Data(part.Op(Moved(part, -2, -edge), SKPathOp.Intersect))}" fill="{tone.Main}"/>
                <path d="{Shine(part)}" fill="none" stroke="{tone.Light}" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>
            """);
    }
    Console.WriteLine($"{name}: {parts.Count} pieces");
}

void Write(string name, SKRect box, string note, string forms) => File.WriteAllText($"{pieces}/{name}.svg", $"""
    <svg xmlns="http://www.w3.org/2000/svg" viewBox="{box.Left * scale:0.#} {box.Top * scale:0.#} {box.Width * scale:0.#} {box.Height * scale:0.#}" data-at="{(box.MidX - 128) * scale:0.#} {(128 - box.MidY) * scale:0.#}" {note}>
      <g transform="scale({scale})">
    {forms}
      </g>
    </svg>

    """);

static string Outline(string file)
{
    var form = XElement.Load(file).Descendants().First(e => !e.HasElements);
    if (form.Attribute("d") is { } d) return d.Value;
    float N(string attribute, float otherwise = 0) => form.Attribute(attribute) is { } a ? SvgReader.Numbers(a.Value)[0] : otherwise;
    using var path = new SKPathBuilder();
    if (form.Name.LocalName == "rect") path.AddRoundRect(SKRect.Create(N("x"), N("y"), N("width"), N("height")), N("rx"), N("rx"));
    else path.AddOval(new SKRect(N("cx") - N("rx", N("r")), N("cy") - N("ry", N("r")), N("cx") + N("rx", N("r")), N("cy") + N("ry", N("r"))));
    return path.Detach().ToSvgPathData();
}

static SKPath Broad(SKPath line, float width)
{
    using var paint = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round };
    return paint.GetFillPath(line)!.Simplify();
}

static IEnumerable<SKPath> Contours(SKPath path) =>
    path.ToSvgPathData().Split('M', StringSplitOptions.RemoveEmptyEntries).Select(d => SKPath.ParseSvgPathData("M" + d)).Where(p => p.TightBounds is { Width: > 8, Height: > 8 });

// Drawn in and let out again: corners come back round, everything else as it was.
static SKPath Rounded(SKPath path, float round)
{
    var small = path.Op(Broad(path, 2 * round), SKPathOp.Difference);
    return small.Op(Broad(small, 2 * round), SKPathOp.Union);
}

// They may differ by a hair, as where one lies in a corner of the shape.
static bool SameForm(SKPath one, SKPath other)
{
    var (a, b) = (one.TightBounds, other.TightBounds);
    var rest = one.Op(Moved(other, a.MidX - b.MidX, a.MidY - b.MidY), SKPathOp.Xor);
    return Area(rest) / Area(one) < 0.08f;
}

static float Area(SKPath path)
{
    using var region = new SKRegion();
    region.SetPath(path, new SKRegion(new SKRectI(-300, -300, 600, 600)));
    using var rows = region.CreateRectIterator();
    float sum = 0;
    while (rows.Next(out var row)) sum += row.Width * row.Height;
    return sum;
}

static SKPath Moved(SKPath path, float x, float y)
{
    var moved = new SKPath(path);
    moved.Transform(SKMatrix.CreateTranslation(x, y));
    return moved;
}

// A short stroke inside the piece's upper left, along a side: round a corner it would look like an arrow.
static string Shine(SKPath part)
{
    var inside = part.Op(Broad(part, 30), SKPathOp.Difference);
    using var along = new SKPathMeasure(inside, false);
    float length = along.Length, reach = Math.Min(20, length / 5);
    SKPoint At(float place) => along.GetPosition((place + length) % length);
    float Worse(float t)
    {
        float bend = 2 * reach - SKPoint.Distance(At(t - reach), At(t + reach));
        return At(t).X + At(t).Y + 10 * bend;
    }
    float best = Enumerable.Range(0, (int)length).Select(t => (float)t).MinBy(Worse);
    var points = Enumerable.Range(0, 7).Select(i => At(best + (i / 3f - 1) * reach));
    return "M" + string.Join(" L", points.Select(p => $"{p.X:0.#} {p.Y:0.#}"));
}

static string Data(SKPath path) =>
    System.Text.RegularExpressions.Regex.Replace(path.ToSvgPathData(), @"-?\d+\.\d+(e-?\d+)?", n => float.Parse(n.Value).ToString("0.#"));
