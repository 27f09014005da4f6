namespace Huebloom.Engine;

/// <summary>Decodes clips, and keeps the short ones for the next time as long as there is room. Works on any thread.</summary>
internal sealed class SampleShelf(Action<string> report)
{
    private const float ShortSeconds = 4;
    private const int Room = 4_000_000;

    private readonly Dictionary<Clip, short[]> kept = [];
    private readonly Lock gate = new();
    private int used;

    public ISamples? Open(Clip clip)
    {
        try
        {
            if (clip.Seconds > ShortSeconds) return new FileSamples(clip.File);
            lock (gate)
            {
                if (kept.TryGetValue(clip, out short[]? known)) return new KeptSamples(known);
            }
            short[] values = Decode(clip);
            lock (gate) Keep(clip, values);
            return new KeptSamples(values);
        }
        catch (Exception problem)
        {
            report($"{clip.File}: {problem.Message}");
            return null;
        }
    }

    private static short[] Decode(Clip clip)
    {
        var samples = new FileSamples(clip.File);
        short[] values = new short[2 * (int)MathF.Ceiling(clip.Seconds * Mixer.Rate)];
        float[] part = new float[4096];
        int count = 0;
        for (int read; (read = samples.Read(part)) > 0;)
        {
            for (int i = 0; i < read && count < values.Length; i++) values[count++] = (short)(Math.Clamp(part[i], -1, 1) * 32767);
        }
        return values;
    }

    private void Keep(Clip clip, short[] values)
    {
        if (used + values.Length > Room)
        {
            kept.Clear();
            used = 0;
        }
        if (kept.TryAdd(clip, values)) used += values.Length;
    }
}
