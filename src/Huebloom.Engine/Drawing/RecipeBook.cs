/*
 * Turns the lines of recipe files into a table from picture path to recipe. Lines for tints and
 * lists fill tables of their own; any other line goes to Add, which joins each drawing from
 * Drawings with each look from Looks and stores one recipe for the pair. Tints and lists are
 * looked up while a line is handled, so they must be read before the lines that use them. A later
 * entry with the same key replaces the earlier one.
 */
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>
/// The recipes of the content folder, by the path under which code asks for the picture. One line of a recipe file can
/// make many pictures: each drawing that fits "from", or that the line lists, gives one, and {names} carry over.
/// </summary>
internal sealed class RecipeBook(IReadOnlyCollection<string> drawings, Action<string> report)
{
    private readonly Dictionary<string, Recipe> recipes = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, PictureTint> tints = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Unlike paths and tints, list names must match in letter case.
    /// </summary>
    private readonly Dictionary<string, string[]> lists = [];

    public IReadOnlyCollection<string> Paths => recipes.Keys;

    public Recipe? Find(string path) => recipes.GetValueOrDefault(path);

    public PictureTint? Tint(string name) => tints.GetValueOrDefault(name);

    /// <summary>Takes in a recipe file; a line that can't be understood is reported and left out.</summary>
    public void Read(string file)
    {
        try
        {
            foreach (var line in XmlLines.Read(Patience.ReadText(file), file, report)?.Elements() ?? []) Read(file, line);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { report($"{file}: {problem.Message}"); }
    }

    private void Read(string file, XElement line)
    {
        try
        {
            // The key joins family and name: a tint Red in the family things is kept as
            // things/Red.
            if (line.Name.LocalName == "tints")
                foreach (var tint in line.Elements())
                    tints[$"{Text(line, "name")}/{Text(tint, "name")}"] = new PictureTint(Text(tint, "main"), Text(tint, "dark"), Text(tint, "light"));
            else if (line.Name.LocalName == "list")
                lists[Text(line, "name")] = line.Value.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            else if (!Add(line)) throw new FormatException("no drawing fits this");
        }
        catch (Exception problem) when (problem is FormatException or IndexOutOfRangeException or ArgumentException)
        {
            // A missing attribute or an unreadable colour ends this line only; recipes that it
            // stored before the failure stay.
            report($"{file}({((IXmlLineInfo)line).LineNumber}): {problem.Message}");
        }
    }

    private bool Add(XElement line)
    {
        var path = new PathPattern(Text(line, "path"));
        var plain = Plain(line);
        string[] inks = Words(line, "print");
        int made = 0;
        foreach (var (drawing, names) in Drawings(line))
            foreach (var look in Looks(line, plain.Look, names))
            {
                // Looks changes the same names before each look, so the path must be filled in
                // before the loop goes on.
                string full = path.Fill(names);
                // The count runs on across drawings and looks: with two inks, the third recipe
                // takes the first ink again.
                var ink = inks.Length == 0 ? (SKColor?)null : SKColor.Parse(inks[made % inks.Length]);
                recipes[full] = plain with { Path = full, Drawing = drawing, Look = look with { Print = ink } };
                made++;
            }
        return made > 0;
    }

    /// <summary>The drawings that a line speaks of, each with what its {names} stand for. Those of a list are numbered by {n}.</summary>
    private IEnumerable<(string, Dictionary<string, string>)> Drawings(XElement line)
    {
        string[] only = Words(line, "only");
        if (line.Attribute("list") is { } list)
        {
            string[] listed = lists.GetValueOrDefault(list.Value) ?? throw new FormatException($"there is no list '{list.Value}'");
            // {n} is the place in the whole list, from 1: with only set to "2 4" the numbers stay
            // 2 and 4.
            for (int n = 1; n <= listed.Length; n++)
                if (only.Length == 0 || only.Contains($"{n}"))
                    yield return (listed[n - 1], new Dictionary<string, string> { ["n"] = $"{n}" });
            yield break;
        }
        var pattern = new PathPattern(Text(line, "from"));
        // Here only is compared, in exact letter case, with the first value that the pattern
        // found; Looks adds colour and look later.
        foreach (string drawing in drawings)
            if (pattern.Match(drawing) is { } names && (only.Length == 0 || only.Contains(names.Values.First())))
                yield return (drawing, names);
    }

    /// <summary>The ways in which a line wants each drawing: in every colour of a family, or in several poses; {colour} and {look} tell them apart.</summary>
    private IEnumerable<PictureLook> Looks(XElement line, PictureLook plain, Dictionary<string, string> names)
    {
        // A bar parts the looks and a space the poses within one: "happy|sad big" gives look 1
        // with happy and look 2 with sad and big. Without the attribute, the empty entry still
        // gives one look, with no poses.
        string[] poses = line.Attribute("poses")?.Value.Split('|') ?? [""];
        foreach (var (colour, tint) in Tints(line.Attribute("tint")?.Value))
            for (int look = 0; look < poses.Length; look++)
            {
                (names["colour"], names["look"]) = (colour, $"{look + 1}");
                yield return plain with { Tint = tint, Poses = Words(poses[look]) };
            }
    }

    private IEnumerable<(string, PictureTint?)> Tints(string? wanted)
    {
        if (wanted == null) return [("", null)];
        var found = tints.Where(t => wanted.EndsWith('*') ? t.Key.StartsWith(wanted[..^1], StringComparison.OrdinalIgnoreCase) : wanted.Equals(t.Key, StringComparison.OrdinalIgnoreCase));
        return found.Any() ? found.Select(t => (t.Key[(t.Key.IndexOf('/') + 1)..], (PictureTint?)t.Value)) : throw new FormatException($"there is no tint '{wanted}'");
    }

    /// <summary>
    /// What all recipes of a line share; Add puts in path, drawing, tint, poses and print. A
    /// pattern's scale is read only when there are exactly two words, an edge needs exactly two,
    /// and a line's third value counts only when it is the last, else it is 0.
    /// </summary>
    private static Recipe Plain(XElement line) => new("", "")
    {
        Behind = line.Attribute("behind")?.Value,
        Pattern = Words(line, "pattern") is [var sheet, ..] ? sheet : null,
        PatternScale = Words(line, "pattern") is [_, var scale] ? Number(scale) : 1,
        Box = line.Attribute("box") is { } box && SvgReader.Numbers(box.Value) is var n ? SKRect.Create(n[0], n[1], n[2], n[3]) : null,
        Size = line.Attribute("size") is { } size ? Number(size.Value) : 0,
        Look = new PictureLook
        {
            Layers = Words(line, "layers"),
            Without = Words(line, "without"),
            Colour = Colour(line, "colour"),
            Line = Words(line, "line") is [var ink, var broad, .. var rim] ? new PictureLine(ink, Number(broad), rim is [var border] ? Number(border) : 0) : null,
            Edge = Words(line, "edge") is [var colour, var width] ? new PictureEdge(SKColor.Parse(colour), Number(width)) : null,
            IsHollow = line.Attribute("hollow")?.Value == "yes",
            IsWhite = line.Attribute("white")?.Value == "yes",
        },
    };

    private static string Text(XElement line, string name) => line.Attribute(name)?.Value ?? throw new FormatException($"'{name}' is missing");

    private static string[] Words(XElement line, string name) => Words(line.Attribute(name)?.Value ?? "");

    private static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static float Number(string text) => SvgReader.Numbers(text)[0];

    private static SKColor? Colour(XElement line, string name) => line.Attribute(name) is { } colour ? SKColor.Parse(colour.Value) : null;
}
