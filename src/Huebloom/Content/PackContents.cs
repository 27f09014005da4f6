using System.Globalization;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The list that a fetched pack gets when all of it is here. Later it tells whether anything was lost or cut since.</summary>
internal static class PackContents
{
    private const string List = "contents.tsv";

    public static void Write(string folder)
    {
        var files = new DirectoryInfo(folder).GetFiles("*", SearchOption.AllDirectories);
        File.WriteAllLines(Path.Combine(folder, List), files.Select(file => string.Create(CultureInfo.InvariantCulture, $"{Path.GetRelativePath(folder, file.FullName)}\t{file.Length}")));
    }

    public static bool AreWhole(string folder)
    {
        try
        {
            string[] lines = File.ReadAllLines(Path.Combine(folder, List));
            return lines.Length > 0 && Array.TrueForAll(lines, line => line.Split('\t') is [var name, var size] &&
                new FileInfo(Path.Combine(folder, name)) is { Exists: true } file && file.Length.ToString(CultureInfo.InvariantCulture) == size);
        }
        catch (Exception problem) when (Store.IsFileTrouble(problem)) { return false; }
    }
}
