using System.Reflection;
using System.Xml.Linq;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Drawing;

/// <summary>Looks through the real drawings for what the game asks for and would miss.</summary>
public sealed class PictureContentTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("huebloom-").FullName;
    private readonly World world;

    public PictureContentTests() =>
        world = new World(new WorldSettings { DataFolder = folder, ContentFolder = Content(), Width = 142, Height = 80 });

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Every_picture_that_code_asks_for_is_there()
    {
        var missing = AskedFor().Where(path => world.Pictures.Get(path)?.Name != Path.GetFileName(path));
        Assert.Empty(missing.Concat(InTemplates().Where(path => world.Pictures.Get(path) == null)));
    }

    [Fact]
    public void Every_picture_can_be_painted()
    {
        using var bitmap = new SKBitmap(142, 80);
        using var canvas = new SKCanvas(bitmap);
        world.Draw(canvas);
        foreach (string path in world.Pictures.Paths)
        {
            var picture = world.Pictures.Get(path)!;
            picture.Draw(canvas, SKRect.Create(picture.Width, picture.Height));
        }
        Assert.Empty(world.Journal.Troubles);
    }

    private static IEnumerable<string> AskedFor()
    {
        foreach (var (name, id, _, things) in ShapeDataScripatable.All.TraceShapeData)
        {
            yield return $"Textures/MatchObj/DummyImage/{name}";
            yield return $"Textures/MatchObj/OrignalImage/{name}";
            yield return $"Textures/MatchObj/Glow/{name}";
            yield return $"Textures/Shapes/Shape/shape-{id}";
            yield return $"Textures/Shapes/ShapeCaps/shape-{id}";
            for (int thing = 1; thing <= things; thing++) yield return $"Textures/Mode2/{name}/{thing}";
        }
        for (int pattern = 1; pattern <= 4; pattern++) yield return $"Textures/Shapes/Pattern/{pattern}";
        yield return "Textures/Shapes/Square";
        for (int toy = 1; toy <= 45; toy++) yield return $"Textures/Toys/{toy}";
        for (int sticker = 1; sticker <= 91; sticker++) yield return $"Textures/Stickers/{sticker}";
        for (int stamp = 1; stamp <= 37; stamp++)
        {
            yield return $"Textures/StampPicture/{stamp}";
            yield return $"Textures/StampTopPicture/{stamp}";
        }
    }

    /// <summary>What templates set on the components that show pictures.</summary>
    private IEnumerable<string> InTemplates()
    {
        Assembly[] code = [typeof(World).Assembly, typeof(Game).Assembly];
        Type[] shown = [typeof(Picture), typeof(Picture[]), typeof(List<Picture>)];
        var fields = code.SelectMany(a => a.GetTypes()).Where(t => t.IsSubclassOf(typeof(Component))).SelectMany(t => t.GetMembers(BindingFlags.Public | BindingFlags.Instance))
            .Where(m => shown.Contains((m as FieldInfo)?.FieldType ?? (m as PropertyInfo)?.PropertyType))
            .Select(m => m.Name).ToHashSet(StringComparer.OrdinalIgnoreCase);
        return from template in world.Content.Below("resources", ".xml")
               from element in XElement.Load(world.Content.Find(template, ".xml")!).DescendantsAndSelf()
               from attribute in element.Attributes()
               where fields.Contains(attribute.Name.LocalName)
               from path in attribute.Value.Split(';', StringSplitOptions.TrimEntries)
               select path;
    }

    private static string Content()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Huebloom.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "content");
    }
}
