#:project ../../src/Huebloom/Huebloom.csproj
// Plays effects and puts a film strip of each on one sheet, to be looked at:
//   dotnet run tools/particles/film.cs -- OUT.png confetti sticker_shine@200 collect_Red
// The number after @ is how many units of the canvas a picture shows, 420 where none is given; a motion may follow: HelpClick@300@ClickHint
using System.Numerics;
using Huebloom;
using Huebloom.Engine;
using SkiaSharp;

if (args.Length < 2)
{
    Console.WriteLine("dotnet run tools/particles/film.cs -- OUT.png EFFECT[@UNITS[@MOTION]] ...");
    return;
}
float[] moments = [0.08f, 0.2f, 0.4f, 0.7f, 1.2f, 2.2f];
const int cell = 240;
TemplateKinds.AddClasses(typeof(Game).Assembly);

string[] names = args[1..];
using var sheet = SKSurface.Create(new SKImageInfo(moments.Length * (cell + 4), names.Length * (cell + 18)));
using var frame = SKSurface.Create(new SKImageInfo(cell, cell));
using var label = new SKFont(SKTypeface.Default, 12);
using var ink = new SKPaint { Color = SKColors.Black };
sheet.Canvas.Clear(SKColors.White);
for (int row = 0; row < names.Length; row++)
{
    string[] asked = names[row].Split('@');
    float span = asked.Length > 1 ? float.Parse(asked[1]) : 420;
    using var world = new World(new WorldSettings { DataFolder = Path.GetTempPath(), ContentFolder = "content", Width = cell, Height = cell, Log = line => Console.Error.WriteLine(line.Text) });
    world.Scene.Background = SKColor.Parse("#FFF3DD");
    var stage = new Node("stage") { Scale = new Vector2(Canvas.Width / span) };
    stage.SetParent(null);
    var effect = Template.Create((asked[0].Contains('/') ? "" : "Effects/") + asked[0], stage);
    sheet.Canvas.DrawText(names[row], 4, row * (cell + 18) + 13, SKTextAlign.Left, label, ink);
    if (asked.Length > 2) effect!.GetBelow<Animator>()!.Play(asked[2]);
    double now = 0;
    for (int i = 0; i < moments.Length; i++)
    {
        for (; now < moments[i]; now += Clock.FrameTime)
        {
            if (asked[0].Contains("trail")) effect!.Position = new Vector2(MathF.Cos((float)now * 4), MathF.Sin((float)now * 4)) * span * 0.3f;
            world.Step();
        }
        world.Draw(frame.Canvas);
        sheet.Canvas.DrawSurface(frame, i * (cell + 4), row * (cell + 18) + 18);
    }
}
using var image = sheet.Snapshot();
using var png = image.Encode(SKEncodedImageFormat.Png, 100);
File.WriteAllBytes(args[0], png.ToArray());
