using Huebloom.Engine;

namespace Huebloom.Tests.Sound;

/// <summary>An engine without a game that has the game's real sounds.</summary>
public abstract class SoundContent : IDisposable
{
    private readonly Playground play = new(hasGameContent: true);

    protected World World => play.World;

    protected Clip Clip(string path) => World.Clips.Find(path) ?? throw new FileNotFoundException(path);

    protected void Play(double seconds) => play.Play(seconds);

    public void Dispose()
    {
        play.Dispose();
        GC.SuppressFinalize(this);
    }
}
