namespace Huebloom.Engine;

/// <summary>How loud a clip is from frame to frame of the game, 1 being its loudest moment.</summary>
internal sealed class Loudness
{
    private const int Part = Mixer.Rate / 60 * 2;

    private readonly Task<float[]> parts;

    /// <summary>Listens through the whole clip beside the game; it takes about a frame.</summary>
    public Loudness(string file) => parts = Aside.Run(() => Listen(file));

    public bool IsKnown => parts.IsCompleted;

    /// <summary>Of the moment with its neighbours, so that a mouth doesn't flutter.</summary>
    public float At(double seconds)
    {
        float[] all = parts.Result;
        int at = (int)(seconds * 60);
        float sum = 0;
        for (int i = Math.Max(0, at - 1); i <= Math.Min(all.Length - 1, at + 1); i++) sum += all[i];
        return sum / 3;
    }

    // What can't be read is reported where it is played.
    private static float[] Listen(string file)
    {
        List<float> parts = [];
        try
        {
            var samples = new FileSamples(file);
            float[] part = new float[Part];
            for (int count; (count = Fill(samples, part)) > 0;) parts.Add(Power(part.AsSpan(0, count)));
        }
        catch (Exception) { return []; }
        float most = parts.DefaultIfEmpty().Max();
        return [.. parts.Select(part => most == 0 ? 0 : part / most)];
    }

    private static float Power(ReadOnlySpan<float> values)
    {
        float sum = 0;
        foreach (float value in values) sum += value * value;
        return MathF.Sqrt(sum / values.Length);
    }

    private static int Fill(FileSamples samples, float[] part)
    {
        int count = 0;
        for (int read; count < part.Length && (read = samples.Read(part.AsSpan(count))) > 0;) count += read;
        return count;
    }
}
