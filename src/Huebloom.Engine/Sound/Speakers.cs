namespace Huebloom.Engine;

/// <summary>What was played, when and by which source, as tests and the command line tell it.</summary>
public readonly record struct HeardClip(double Second, string Source, string Clip);

/// <summary>
/// The way from all audio sources of a game to the child's ears. Without a device nobody hears anything,
/// and the game goes on exactly as with one.
/// </summary>
public sealed class Speakers(Func<double> now)
{
    private const int Remembered = 1000;
    private readonly Queue<HeardClip> heard = [];

    /// <summary>None: silence.</summary>
    public Mixer? Mixer { get; set; }

    /// <summary>Only sources that are always heard can be heard, such as the music's. The others take their time in silence.</summary>
    public bool IsQuiet { get; set; }

    /// <summary>Everything that was played since this was asked last.</summary>
    public HeardClip[] TakeHeard()
    {
        HeardClip[] all = [.. heard];
        heard.Clear();
        return all;
    }

    internal PlayingClip? Play(Clip clip, string source, float volume, bool loop)
    {
        if (heard.Count == Remembered) heard.Dequeue();
        heard.Enqueue(new HeardClip(now(), source, clip.Name));
        return Mixer?.Play(clip, volume, loop);
    }
}
