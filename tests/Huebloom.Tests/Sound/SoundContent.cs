using Huebloom.Engine;

namespace Huebloom.Tests.Sound;

/// <summary>The real sounds of the game, with everything that was reported while looking for them.</summary>
internal sealed class SoundContent
{
    public static readonly string Folder = Path.Combine(Root(), "content");

    private static readonly Dictionary<string, string> Files = Directory
        .EnumerateFiles(Folder, "*", SearchOption.AllDirectories)
        .ToDictionary(file => Path.GetRelativePath(Folder, file).Replace('\\', '/'), StringComparer.OrdinalIgnoreCase);

    public SoundContent() => Clips = new ClipStore((path, extension) => Extra.GetValueOrDefault(path + extension) ?? Files.GetValueOrDefault(path + extension), Reports.Add);

    public ClipStore Clips { get; }

    public List<string> Reports { get; } = [];

    /// <summary>Files of a test's own, by the path they are asked for.</summary>
    public Dictionary<string, string> Extra { get; } = [];

    public Clip this[string path] => Clips.Find(path) ?? throw new FileNotFoundException(path);

    /// <summary>The lines of a table as columns, without its heading.</summary>
    public static IEnumerable<string[]> Table(string path) =>
        File.ReadLines(Path.Combine(Folder, path)).Skip(1).Select(line => line.Split('\t'));

    private static string Root()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Huebloom.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
