using Huebloom.Engine;

namespace Huebloom.Tests;

/// <summary>An engine without a game, for tests that play frames. It has a folder of its own, with the content that the test writes or with that of the game.</summary>
public sealed class Playground : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("huebloom-").FullName;

    public Playground(int width = 1136, int height = 640, bool hasGameContent = false)
    {
        World = new World(new WorldSettings
        {
            DataFolder = Path.Combine(folder, "data"),
            ContentFolder = hasGameContent ? Options.FindContent() : Path.Combine(folder, "content"),
            Seed = 1,
            Width = width,
            Height = height,
        });
    }

    public World World { get; }

    /// <summary>An object under the root with the components given.</summary>
    public Node Make(string name, params Component[] components)
    {
        var node = new Node(name);
        foreach (var component in components) node.Add(component);
        node.SetParent(null);
        return node;
    }

    /// <summary>A file of the content folder, found from then on.</summary>
    public void WriteContent(string path, string text)
    {
        string file = Path.Combine(World.Content.Folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        World.Content.Refresh();
    }

    public void Play(double seconds)
    {
        for (int frame = (int)Math.Round(seconds * 60); frame > 0; frame--) World.Step();
    }

    public void Dispose()
    {
        World.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
