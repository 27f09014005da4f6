#:project ../../src/Huebloom.Engine/Huebloom.Engine.csproj
// Draws pictures by their paths, each as large as asked, to be looked at:
//   dotnet run tools/pictures/sheet.cs -- OUT.png 150 'ui/*' textures/matchobj/orignalimage/circle places/home/clouds
using System.IO.Enumeration;
using Huebloom.Engine;
using SkiaSharp;

if (args.Length < 3)
{
    Console.WriteLine("dotnet run tools/pictures/sheet.cs -- OUT.png CELL PICTURE|PATTERN ...");
    return;
}
int cell = int.Parse(args[1]);
using var world = new World(new WorldSettings { DataFolder = Path.GetTempPath(), ContentFolder = "content", Log = line => Console.Error.WriteLine(line.Text) });
var pictures = args.Skip(2).SelectMany(Like).Select(world.Pictures.Get).OfType<Picture>().ToList();
if (pictures.Count == 0) return;
int columns = Math.Clamp(1500 / cell, 1, pictures.Count), rows = (pictures.Count + columns - 1) / columns;

using var surface = SKSurface.Create(new SKImageInfo(columns * cell, rows * (cell + 14)));
using var label = new SKFont(SKTypeface.Default, 10);
using var ink = new SKPaint { Color = SKColors.Black };
var canvas = surface.Canvas;
canvas.Clear(new SKColor(255, 243, 221));
for (int i = 0; i < pictures.Count; i++)
{
    var picture = pictures[i];
    float x = i % columns * cell, y = i / columns * (cell + 14), scale = (cell - 10) / Math.Max(picture.Width, picture.Height);
    picture.Draw(canvas, SKRect.Create(x + 5, y + 5, picture.Width * scale, picture.Height * scale));
    canvas.DrawText(picture.Path.Length * 5 > cell ? picture.Name : picture.Path, x + 3, y + cell + 10, SKTextAlign.Left, label, ink);
}
using var image = surface.Snapshot();
using var png = image.Encode(SKEncodedImageFormat.Png, 100);
File.WriteAllBytes(args[0], png.ToArray());
Console.WriteLine($"{pictures.Count} pictures in {args[0]}");

IEnumerable<string> Like(string pattern) =>
    world.Pictures.Paths.Where(path => FileSystemName.MatchesSimpleExpression(pattern, path)).DefaultIfEmpty(pattern);
