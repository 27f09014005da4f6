using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Where an XML file lies: among the game's own tables, or beside the children's files.</summary>
public enum FileLocation { ApplicationResource = 1, PersistantResource = 2 }

/// <summary>Reads and writes XML files. What is missing or broken is named in the log and is none.</summary>
public static class XMLParser
{
    public static XDocument? ParseXML(string path, FileLocation location = FileLocation.ApplicationResource, bool isEncrypted = false)
    {
        if (Read(path, location) is not { } text) return null;
        if (location == FileLocation.ApplicationResource && !isEncrypted) return XmlLines.Read(text, path, Log.Error) is { } root ? new XDocument(root) : null;
        return Parse(isEncrypted ? DataEncryptor.Decrypt(text) : text, path);
    }

    /// <summary>The whole document, or none.</summary>
    public static XDocument? Parse(string text, string file)
    {
        try
        {
            using var reader = new ShallowXml(new StringReader(text));
            return XDocument.Load(reader);
        }
        catch (XmlException problem)
        {
            Log.Error($"{file}, line {problem.LineNumber}: {problem.Message}");
            return null;
        }
    }

    public static bool fileExists(string path, FileLocation location) => location switch
    {
        FileLocation.ApplicationResource => true,
        FileLocation.PersistantResource => World.Current.Files.Exists(path),
        _ => false,
    };

    /// <summary>Saves beside the children's files, in a folder of its own if named. False when it could not be written.</summary>
    public static bool SaveXML(XDocument xDoc, string fileName, bool doEncrypt = false, bool doSavePrefs = false, string DirectoryName = "")
    {
        string text = xDoc.ToString(), path = Path.Combine(DirectoryName, fileName);
        if (!World.Current.Files.Write(path, doEncrypt ? DataEncryptor.Encrypt(text) : text)) return false;
        if (doSavePrefs) World.Current.Keys.Set(fileName + "-New", File.GetLastWriteTime(World.Current.Files.Path(path)).ToString(CultureInfo.InvariantCulture));
        return true;
    }

    /// <summary>Deletes a folder beside the children's files with all that is in it.</summary>
    public static void deleteDirectory(string DirectoryName)
    {
        if (DirectoryName == "" || !Directory.Exists(World.Current.Files.Path(DirectoryName))) return;
        Directory.Delete(World.Current.Files.Path(DirectoryName), recursive: true);
    }

    private static string? Read(string path, FileLocation location)
    {
        if (location == FileLocation.PersistantResource) return World.Current.Files.ReadText(path);
        if (World.Current.Content.Find("resources/" + path, ".xml") is not { } file)
        {
            Log.Error($"There is no resources/{path}.xml");
            return null;
        }
        try { return Patience.ReadText(file); }
        catch (Exception problem) when (Store.IsFileTrouble(problem)) { Log.Problem(problem, path); }
        return null;
    }
}
