using System.Xml.Linq;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>Gives the game its pictures by path, paints them when they are first seen and forgets what no screen shows.</summary>
public sealed class PictureStore
{
    /// <summary>Frames after which what was not drawn is given back.</summary>
    private const int Memory = 600;

    /// <summary>For how many pictures a frame may begin another size; the others keep their old image a little longer.</summary>
    private const int RefreshesPerFrame = 2;

    /// <summary>Frames that a window must keep its size before pictures follow it.</summary>
    private const int Settling = 10;

    private readonly ContentFiles content;
    private readonly Journal journal;
    private Lazy<PictureFiles> files;
    private readonly Dictionary<string, Picture> pictures = new(StringComparer.OrdinalIgnoreCase);
    private float askedScale;
    private int settled, refreshes, givenBack;

    internal PictureStore(ContentFiles content, Journal journal, float scale)
    {
        (this.content, this.journal, Scale) = (content, journal, scale);
        files = new Lazy<PictureFiles>(() => new PictureFiles(content, journal));
    }

    /// <summary>The paths of all pictures, but for single layers of drawings.</summary>
    public IEnumerable<string> Paths => files.Value.Paths;

    /// <summary>Pixels a unit of the layout, as the window shows it.</summary>
    public float Scale { get; private set; }

    /// <summary>What the painted pictures take in memory now.</summary>
    public long Bytes
    {
        get
        {
            long sum = 0;
            foreach (var (_, picture) in pictures) sum += picture.Shelf.Bytes;
            return sum;
        }
    }

    internal int Frame { get; private set; }

    /// <summary>Whoever keeps images of their own gives back those that were not drawn since the last time.</summary>
    internal event Action? Forgetting;

    /// <summary>Set while what is drawn will be kept: no picture makes do with another size of it.</summary>
    internal bool IsExact { get; set; }

    /// <summary>Looks again at what is there, after a pack has brought new drawings.</summary>
    public void Refresh() => files = new Lazy<PictureFiles>(new PictureFiles(content, journal));

    /// <summary>
    /// The picture with this path in any letter case: one that a recipe makes, a drawing, or a layer of a drawing
    /// ("places/home/clouds"), perhaps in one of its looks (".../eyes/happy"). None when there is none, which is logged once.
    /// </summary>
    public Picture? Get(string path)
    {
        if (!pictures.TryGetValue(path, out var picture) && (picture = Make(path)) != null) pictures[path] = picture;
        return picture;
    }

    /// <summary>For pictures that may still be drawn: <see cref="Get"/> would miss them.</summary>
    public bool Has(string path) => files.Value.Find(path) != null;

    /// <summary>The colour that recipes know by this name, such as "things/Red"; white for any other name.</summary>
    public SKColor ColourOf(string name) => files.Value.Tint(name) is { } tint ? SKColor.Parse(tint.Main) : SKColors.White;

    private Picture? Make(string path)
    {
        if (files.Value.Find(path) is not { } recipe)
        {
            journal.WriteOnce($"There is no picture '{path}'");
            return null;
        }
        try { return files.Value.Sheet(recipe.Drawing) is { } drawing ? new Picture(this, recipe, drawing) : null; }
        catch (FormatException problem)
        {
            journal.WriteOnce($"{recipe.Drawing}.svg: {problem.Message}");
            return null;
        }
    }

    /// <summary>The drawing of a picture, in the colours of its recipe, for those who take it apart; none when it is missing or broken.</summary>
    internal XElement? Drawing(string path)
    {
        if (files.Value.Find(path) is not { } recipe || files.Value.Open(recipe.Drawing) is not { } drawing) return null;
        return recipe.Look.Tint?.On(drawing) ?? drawing;
    }

    /// <summary>Begins a frame that will be seen: follows the window's size once it rests, and gives back what is not used.</summary>
    internal void NextFrame(float scale)
    {
        Frame++;
        refreshes = 0;
        settled = scale == askedScale ? settled + 1 : 0;
        askedScale = scale;
        if (settled == Settling) Scale = scale;
        if (Frame % 60 == 0) Forget(Frame - Memory);
        if (Frame % Memory == 0) Forgetting?.Invoke();
    }

    /// <summary>Gives back at once what was not drawn since the last call; otherwise it is kept for some seconds, in case it comes again.</summary>
    public void GiveBack()
    {
        Forget(givenBack + 1);
        Forgetting?.Invoke();
        givenBack = Frame;
    }

    internal bool MayRefresh() => refreshes++ < RefreshesPerFrame;

    internal SKPicture? Record(Recipe recipe) => files.Value.Record(recipe);

    private void Forget(int since)
    {
        foreach (var (_, picture) in pictures) picture.Forget(since);
        files.Value.Close();
    }
}
