using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The children's files and the list of children: XML that people can read, each with a copy of its last good state beside it.</summary>
internal static class ProfileFiles
{
    private const string Template = "resources/DataFiles/";
    private static readonly string[] Companions = [".copy", ".broken"];

    private static Store Files => World.Current.Files;

    /// <summary>The file or its last good copy is there.</summary>
    public static bool Exists(string name) => Files.Exists(Main(name)) || Files.Exists(Main(name) + ".copy");

    /// <summary>
    /// The whole document, or none. A file that can't be read is left as it is, unless there is a good copy:
    /// then the copy takes its place and the broken one is kept for people to look at.
    /// </summary>
    public static XDocument? Read(string name)
    {
        string file = Main(name), copy = file + ".copy";
        string? text = Files.ReadText(file);
        if (text != null && XMLParser.Parse(text, file) is { } good)
        {
            Files.Write(copy, text);
            return good;
        }
        if (Files.ReadText(copy) is not { } saved || XMLParser.Parse(saved, copy) is not { } rescued) return null;
        Log.Warning($"{file} could not be read: its last good copy is used");
        if (text != null) Files.SetAside(file);
        Files.Write(file, saved);
        return rescued;
    }

    /// <summary>False when the file could not be written; the old one is then still there.</summary>
    public static bool Write(string name, XDocument document)
    {
        string text = document.ToString();
        if (!Files.Write(Main(name), text)) return false;
        Files.Write(Main(name) + ".copy", text);
        return true;
    }

    public static void Delete(string name)
    {
        Files.Delete(Main(name));
        foreach (string companion in Companions) Files.Delete(Main(name) + companion);
    }

    /// <summary>A new document from content/resources/DataFiles, or none.</summary>
    public static XDocument? FromTemplate(string name)
    {
        if (World.Current.Content.Find(Template + name, ".xml") is { } file) return XMLParser.Parse(File.ReadAllText(file), Template + name);
        Log.Error($"There is no {Template}{name}.xml");
        return null;
    }

    private static string Main(string name) => name + ".xml";
}
