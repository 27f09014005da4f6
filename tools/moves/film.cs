#:project ../../src/Huebloom.Engine/Huebloom.Engine.csproj
// Looks at characters as they move in the game: eight pictures of each animation, an animation a row.
//   dotnet run tools/moves/film.cs -- OUT.png PUPPET ROLE [ANIMATION ...]
// Roles are those of content/moves/animations-*.tsv; a role of - takes moves by their own names. Puppets are characters or paths of pictures.
using Huebloom.Engine;
using SkiaSharp;

const int pictures = 8, width = 130;
using var world = new World(new WorldSettings { DataFolder = Path.GetTempPath(), ContentFolder = "content", Log = line => Console.Error.WriteLine(line.Text) });
var cast = PuppetCast.Current;
string role = args[2] == "-" ? "" : args[2];
string[] names = args.Length > 3 ? args[3..] : role == "" ? [.. cast.Moves.Names] : [.. cast.Animations.Of(role).Select(animation => animation.Name)];
var drawing = cast.Drawing(args[1]);
float scale = width / (drawing.Box.Width * 1.25f);
int height = (int)(drawing.Box.Height * 1.2f * scale);
using var surface = SKSurface.Create(new SKImageInfo(width * pictures, height * names.Length));
var canvas = surface.Canvas;
canvas.Clear(new SKColor(205, 235, 250));
using var ink = new SKPaint { Color = SKColors.Black };
using var font = new SKFont(SKTypeface.Default, 11);
for (int row = 0; row < names.Length; row++)
{
    long frame = 0;
    var figure = new PuppetFigure(drawing);
    var player = new PuppetPlayer(cast, figure, () => frame) { Role = role };
    var playing = player.Set(names[row]);
    int frames = (int)Math.Round(playing.Length / Clock.FrameTime);
    for (int picture = 0; picture < pictures; picture++)
    {
        for (; frame < frames * picture / (pictures - 1); player.Advance(Clock.FrameTime)) frame++;
        canvas.Save();
        canvas.ClipRect(SKRect.Create(picture * width, row * height, width, height));
        canvas.Translate((picture + 0.5f) * width, (row + 0.98f) * height);
        canvas.Scale(scale);
        canvas.Translate(-drawing.Box.MidX, -drawing.Box.Bottom);
        figure.Draw(canvas);
        canvas.Restore();
    }
    canvas.DrawText($"{names[row]}  {playing.Length:0.##} s  {cast.Animation(role, names[row]).Move}", 4, row * height + 12, SKTextAlign.Left, font, ink);
}
using var image = surface.Snapshot();
using var png = image.Encode(SKEncodedImageFormat.Png, 90);
File.WriteAllBytes(args[0], png.ToArray());
Console.WriteLine($"{args[0]}: {names.Length} animations, {image.Width} x {image.Height}");
