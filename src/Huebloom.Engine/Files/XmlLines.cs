using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Huebloom.Engine;

/// <summary>XML that holds many things, a line each, such as texts and recipes: a broken line is named and left out, the others stay.</summary>
public static class XmlLines
{
    private const int MostFaults = 20;

    /// <summary>Refuses document types and outside entities: nothing in a file may reach for another one.</summary>
    private static readonly XmlReaderSettings Plain = new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null, IgnoreWhitespace = true };

    /// <summary>None where nothing can be saved, as when the line that holds all others is broken or the end of the file is gone.</summary>
    public static XElement? Read(string text, string name, Action<string> report)
    {
        string[] lines = text.Split('\n');
        var (root, fault) = Parse(lines);
        int first = fault == null ? 0 : Array.FindIndex(lines, line => Regex.IsMatch(line, @"^\s*<+\w")) + 1;
        for (int faults = 0; fault != null; faults++)
        {
            report($"{name}, line {fault.LineNumber}: {fault.Message}");
            int noticed = fault.LineNumber;
            var rests = Suspects(fault).Where(line => line > first).Select(line => Without(lines, line)).ToList();
            if (faults == MostFaults || rests.Count == 0) return null;
            lines = rests.MaxBy(rest => Parse(rest).Fault?.LineNumber ?? int.MaxValue)!;
            (root, fault) = Parse(lines);
            if (fault?.LineNumber <= noticed) return null;
        }
        return root;
    }

    // A quotation without an end is noticed a line later, an element without an end at that of its parent: then the message tells where it begins.
    private static IEnumerable<int> Suspects(XmlException fault) =>
        Regex.Matches(fault.Message, @"(?i)line (\d+)").Select(line => int.Parse(line.Groups[1].Value)).Append(fault.LineNumber - 1);

    private static (XElement? Root, XmlException? Fault) Parse(string[] lines)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(string.Join('\n', lines)), Plain);
            return (XElement.Load(reader, LoadOptions.SetLineInfo), null);
        }
        catch (XmlException fault) { return (null, fault); }
    }

    // Left empty, so that the others keep their numbers.
    private static string[] Without(string[] lines, int number) => [.. lines.Select((line, i) => i == number - 1 ? "" : line)];
}
