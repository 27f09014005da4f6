namespace Huebloom.Engine;

/// <summary>What was played, when and by which source, as tests and the command line tell it.</summary>
public readonly record struct HeardClip(double Second, string Source, string Clip);

/// <param name="Name">A character, by the name of its drawing.</param>
/// <param name="InWords">It speaks; otherwise it laughs, hums or cheers.</param>
public sealed record Speaker(string Name, bool InWords);

/// <summary>
/// The way from all audio sources of a game to the child's ears. Without a device nobody hears anything,
/// and the game goes on exactly as with one.
/// </summary>
public sealed class Speakers(Func<double> now)
{
    private const int Remembered = 1000;
    private readonly Queue<HeardClip> heard = [];
    private readonly Dictionary<string, Voice> voices = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>None: silence.</summary>
    public Mixer? Mixer { get; set; }

    /// <summary>Only sources that are always heard can be heard, such as the music's. The others take their time in silence.</summary>
    public bool IsQuiet { get; set; }

    /// <summary>Tells from a clip's file whose voice it is, if anybody's.</summary>
    public Func<string, Speaker?> WhoSpeaks { get; set; } = static _ => null;

    /// <summary>Everything that was played since this was asked last.</summary>
    public HeardClip[] TakeHeard()
    {
        HeardClip[] all = [.. heard];
        heard.Clear();
        return all;
    }

    internal PlayingClip Play(Clip clip, string source, float volume, bool loop, SoundKind kind)
    {
        if (heard.Count == Remembered) heard.Dequeue();
        heard.Enqueue(new HeardClip(now(), source, clip.Name));
        var sound = Mixer?.Play(clip, volume, loop, kind) ?? new PlayingClip();
        if (WhoSpeaks(clip.File) is { } speaker) voices[speaker.Name] = new Voice(clip.Loudness, now(), now() + clip.Seconds, speaker.InWords, sound);
        return sound;
    }

    /// <summary>What is heard of a character at this moment: how loud it is, between 0 and 1, and whether it speaks. None when it says nothing.</summary>
    internal (float Loudness, bool InWords)? VoiceOf(string character)
    {
        if (voices.Count == 0 || !voices.TryGetValue(character, out var voice)) return null;
        // Whoever listens sees no picture late because of a mouth; without listeners each picture is exact.
        if (Mixer != null && !voice.Loudness.IsKnown) return (0, voice.InWords);
        if (!voice.Sound.IsStopped && now() < voice.End) return (voice.Loudness.At(now() - voice.Begin), voice.InWords);
        voices.Remove(character);
        return null;
    }

    private sealed record Voice(Loudness Loudness, double Begin, double End, bool InWords, PlayingClip Sound);
}
