using System.Numerics;
using System.Xml.Linq;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>
/// The drawing of a character that can move, or of a toy: parts that turn about joints and hang on each other, some with several looks.
/// All puppets of a kind share one drawing and its pictures.
/// </summary>
public sealed class PuppetDrawing
{
    /// <summary>The name under which moves shake a whole drawing; only its shadow stays on the ground.</summary>
    private const string Whole = "thing", Shadow = "shadow";
    private const int SizesKept = 3;

    private readonly Dictionary<string, int> byName = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<Move, FittedTrack[]> fitted = [];
    private readonly List<PuppetPictures> sizes = [];

    private PuppetDrawing(SKRect box, float shifts, List<PuppetPart> parts)
    {
        (Box, Shifts, Parts) = (box, shifts, parts.ToArray());
        for (int i = 0; i < Parts.Length; i++) byName.TryAdd(Parts[i].Name, i);
        foreach (var part in Parts) part.Parent = part.ParentName == null ? -1 : byName.GetValueOrDefault(part.ParentName, -1);
        // Parts that hang on each other in a ring would never end.
        for (int i = 0; i < Parts.Length; i++)
            if (Depth(i) == Parts.Length)
                Parts[i].Parent = -1;
        ParentsFirst = Enumerable.Range(0, Parts.Length).OrderBy(Depth).ToArray();
        LookCount = parts.Sum(part => part.Looks.Length);
        Mouth = FindMouth();
    }

    /// <summary>What the artist took as the edge of the sheet. Arms, ears and jumps leave it.</summary>
    public SKRect Box { get; }

    /// <summary>What its pictures take in memory now.</summary>
    public long Bytes
    {
        get
        {
            lock (sizes) return sizes.Sum(pictures => pictures.Bytes);
        }
    }

    /// <summary>Where somebody can sit on it, or none.</summary>
    internal PuppetSeat? Seat { get; private init; }

    /// <summary>A small body is shifted less by the same move.</summary>
    internal float Shifts { get; }

    /// <summary>In the order of drawing.</summary>
    internal PuppetPart[] Parts { get; }

    internal int[] ParentsFirst { get; }

    internal int LookCount { get; }

    /// <summary>None for those who can't speak.</summary>
    internal Mouth? Mouth { get; }

    /// <summary>Stands in where a drawing is missing: nothing is seen, but everything keeps its time.</summary>
    public static PuppetDrawing Empty() => new(SKRect.Create(600, 800), 1, []);

    /// <exception cref="System.Xml.XmlException">The drawing is broken; the message tells the line.</exception>
    public static PuppetDrawing Read(XElement root)
    {
        var box = SvgReader.Sheet(root);
        var parts = new List<PuppetPart>();
        int looks = 0;
        foreach (var element in root.Elements().Where(e => e.Name.LocalName != "defs"))
        {
            var part = PuppetPart.Read(element, element.Attribute("id")?.Value == Shadow ? null : Whole, looks);
            looks += part.Looks.Length;
            parts.Add(part);
        }
        parts.Add(new PuppetPart(Whole, parts.Find(part => part.Name == Shadow)?.Joint ?? Vector2.Zero, null, []));
        float shifts = root.Attribute("data-shifts") is { } set ? SvgReader.Numbers(set.Value)[0] : 1;
        return new PuppetDrawing(box, shifts, parts) { Seat = PuppetSeat.Read(root) };
    }

    /// <summary>The number of a part, or -1.</summary>
    internal int Find(string part) => byName.GetValueOrDefault(part, -1);

    private Mouth? FindMouth()
    {
        int part = Find("mouth");
        int open = part < 0 ? -1 : Array.FindIndex(Parts[part].Looks, look => look.Name == "open");
        return open < 0 ? null : new Mouth(part, open);
    }

    /// <summary>A move's tracks for the parts that this drawing has.</summary>
    internal FittedTrack[] Fit(Move move)
    {
        if (fitted.TryGetValue(move, out var tracks)) return tracks;
        tracks = move.Tracks.Where(track => Find(track.Part) >= 0).Select(track => new FittedTrack(track, Find(track.Part), Parts[Find(track.Part)])).ToArray();
        return fitted[move] = tracks;
    }

    /// <summary>
    /// Makes the pictures of a size ahead of time; the scale is pixels for each unit of the drawing. May run on another thread.
    /// Without it they are made when they are first drawn.
    /// </summary>
    public void Prepare(float scale)
    {
        PuppetPictures pictures;
        lock (sizes) pictures = Sized(PuppetPictures.SizeFor(scale));
        foreach (var part in Parts)
            foreach (var look in part.Looks)
                pictures.Get(look);
    }

    /// <summary>The pictures for a scale. While it <paramref name="changes"/>, those of a larger size will do.</summary>
    internal PuppetPictures PicturesFor(float scale, bool changes)
    {
        lock (sizes)
        {
            if (changes)
                foreach (var known in sizes)
                    if (known.Scale > scale && known.Scale < scale * 4)
                    {
                        known.IsNeeded = true;
                        return known;
                    }
            var pictures = Sized(PuppetPictures.SizeFor(scale));
            pictures.IsNeeded = true;
            for (; sizes.Count > SizesKept; sizes.RemoveAt(sizes.Count - 1)) sizes[^1].Dispose();
            return pictures;
        }
    }

    /// <summary>Gives back the sizes that were not drawn since the last call.</summary>
    internal void Forget()
    {
        lock (sizes)
        {
            foreach (var unseen in sizes.Where(pictures => !pictures.IsNeeded)) unseen.Dispose();
            sizes.RemoveAll(pictures => !pictures.IsNeeded);
            foreach (var pictures in sizes) pictures.IsNeeded = false;
        }
    }

    // The latest comes first.
    private PuppetPictures Sized(float size)
    {
        int place = 0;
        while (place < sizes.Count && sizes[place].Scale != size) place++;
        if (place == 0 && sizes.Count > 0) return sizes[0];
        var pictures = place < sizes.Count ? sizes[place] : new PuppetPictures(size, LookCount);
        if (place < sizes.Count) sizes.RemoveAt(place);
        sizes.Insert(0, pictures);
        return pictures;
    }

    private int Depth(int part)
    {
        int depth = 0;
        for (int above = Parts[part].Parent; above >= 0 && depth < Parts.Length; above = Parts[above].Parent) depth++;
        return depth;
    }
}

/// <summary>What a drawing says of its rider: where his ground point goes, how large he is there, and after which part he is drawn.</summary>
internal sealed record PuppetSeat(Vector2 Place, float Scale, string After)
{
    public static PuppetSeat? Read(XElement root)
    {
        if (root.Attribute("data-seat") is not { } seat) return null;
        float[] place = SvgReader.Numbers(seat.Value);
        float scale = root.Attribute("data-seat-scale") is { } told ? SvgReader.Numbers(told.Value)[0] : 1;
        return new PuppetSeat(new Vector2(place[0], place[1]), scale, root.Attribute("data-seat-after")?.Value ?? "back");
    }
}

/// <summary>A track of a move, laid on the part of a drawing.</summary>
internal readonly struct FittedTrack(MoveTrack track, int part, PuppetPart on)
{
    public readonly MoveTrack Track = track;
    public readonly int Part = part;

    /// <summary>For each key the part's look; those that this part lacks are its first.</summary>
    public readonly int[] Looks = Array.ConvertAll(track.Looks, look => Math.Max(0, Array.FindIndex(on.Looks, own => own.Name == look)));
}

/// <summary>The part that speaks, and how it looks. Its first look is the one that is shut.</summary>
internal sealed record Mouth(int Part, int Open, int Shut = 0);
