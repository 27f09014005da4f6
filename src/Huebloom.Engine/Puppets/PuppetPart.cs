using System.Numerics;
using System.Xml.Linq;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>A part of a puppet, such as a forearm or the mouth: it turns about its joint and hangs on its parent.</summary>
internal sealed class PuppetPart(string name, Vector2 joint, string? parent, PuppetLook[] looks)
{
    public string Name => name;
    public Vector2 Joint => joint;
    public string? ParentName => parent;

    /// <summary>The parent's number, or -1.</summary>
    public int Parent { get; set; } = -1;

    /// <summary>What the part can look like, such as an open and a closed eye; the first one unless a move says otherwise.</summary>
    public PuppetLook[] Looks => looks;

    public static PuppetPart Read(XElement element, string? usualParent, int firstLook)
    {
        float[] joint = SvgReader.Numbers(element.Attribute("data-joint")?.Value ?? "0 0");
        string[] names = element.Elements().Select(LookOf).OfType<string>().DefaultIfEmpty("").ToArray();
        var looks = names.Select((name, i) => new PuppetLook(name, firstLook + i, SvgReader.Record(element, e => e.Parent != element || (LookOf(e) ?? name) == name)));
        return new PuppetPart(element.Attribute("id")?.Value ?? "", new Vector2(joint[0], joint[1]), element.Attribute("data-parent")?.Value ?? usualParent, looks.ToArray());
    }

    private static string? LookOf(XElement element) => element.Attribute("data-pose")?.Value;
}

/// <param name="Number">Counts the looks of the whole drawing.</param>
internal sealed record PuppetLook(string Name, int Number, SKPicture Picture)
{
    public bool IsEmpty { get; } = Picture.CullRect.IsEmpty;
}
