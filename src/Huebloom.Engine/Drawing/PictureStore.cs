using System.Collections.Concurrent;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>Gives the game its pictures by path, paints them when they are first seen and forgets what no screen shows.</summary>
public sealed class PictureStore
{
    /// <summary>Frames after which what was not drawn is given back.</summary>
    private const int Memory = 600;

    /// <summary>How many pictures a frame may be painted anew for another size; the others keep their old image a little longer.</summary>
    private const int RefreshesPerFrame = 2;

    /// <summary>Frames that a window must keep its size before pictures follow it.</summary>
    private const int Settling = 10;

    private readonly ContentFiles content;
    private readonly Journal journal;
    private readonly Dictionary<string, Picture?> pictures = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<string, XElement?> drawings = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentQueue<(Picture Picture, Raster Raster, float Scale)> painted = new();
    private float askedScale;
    private int settled, refreshes;

    internal PictureStore(ContentFiles content, Journal journal) => (this.content, this.journal) = (content, journal);

    /// <summary>Pixels a unit of the layout, as the window shows it.</summary>
    public float Scale { get; private set; } = 1;

    internal int Frame { get; private set; }

    /// <summary>
    /// The picture with this path in any letter case: a drawing, or one layer of it ("places/home/clouds").
    /// None when there is none, which is logged once.
    /// </summary>
    public Picture? Get(string path)
    {
        if (pictures.TryGetValue(path, out var picture)) return picture;
        picture = Find(path);
        if (picture == null) journal.WriteOnce($"There is no picture '{path}'");
        return pictures[path] = picture;
    }

    /// <summary>The paths of all pictures that fit a pattern such as "ui/icon-*".</summary>
    public IEnumerable<string> Like(string pattern) =>
        content.Below("pictures", ".svg").Select(path => path["pictures/".Length..])
            .Where(path => System.IO.Enumeration.FileSystemName.MatchesSimpleExpression(pattern, path));

    /// <summary>Paints pictures ahead of time, on other threads, so that the screen that shows them opens at once.</summary>
    public Task Prepare(IEnumerable<string> paths)
    {
        var wanted = paths.Select(Get).OfType<Picture>().Where(p => p.Shelf.Bytes == 0).Distinct().ToList();
        float scale = Scale;
        return Task.Run(() => Parallel.ForEach(wanted, picture =>
        {
            if (picture.Paint(scale) is { } raster) painted.Enqueue((picture, raster, scale));
        }));
    }

    /// <summary>Begins a frame: takes what was prepared, follows the window's size once it rests, gives back what is not used.</summary>
    internal void NextFrame(float scale)
    {
        Frame++;
        refreshes = 0;
        settled = scale == askedScale ? settled + 1 : 0;
        askedScale = scale;
        if (Frame == 1 || settled == Settling) Scale = scale;
        while (painted.TryDequeue(out var ready)) ready.Picture.Shelf.Take(ready.Raster, ready.Scale);
        if (Frame % 60 == 0) Forget(Frame - Memory);
    }

    internal bool MayRefresh() => refreshes++ < RefreshesPerFrame;

    /// <summary>Records what a recipe makes of its drawing; none when the drawing is broken, which is logged with file and line.</summary>
    internal SKPicture? Record(Recipe recipe)
    {
        try { return Drawing(recipe.Drawing) is { } drawing ? recipe.Look.Record(drawing) : null; }
        catch (XmlException problem)
        {
            journal.WriteOnce($"{recipe.Drawing}: {problem.Message}");
            return null;
        }
    }

    private XElement? Drawing(string path) => drawings.GetOrAdd(path, Read);

    private XElement? Read(string path)
    {
        if (content.Find("pictures/" + path, ".svg") is not { } file) return null;
        try { return XElement.Load(file, LoadOptions.SetLineInfo); }
        catch (Exception problem) when (problem is XmlException or IOException or UnauthorizedAccessException)
        {
            journal.WriteOnce($"{file}: {problem.Message}");
            return null;
        }
    }

    private Picture? Find(string path)
    {
        if (Drawing(path) is { } drawing) return new Picture(this, new Recipe(Spelled(path), path), drawing);
        int slash = path.LastIndexOf('/');
        if (slash < 0 || Drawing(path[..slash]) is not { } layered) return null;
        string layer = path[(slash + 1)..];
        bool isThere = layered.Elements().Any(e => layer.Equals(e.Attribute("id")?.Value, StringComparison.OrdinalIgnoreCase));
        return isThere ? new Picture(this, new Recipe(path, path[..slash]) { Look = new PictureLook { Layers = [layer] } }, layered) : null;
    }

    /// <summary>The path in the letter case of its file.</summary>
    private string Spelled(string path)
    {
        string file = content.Find("pictures/" + path, ".svg")!;
        return file[^(path.Length + 4)..^4].Replace('\\', '/');
    }

    private void Forget(int since)
    {
        foreach (var (_, picture) in pictures) picture?.Forget(since);
        drawings.Clear();
    }
}
