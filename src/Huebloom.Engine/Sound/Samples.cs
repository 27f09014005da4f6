using NVorbis;

namespace Huebloom.Engine;

/// <summary>The sound of one clip as left and right in turn, from its start on.</summary>
internal interface ISamples
{
    /// <summary>Gives how many values there were; 0 at the end.</summary>
    int Read(Span<float> stereo);

    void Rewind();
}

/// <summary>A long piece, decoded while it plays.</summary>
internal sealed class FileSamples : ISamples
{
    private readonly VorbisReader reader;
    private readonly float[] mono = new float[512];

    public FileSamples(string file)
    {
        reader = new VorbisReader(new MemoryStream(File.ReadAllBytes(file)));
        if (reader.Channels > 2) throw new InvalidDataException($"{reader.Channels} channels, more than two");
    }

    public int Read(Span<float> stereo)
    {
        if (reader.Channels == 2) return reader.ReadSamples(stereo);
        int count = reader.ReadSamples(mono.AsSpan(0, Math.Min(mono.Length, stereo.Length / 2)));
        for (int i = 0; i < count; i++) stereo[2 * i] = stereo[2 * i + 1] = mono[i];
        return 2 * count;
    }

    public void Rewind() => reader.SeekTo(0);
}

/// <summary>A short sound that was decoded before.</summary>
internal sealed class KeptSamples(short[] values) : ISamples
{
    private int place;

    public int Read(Span<float> stereo)
    {
        int count = Math.Min(stereo.Length, values.Length - place);
        for (int i = 0; i < count; i++) stereo[i] = values[place + i] / 32768f;
        place += count;
        return count;
    }

    public void Rewind() => place = 0;
}
