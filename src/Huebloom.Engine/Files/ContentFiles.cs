namespace Huebloom.Engine;

/// <summary>The folder "content": finds a file by the path that code asks for, without extension and whatever the letter case.</summary>
public sealed class ContentFiles
{
    private readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<(string Folder, string Path)> added = [];

    public ContentFiles(string folder)
    {
        Folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        Refresh();
    }

    public string Folder { get; }

    /// <summary>The file of a path such as "resources/Prefabs/UIscreens/GoodJob" and an extension such as ".xml", or none.</summary>
    public string? Find(string path, string extension) => files.GetValueOrDefault(path + extension);

    /// <summary>Every file below a folder with one of these extensions, as paths that <see cref="Find"/> takes.</summary>
    public IEnumerable<string> Below(string folder, string extension) =>
        files.Keys.Where(path => path.StartsWith(folder + "/", StringComparison.OrdinalIgnoreCase) && path.EndsWith(extension, StringComparison.OrdinalIgnoreCase))
            .Select(path => path[..^extension.Length])
            .Order(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// What lies in this folder is found from now on, too, as if it lay in the content under a path such as "packs/sound_de". A folder that was
    /// added before is looked through again. It never takes the place of what comes with the game.
    /// </summary>
    public void Add(string folder, string path)
    {
        foreach (string gone in files.Where(file => IsIn(folder, file.Value)).Select(file => file.Key).ToList()) files.Remove(gone);
        if (!added.Contains((folder, path + "/"))) added.Add((folder, path + "/"));
        Look(folder, path + "/");
    }

    /// <summary>The file comes with the game.</summary>
    public bool IsOwn(string file) => IsIn(Folder, file);

    private static bool IsIn(string folder, string file) => file.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>Looks again at what is there.</summary>
    public void Refresh()
    {
        files.Clear();
        Look(Folder, "");
        foreach (var (folder, path) in added) Look(folder, path);
    }

    private void Look(string folder, string path)
    {
        if (!Directory.Exists(folder)) return;
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            files.TryAdd(path + Path.GetRelativePath(folder, file).Replace('\\', '/'), file);
    }
}
