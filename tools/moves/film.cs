#:project ../../src/Huebloom/Huebloom.csproj
// Looks at characters as they move in the game: eight pictures of each animation, an animation a row.
//   dotnet run tools/moves/film.cs -- FOLDER [ROLE ...]                  every animation by everyone who plays it, a sheet for each of them
//   dotnet run tools/moves/film.cs -- OUT.png PUPPET ROLE [ANIMATION ...]
// PUPPET is a character, the path of a picture, or that of a template such as Scenes/GamePlayPipkin, with all that its puppet holds.
// Roles are those of content/moves/animations-*.tsv; a role of - takes moves by their own names.
using System.Numerics;
using Huebloom;
using Huebloom.Engine;
using SkiaSharp;

if (args.Length == 0 || args[0].StartsWith('-') || (args[0].EndsWith(".png") && args.Length < 3))
{
    Console.WriteLine("dotnet run tools/moves/film.cs -- FOLDER [ROLE ...]   or   ... -- OUT.png PUPPET ROLE [ANIMATION ...]");
    return;
}
const int pictures = 8, width = 150, height = 200;
TemplateKinds.AddClasses(typeof(Game).Assembly);
if (args[0].EndsWith(".png")) Film(args[0], args[1], args[2] == "-" ? "" : args[2], args[3..]);
else
    foreach (var (role, who, names) in Everything(args[1..]))
        Film(Path.Combine(Directory.CreateDirectory(args[0]).FullName, $"{role}-{Path.GetFileName(who)}.png"), who, role, names);

static List<(string Role, string Who, string[] Names)> Everything(string[] roles)
{
    using var world = NewWorld();
    var animations = PuppetCast.Current.Animations;
    return [.. from role in roles.Length == 0 ? animations.Roles : roles
               from animation in animations.Of(role)
               from who in Casting.For(role, animation.Name)
               group animation.Name by (role, who) into part
               select (part.Key.role, part.Key.who, part.ToArray())];
}

static void Film(string file, string who, string role, string[] names)
{
    if (names.Length == 0)
    {
        using var world = NewWorld();
        var cast = PuppetCast.Current;
        names = role == "" ? [.. cast.Moves.Names] : [.. cast.Animations.Of(role).Select(animation => animation.Name)];
    }
    using var sheet = SKSurface.Create(new SKImageInfo(width * pictures, height * names.Length));
    using var ink = new SKPaint { Color = SKColors.Black };
    using var font = new SKFont(SKTypeface.Default, 11);
    for (int row = 0; row < names.Length; row++)
    {
        using var world = NewWorld();
        var (stage, puppet) = NewStage(who);
        puppet.Role = role;
        var playing = puppet.Player.Set(names[row]);
        int frames = (int)Math.Round(playing.Length / Clock.FrameTime), done = 0;
        for (int picture = 0; picture < pictures; picture++)
        {
            for (; done <= frames * picture / (pictures - 1); done++) world.Step();
            using var photograph = world.Scene.Photograph(stage, width / stage.Size.X);
            sheet.Canvas.DrawImage(photograph, picture * width, row * height, SKSamplingOptions.Default);
        }
        string move = PuppetCast.Current.Animation(role, names[row]).Move;
        sheet.Canvas.DrawText($"{names[row]}  {playing.Length:0.##} s  {move}", 4, row * height + 12, SKTextAlign.Left, font, ink);
    }
    using var image = sheet.Snapshot();
    using var png = image.Encode(SKEncodedImageFormat.Png, 90);
    File.WriteAllBytes(file, png.ToArray());
    Console.WriteLine($"{file}: {names.Length} animations, {image.Width} x {image.Height}");
}

static World NewWorld() => new(new WorldSettings
{
    DataFolder = Path.GetTempPath(),
    ContentFolder = "content",
    Log = line => { if (line.Level == LogLevel.Error) Console.Error.WriteLine(line.Text); },
});

// The puppet stands on a sheet that leaves room for jumps and outstretched arms.
static (Node Stage, Skeleton Puppet) NewStage(string name)
{
    var stage = new Node("stage");
    stage.SetParent(null);
    stage.Add<Image>().Colour = new SKColor(205, 235, 250);
    var made = Template.Exists(name) ? Template.Create(name, stage)! : new Node(name);
    var puppet = made.GetBelow<Skeleton>() ?? made.Add<Skeleton>();
    if (made.Parent == null) puppet.Character = name;
    var node = puppet.Node;
    node.SetParent(stage);
    if (made != node) made.Destroy();
    var size = puppet.NaturalSize!.Value;
    float tall = 1.45f * Math.Max(size.Y, size.X * height / width);
    (stage.SizeDelta, stage.Active, node.Active) = (new Vector2(tall * width / height, tall), true, true);
    (node.SizeDelta, node.Scale, node.Pivot) = (size, Vector2.One, new Vector2(0.5f, 0));
    (node.AnchorMin, node.AnchorMax, node.Position) = (new Vector2(0.5f, 0.04f), new Vector2(0.5f, 0.04f), Vector2.Zero);
    return (stage, puppet);
}
