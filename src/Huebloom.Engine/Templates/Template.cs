using System.Collections.Concurrent;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace Huebloom.Engine;

/// <summary>
/// Makes objects from the XML files in content/resources. One element is one object; an element with a capital letter is a component
/// of the object it stands in. Attributes set what differs from the default. content/resources/README.md tells it with examples.
/// </summary>
public static class Template
{
    private static readonly ConcurrentDictionary<(string File, DateTime Written), XElement?> Read = new();

    public static bool Exists(string path) => Look("resources", path) != null;

    /// <summary>A new object from the template at a path such as "Prefabs/UIscreens/GoodJob", or none. Without a parent it hangs under the root.</summary>
    public static Node? Create(string path, Node? parent = null) => CreateFrom("resources", path, parent);

    /// <summary>As <see cref="Create"/>, from another folder of the content, such as that of a pack.</summary>
    public static Node? CreateFrom(string folder, string path, Node? parent = null)
    {
        if (Load(folder, path) is not { } found) return null;
        var node = new Builder(folder, found.Path, found.Names).Build(found.Element);
        var components = node.AllBelow<Component>().ToList();
        components.ForEach(Parts.Bind);
        node.SetParent(parent);
        foreach (var component in components)
            if (!component.Gone)
                component.FindMethods();
        return node;
    }

    /// <summary>Other threads read the drawings of all puppets that a template names: it is sooner made then.</summary>
    public static void ReadAhead(string path)
    {
        var cast = PuppetCast.Current;
        string[] puppets = [.. PuppetsIn(path, []).Distinct()];
        Aside.Run(() => Parallel.ForEach(puppets, name => cast.Drawing(name)));
    }

    // Many are used again and again, and one with a mistake may use itself: each is looked through once.
    private static IEnumerable<string> PuppetsIn(string path, HashSet<string> seen)
    {
        if (!seen.Add(path) || Look("resources", path) is not { } found) return [];
        var elements = found.Element.DescendantsAndSelf().ToArray();
        return elements.Attributes("character").Concat(elements.Where(element => element.Name == "use").Attributes("template")).SelectMany(name =>
            name.Value.Contains('{') ? [] : name.Name == "character" ? [name.Value] : PuppetsIn(name.Value, seen));
    }

    /// <summary>What a template tells its object's component of this kind, before the object is made; none where it has none.</summary>
    public static T? Peek<T>(string path) where T : Component, new() =>
        Look("resources", path) is { } found && found.Element.Element(typeof(T).Name) is { } told ? new Builder("resources", found.Path, found.Names).Fill(new T(), told) : null;

    private static (XElement Element, string Path, Dictionary<string, string> Names)? Load(string folder, string path)
    {
        var found = Look(folder, path);
        if (found == null && FindFile(folder, path) == null) Log.Once($"There is no template {folder}/{path}");
        return found;
    }

    // A file is one template, or holds many: "Effects/confetti" is the element named "confetti" in Effects.xml.
    // One named "drops_{colour}" serves every colour, and {colour} stands for it in all attributes.
    private static (XElement Element, string Path, Dictionary<string, string> Names)? Look(string folder, string path)
    {
        if (FindFile(folder, path) is { } own) return ReadFile(own) is { } whole ? (whole, path, []) : null;
        int slash = path.LastIndexOf('/');
        if (slash > 0 && FindFile(folder, path[..slash]) is { } shared && ReadFile(shared) is { } many && many.Name == "templates")
            foreach (var element in many.Elements())
                if (new PathPattern(element.Attribute("name")?.Value ?? "").Match(path[(slash + 1)..]) is { } names)
                    return (element, path[..slash], names);
        return null;
    }

    private static string? FindFile(string folder, string path) => World.Current.Content.Find($"{folder}/{path}", ".xml");

    private static XElement? ReadFile(string file)
    {
        try { return Read.GetOrAdd((file, File.GetLastWriteTimeUtc(file)), static key => Patience.With(() => Understand(key.File))); }
        catch (Exception problem) when (Store.IsFileTrouble(problem))
        {
            // Nothing is remembered: another program may have had the file for a moment.
            Log.Error($"{Path.GetFileName(file)}: {problem.Message}");
            return null;
        }
    }

    private static XElement? Understand(string file)
    {
        try { return XDocument.Load(file, LoadOptions.SetLineInfo).Root; }
        catch (XmlException) { return XmlLines.Read(File.ReadAllText(file), Path.GetFileName(file), Log.Error) is { } rest && rest.Name == "templates" ? rest : null; }
    }

    /// <param name="user">The builder of the template that uses this one.</param>
    private sealed class Builder(string folder, string path, Dictionary<string, string> names, Builder? user = null)
    {
        private XElement? whole;

        public Node Build(XElement element)
        {
            whole ??= element;
            string kind = element.Name.LocalName;
            var node = kind == "use" ? Use(element) : Make(element, kind);
            foreach (var attribute in element.Attributes()) Set(node, attribute);
            if (kind != "use" && !element.Attributes().Any(IsSize) && node.Get<INaturalSize>()?.NaturalSize is { } size) node.SizeDelta = size;
            foreach (var child in element.Elements()) AddChild(node, child);
            return node;
        }

        private static bool IsSize(XAttribute attribute) => attribute.Name.LocalName is "size" or "fill" or "anchor-min" or "anchor-max";

        private Node Make(XElement element, string kind)
        {
            var node = new Node();
            if (TemplateKinds.ObjectParts(kind) is not { } components) Complain(element, $"there is no kind of object '{kind}'");
            else foreach (var component in components) node.Add(component);
            return node;
        }

        private Node Use(XElement element)
        {
            string other = element.Attribute("template") is { } named ? Text(named) : "";
            if (Load(folder, other) is not { } used) Complain(element, $"there is no template '{other}'");
            else if (IsWithin(used.Element)) Complain(element, $"'{other}' would use itself without end");
            else return new Builder(folder, used.Path, used.Names, this).Build(used.Element);
            return new Node();
        }

        private bool IsWithin(XElement template) => whole == template || user?.IsWithin(template) == true;

        private void AddChild(Node node, XElement child)
        {
            string kind = child.Name.LocalName;
            if (kind == "set") SetPart(node, child);
            else if (char.IsLower(kind[0])) Build(child).SetParent(Into(node, child));
            else AddComponent(node, child, kind);
        }

        private Node Into(Node node, XElement child) =>
            child.Attribute("into") is { } into ? node.Below(into.Value) ?? Lost(node, into) : node;

        // Changes a part of a template that was taken over with "use".
        private void SetPart(Node node, XElement element)
        {
            if (element.Attribute("part") is not { } part) return;
            var target = node.Below(part.Value) ?? Lost(node, part);
            foreach (var attribute in element.Attributes())
                if (attribute != part)
                    Set(target, attribute);
            foreach (var child in element.Elements()) AddChild(target, child);
        }

        private Node Lost(Node node, XAttribute name)
        {
            Complain(name, $"there is no part '{name.Value}'");
            return node;
        }

        private void AddComponent(Node node, XElement element, string kind)
        {
            if (TemplateKinds.Class(kind) is not { } component)
            {
                Complain(element, $"there is no component '{kind}'");
                return;
            }
            // A template that takes over another one adds to what is written inside its component, such as one more motion.
            if (component is IFromTemplate && node.Components.FirstOrDefault(there => there.GetType() == component.GetType()) is { } same) component = same;
            else node.Add(component);
            Fill(component, element);
            if (component is not IFromTemplate reader) return;
            (component.ReadFrom ??= []).Add(element);
            reader.Read(element, Complain);
        }

        public T Fill<T>(T component, XElement element) where T : Component
        {
            foreach (var attribute in element.Attributes())
                if (!SetOn(component, attribute))
                    Complain(attribute, $"{element.Name} has no '{attribute.Name}'");
            return component;
        }

        private void Set(Node node, XAttribute attribute)
        {
            try
            {
                if (SetOnNode(node, attribute.Name.LocalName, Text(attribute))) return;
            }
            catch (FormatException problem)
            {
                Complain(attribute, problem.Message);
                return;
            }
            foreach (var component in node.Components)
                if (SetOn(component, attribute))
                    return;
            Complain(attribute, $"'{node.Name}' has no '{attribute.Name}'");
        }

        private static bool SetOnNode(Node node, string name, string text)
        {
            switch (name)
            {
                case "name": node.Name = text; break;
                case "at": node.Position = TemplateValues.Point(text); break;
                case "size": node.SizeDelta = TemplateValues.Point(text); break;
                case "anchor": node.AnchorMin = node.AnchorMax = TemplateValues.Point(text); break;
                case "anchor-min": node.AnchorMin = TemplateValues.Point(text); break;
                case "anchor-max": node.AnchorMax = TemplateValues.Point(text); break;
                case "pivot": node.Pivot = TemplateValues.Point(text); break;
                case "scale": node.Scale = TemplateValues.Point(text); break;
                case "turn": node.Turn = TemplateValues.Number(text); break;
                case "alpha": node.Alpha = TemplateValues.Number(text); break;
                case "active": node.Active = bool.Parse(text); break;
                case "touches": node.TakesTouches = bool.Parse(text); break;
                case "layer": node.Layer = text; break;
                case "order": node.Order = (int)TemplateValues.Number(text); break;
                case "fill": if (bool.Parse(text)) node.Stretch(); break;
                case "template" or "into": break;
                default: return false;
            }
            return true;
        }

        private bool SetOn(Component component, XAttribute attribute)
        {
            if (Members.Of(component.GetType()).Find(attribute.Name.LocalName) is not { } member) return false;
            try
            {
                var item = member.Type.IsArray ? member.Type.GetElementType()! : member.Type;
                if (item == typeof(Node) || item.IsSubclassOf(typeof(Component))) component.AddPartName(member.Name, Text(attribute));
                else if (member.Type == typeof(Handler)) member.Set(component, new Handler(component, Text(attribute)));
                else member.Set(component, TemplateValues.Read(Text(attribute), member.Type));
            }
            catch (Exception problem) when (problem is FormatException or ArgumentException or OverflowException)
            {
                Complain(attribute, problem.Message);
            }
            return true;
        }

        private string Text(XAttribute attribute) => names.Count == 0 ? attribute.Value : new PathPattern(attribute.Value).Fill(names);

        private void Complain(XObject place, string what)
        {
            int line = ((IXmlLineInfo)place).LineNumber;
            Log.Error($"{folder}/{path}.xml, line {line}: {what}");
        }
    }
}

/// <summary>A component that knows how large its object wants to be where the template gives no size.</summary>
public interface INaturalSize
{
    Vector2? NaturalSize { get; }
}

/// <summary>A component that reads the elements inside its own element in the template.</summary>
public interface IFromTemplate
{
    /// <param name="complain">Names a mistake and its place in the log.</param>
    void Read(XElement element, Action<XObject, string> complain);
}
