using System.Collections.Concurrent;

namespace Huebloom.Engine;

/// <summary>
/// Adds up everything that sounds at this moment for the loudspeakers. The game starts and changes sounds on its own
/// thread, the device reads the sum on another.
/// </summary>
/// <param name="report">Says a thing once, from any thread.</param>
/// <param name="elsewhere">Runs the reading of files where the game need not wait for it; by default on another thread.</param>
public sealed class Mixer(Action<string> report, Action<Action>? elsewhere = null)
{
    /// <summary>Samples a second, of the sum and of every file.</summary>
    public const int Rate = 44100;

    /// <summary>Of their loudness, effects keep so much while a voice speaks: 7 dB less.</summary>
    private const float UnderVoice = 0.45f;

    private const float Fall = (1 - UnderVoice) / (0.08f * Rate), Rise = (1 - UnderVoice) / (0.5f * Rate);

    private readonly Action<Action> elsewhere = elsewhere ?? (work => Aside.Run(work));
    private readonly SampleShelf shelf = new(report);
    private readonly ConcurrentQueue<PlayingClip> ready = [];
    private readonly List<PlayingClip> playing = [];
    private float room = 1;

    /// <summary>Holds everything, as while the window is minimised.</summary>
    public bool Paused { get; set; }

    public PlayingClip Play(Clip clip, float volume, bool loop, SoundKind kind = SoundKind.Effect)
    {
        var sound = new PlayingClip { Volume = volume, Loop = loop, Kind = kind };
        elsewhere(() =>
        {
            if (shelf.Open(clip) is not { } samples) return;
            sound.Samples = samples;
            ready.Enqueue(sound);
        });
        return sound;
    }

    /// <summary>The next moment of the sum: left and right in turn, between -1 and 1.</summary>
    public void Read(Span<float> stereo)
    {
        stereo.Clear();
        while (ready.TryDequeue(out var sound)) playing.Add(sound);
        bool isTaught = playing.Exists(sound => sound is { Kind: SoundKind.Voice, IsStopped: false });
        Add(sound => sound.Kind == SoundKind.Effect, stereo);
        Sink(stereo, isTaught);
        Add(sound => sound.Kind != SoundKind.Effect, stereo);
        foreach (ref float value in stereo) value = Soften(value);
    }

    private void Add(Predicate<PlayingClip> which, Span<float> stereo)
    {
        for (int i = playing.Count - 1; i >= 0; i--)
        {
            if (which(playing[i]) && !Add(playing[i], stereo)) playing.RemoveAt(i);
        }
    }

    // What the voice says is what is taught: everything that only sounds makes room for it, and comes back softly.
    private void Sink(Span<float> effects, bool isTaught)
    {
        for (int i = 0; i < effects.Length; i++)
        {
            if (i % 2 == 0) room = isTaught ? Math.Max(UnderVoice, room - Fall) : Math.Min(1, room + Rise);
            effects[i] *= room;
        }
    }

    private bool Add(PlayingClip sound, Span<float> stereo)
    {
        try { return sound.AddTo(stereo, Paused); }
        catch (Exception problem)
        {
            report($"A sound broke off: {problem.Message}");
            return false;
        }
    }

    // There is room for a voice, a cheer and the music together; more than that is pressed gently instead of being cut off.
    private static float Soften(float value)
    {
        const float Level = 0.7f, Free = 0.8f;
        value *= Level;
        float over = Math.Abs(value) - Free;
        return over <= 0 ? value : MathF.CopySign(Free + (1 - Free) * MathF.Tanh(over / (1 - Free)), value);
    }
}
