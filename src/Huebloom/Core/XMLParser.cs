using System.Xml;
using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Reads the tables in content/resources. What is missing or broken is named in the log and is none.</summary>
internal static class XMLParser
{
    public static XDocument? ParseXML(string path)
    {
        if (World.Current.Content.Find("resources/" + path, ".xml") is not { } file)
        {
            Log.Error($"There is no resources/{path}.xml");
            return null;
        }
        try { return XDocument.Load(file); }
        catch (XmlException problem) { Log.Error($"resources/{path}.xml, line {problem.LineNumber}: {problem.Message}"); }
        catch (Exception problem) when (Store.IsFileTrouble(problem)) { Log.Problem(problem, path); }
        return null;
    }
}
