using System.Collections.Concurrent;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>
/// The drawings and recipes of the content folder: those in "pictures", and those that a pack brings in a folder
/// "pictures" of its own. May be asked from any thread.
/// </summary>
internal sealed class PictureFiles
{
    private const string Folder = "pictures/";

    private readonly Dictionary<string, (string Path, string File)> files = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<string, XElement> open = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<string, XElement> sheets = new(StringComparer.OrdinalIgnoreCase);
    private readonly RecipeBook recipes;
    private readonly Lazy<string[]> paths;
    private readonly Journal journal;

    public PictureFiles(ContentFiles content, Journal journal)
    {
        this.journal = journal;
        foreach (var (path, file) in Below(content, ".svg")) files[path] = (path, file);
        recipes = new RecipeBook(files.Keys, journal.WriteOnce);
        foreach (var (_, file) in Below(content, ".xml")) recipes.Read(file);
        paths = new Lazy<string[]>(() => [.. recipes.Paths.Concat(files.Keys).Order(StringComparer.OrdinalIgnoreCase)]);
    }

    /// <summary>Every path that code can ask for, but for single layers of drawings.</summary>
    public IReadOnlyList<string> Paths => paths.Value;

    /// <summary>
    /// How the picture of this path is made: by a recipe, as a drawing, as layers of one ("places/home/far+near"), or as
    /// a layer in one of its looks ("objects/action/Face_Star/eyes/happy").
    /// </summary>
    public Recipe? Find(string path)
    {
        if (recipes.Find(path) is { } recipe) return recipe;
        if (files.TryGetValue(path, out var drawing)) return new Recipe(drawing.Path, drawing.Path);
        string[] parts = path.Split('/');
        for (int deep = 1; deep <= 2 && deep < parts.Length; deep++)
        {
            if (!files.TryGetValue(string.Join('/', parts[..^deep]), out drawing)) continue;
            string[] layers = parts[^deep].Split('+'), poses = parts[(parts.Length - deep + 1)..];
            if (layers.All(layer => HasLayer(drawing.Path, layer, poses)))
                return new Recipe(path, drawing.Path) { Look = new PictureLook { Layers = layers, Poses = poses } };
        }
        return null;
    }

    /// <summary>One of the colours that recipes know.</summary>
    public PictureTint? Tint(string name) => recipes.Tint(name);

    /// <summary>The drawing, or none when it is missing or broken; then the log tells the file and the line.</summary>
    public XElement? Open(string drawing) => Read(open, drawing, ReadDrawing);

    /// <summary>
    /// The first element of a drawing, without what is in it: it tells the size. The rest is read when the picture is painted, which other threads do.
    /// </summary>
    public XElement? Sheet(string drawing) => open.GetValueOrDefault(drawing) ?? Read(sheets, drawing, ReadSheet);

    /// <summary>Records what a recipe makes of its drawing.</summary>
    public SKPicture? Record(Recipe recipe)
    {
        if (Open(recipe.Drawing) is not { } drawing) return null;
        try
        {
            var picture = recipe.Look.Record(drawing);
            if (recipe.Pattern != null && Open(recipe.Pattern) is { } pattern) picture = PictureInk.Pattern(picture, SvgReader.Record(pattern), SvgReader.Sheet(pattern), recipe.PatternScale);
            return recipe.Behind != null && Open(recipe.Behind) is { } behind ? Over(SvgReader.Record(behind), picture) : picture;
        }
        catch (XmlException problem)
        {
            journal.WriteOnce($"{files[recipe.Drawing].File}: {problem.Message}");
            return null;
        }
    }

    /// <summary>Lets go of the drawings that were read; pictures made of them live on.</summary>
    public void Close()
    {
        if (!open.IsEmpty) open.Clear();
    }

    // What comes with the game is read last: nothing that was fetched takes its place.
    private static IEnumerable<(string Path, string File)> Below(ContentFiles content, string extension) =>
        from path in content.Below("pictures", extension).Concat(content.Below("packs", extension))
        let at = path.IndexOf(Folder, StringComparison.OrdinalIgnoreCase)
        let file = content.Find(path, extension)
        where at >= 0
        orderby content.IsOwn(file)
        select (path[(at + Folder.Length)..], file);

    private bool HasLayer(string drawing, string name, string[] poses) =>
        Open(drawing)?.Elements().FirstOrDefault(e => Is(e, "id", name)) is { } layer
        && poses.All(pose => layer.Elements().Any(e => Is(e, "data-pose", pose)));

    private static bool Is(XElement element, string attribute, string value) => value.Equals(element.Attribute(attribute)?.Value, StringComparison.OrdinalIgnoreCase);

    private static SKPicture Over(SKPicture behind, SKPicture picture)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Union(behind.CullRect, picture.CullRect));
        canvas.DrawPicture(behind);
        canvas.DrawPicture(picture);
        return recorder.EndRecording();
    }

    private static XElement ReadDrawing(string file)
    {
        using var reader = new ShallowXml(File.OpenText(file));
        return XElement.Load(reader, LoadOptions.SetLineInfo);
    }

    private static XElement ReadSheet(string file)
    {
        using var reader = XmlReader.Create(file);
        reader.MoveToContent();
        var sheet = new XElement(reader.LocalName);
        while (reader.MoveToNextAttribute())
            if (reader.NamespaceURI == "")
                sheet.SetAttributeValue(reader.LocalName, reader.Value);
        return sheet;
    }

    // What can't be read is not remembered: another program may have had the file for a moment.
    private XElement? Read(ConcurrentDictionary<string, XElement> known, string drawing, Func<string, XElement> read)
    {
        if (!files.TryGetValue(drawing, out var found)) return null;
        try { return known.GetOrAdd(drawing, static (_, way) => way.read(way.File), (read, found.File)); }
        catch (Exception problem) when (problem is XmlException or IOException or UnauthorizedAccessException)
        {
            journal.WriteOnce($"{found.File}: {problem.Message}");
            return null;
        }
    }
}
