namespace Huebloom.Engine;

/// <summary>One sound in the loudspeakers. Its loudness glides, so that no change is heard as a click.</summary>
public sealed class PlayingClip
{
    /// <summary>A change takes one frame of the game: the next one continues it without a step.</summary>
    private const int Glide = Mixer.Rate / 60;

    /// <summary>What is broken off, such as a word of praise, dies away in a tenth of a second.</summary>
    private const int LastGlide = Mixer.Rate / 10;

    private volatile float volume;
    private volatile bool loop, paused, stopped;
    private float[] scratch = [];
    private float now = -1, aim, step;
    private int left;

    public float Volume { set => volume = value; }

    public bool Loop { set => loop = value; }

    public bool Paused { set => paused = value; }

    internal SoundKind Kind { get; init; }

    internal ISamples Samples { private get; set; } = null!;

    public bool IsStopped => stopped;

    public void Stop() => stopped = true;

    /// <summary>False when it is over.</summary>
    internal bool AddTo(Span<float> stereo, bool held)
    {
        held |= paused;
        Aim(held || stopped ? 0 : volume);
        if (now == 0 && left == 0 && (held || stopped)) return !stopped;

        if (scratch.Length < stereo.Length) scratch = new float[stereo.Length];
        int count = Fill(scratch.AsSpan(0, stereo.Length));
        for (int i = 0; i < count; i += 2)
        {
            if (left > 0) now = --left == 0 ? aim : now + step;
            stereo[i] += scratch[i] * now;
            stereo[i + 1] += scratch[i + 1] * now;
        }
        return count == stereo.Length;
    }

    private void Aim(float target)
    {
        if (now < 0) now = aim = target;
        if (target == aim) return;
        (aim, left) = (target, stopped ? LastGlide : Glide);
        step = (aim - now) / left;
    }

    private int Fill(Span<float> stereo)
    {
        int count = 0;
        bool again = false;
        while (count < stereo.Length)
        {
            int read = Samples.Read(stereo[count..]);
            count += read;
            if (read > 0) again = false;
            else if (!loop || again) break;
            else
            {
                Samples.Rewind();
                again = true;
            }
        }
        return count;
    }
}
