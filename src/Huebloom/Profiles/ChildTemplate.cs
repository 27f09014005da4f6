using System.Xml.Linq;

namespace Huebloom;

/// <summary>What every child begins with: each preference, those of its games, the empty groups for rewards and the seven certificates.</summary>
internal static class ChildTemplate
{
    public const string Name = "Child 1";

    /// <summary>A new child's document, or none.</summary>
    public static XDocument? New()
    {
        if (ProfileFiles.FromTemplate(Name) is not { Root: { } root } child || root.Element("Prefference") is not { } preferences) return null;
        foreach (string key in HomeGame.All.SelectMany(game => new[] { game.HiddenKey, game.HelpKey }))
            if (preferences.Element(key) == null)
                preferences.Add(new XElement(key, new XAttribute("Type", "int"), new XAttribute("Value", "0")));
        return child;
    }

    /// <summary>Gives a child's document whatever it lacks, such as preferences that are newer than the file. True when something was added.</summary>
    public static bool Complete(XDocument child)
    {
        if (New() is not { } template) return false;
        bool added = false;
        foreach (var group in template.Root!.Elements())
        {
            if (child.Root!.Element(group.Name) is not { } own)
            {
                child.Root.Add(group);
                added = true;
                continue;
            }
            var missing = group.Elements().Where(item => !own.Elements(item.Name).Any(there => Id(there) == Id(item))).ToList();
            own.Add(missing);
            added |= missing.Count > 0;
        }
        return added;
    }

    /// <summary>The child has won nothing and changed nothing.</summary>
    public static bool IsUntouched(XDocument child) => XNode.DeepEquals(child.Root, New()?.Root);

    private static string? Id(XElement item) => item.Attribute("id")?.Value;
}
