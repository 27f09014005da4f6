using System.Globalization;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The list that a fetched pack gets when all of it is here: the SHA-256 of its zip, and its files. Later it tells whether anything was lost or
/// cut since, and whether the store has a newer one.
/// </summary>
internal static class PackContents
{
    private const string List = "contents.tsv";

    public static void Write(string folder, string sha256)
    {
        // A pack that was made of a fetched one brings the list of that along.
        var files = new DirectoryInfo(folder).GetFiles("*", SearchOption.AllDirectories).Where(file => file.Name != List);
        File.WriteAllLines(Path.Combine(folder, List),
            [sha256, .. files.Select(file => string.Create(CultureInfo.InvariantCulture, $"{Path.GetRelativePath(folder, file.FullName)}\t{file.Length}"))]);
    }

    /// <summary>Empty for packs of older versions of the game, which didn't remember it.</summary>
    public static string Sha256(string folder) => Read(folder) is [var first, ..] && !first.Contains('\t') ? first : "";

    public static bool AreWhole(string folder)
    {
        string[] files = [.. Read(folder).Skip(Sha256(folder) == "" ? 0 : 1)];
        return files.Length > 0 && Array.TrueForAll(files, line => line.Split('\t') is [var name, var size] &&
            new FileInfo(Path.Combine(folder, name)) is { Exists: true } file && file.Length.ToString(CultureInfo.InvariantCulture) == size);
    }

    private static string[] Read(string folder)
    {
        try { return Patience.ReadLines(Path.Combine(folder, List)); }
        catch (Exception problem) when (Store.IsFileTrouble(problem)) { return []; }
    }
}
