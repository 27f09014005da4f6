using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The children's files and the list of children: XML that people can read, each with a copy of its last good state beside it.</summary>
internal static class ProfileFiles
{
    /// <summary>The file of the list of children.</summary>
    public const string List = "UserData";

    private const string Extension = ".xml", Template = "resources/DataFiles/";

    private static Store Files => World.Current.Files;

    /// <summary>The last picture of a certificate or sheet that was printed or shared for this child.</summary>
    public static string Photograph(string name) => name.Replace(' ', '_') + ".jpg";

    /// <summary>The children whose files are there and can be read, by name.</summary>
    public static IEnumerable<string> Children => Names.Where(name => Read(name) != null);

    /// <summary>The names under which files lie there, whatever they hold.</summary>
    public static IEnumerable<string> Names => Files.NamesWithCopies(Extension).Select(file => file[..^Extension.Length]).Where(ProfileName.IsUsable);

    /// <summary>The file or its last good copy is there.</summary>
    public static bool Exists(string name) => Files.ExistsOrCopy(name + Extension);

    /// <summary>The whole document, or none. A file that holds something else is not taken for a child's, however well it is written.</summary>
    public static XDocument? Read(string name) => Files.ReadOrCopy(name + Extension, (text, file) =>
    {
        if (XMLParser.Parse(text, file) is not { Root.Name.LocalName: var root } document) return null;
        string expected = name == List ? "UserData" : "Child";
        if (root == expected) return document;
        Log.Error($"{file} holds <{root}>, not <{expected}>");
        return null;
    });

    /// <summary>False when the file could not be written; the old one is then still there.</summary>
    public static bool Write(string name, XDocument document) => Files.WriteWithCopy(name + Extension, document.ToString());

    public static bool Rename(string from, string to) => Files.RenameWithCopy(from + Extension, to + Extension);

    /// <summary>False when it still lies under the former name.</summary>
    public static bool RenamePhotograph(string from, string to) => !Files.Exists(Photograph(from)) || Files.RenameWithCopy(Photograph(from), Photograph(to));

    /// <summary>False when the file could not be deleted; it is then still there.</summary>
    public static bool Delete(string name) => Files.Delete(Photograph(name)) && Files.DeleteWithCopy(name + Extension);

    /// <summary>Keeps a file that can't be understood, and its copy, for people to look at. False when one of them is still in the way.</summary>
    public static bool SetAside(string name) => Files.SetAsideWithCopy(name + Extension);

    /// <summary>A new document from content/resources/DataFiles, or none.</summary>
    public static XDocument? FromTemplate(string name)
    {
        if (World.Current.Content.Find(Template + name, ".xml") is { } file) return XMLParser.Parse(Patience.ReadText(file), Template + name);
        Log.Error($"There is no {Template}{name}.xml");
        return null;
    }
}
