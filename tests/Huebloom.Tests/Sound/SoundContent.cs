using Huebloom.Engine;

namespace Huebloom.Tests.Sound;

/// <summary>An engine without a game that has the game's real sounds.</summary>
public abstract class SoundContent : IDisposable
{
    protected static readonly string Folder = Options.FindContent();

    private readonly string data = Directory.CreateTempSubdirectory("huebloom-").FullName;

    protected SoundContent() => World = new World(new WorldSettings { DataFolder = data, ContentFolder = Folder });

    protected World World { get; }

    protected Clip Clip(string path) => World.Clips.Find(path) ?? throw new FileNotFoundException(path);

    public void Dispose()
    {
        World.Dispose();
        Directory.Delete(data, recursive: true);
        GC.SuppressFinalize(this);
    }
}
