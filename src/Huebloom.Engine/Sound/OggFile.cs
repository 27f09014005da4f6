using System.Buffers;
using System.Buffers.Binary;

namespace Huebloom.Engine;

/// <summary>Tells how long an Ogg Vorbis file plays. Its first and last page say so, and nothing has to be decoded.</summary>
internal static class OggFile
{
    private const int LongestPage = 65307;
    private const int RateAt = 40, PositionAt = 6;

    public static float Seconds(string file)
    {
        using var handle = File.OpenHandle(file);
        long size = RandomAccess.GetLength(handle);
        byte[] bytes = ArrayPool<byte>.Shared.Rent(LongestPage);
        try
        {
            var first = bytes.AsSpan(0, RandomAccess.Read(handle, bytes.AsSpan(0, 64), 0));
            if (first.Length < 64 || !first.StartsWith("OggS"u8) || first.IndexOf("\u0001vorbis"u8) != 28)
                throw new InvalidDataException("not an Ogg Vorbis file");
            int rate = BinaryPrimitives.ReadInt32LittleEndian(first[RateAt..]);
            if (rate != Mixer.Rate) throw new InvalidDataException($"{rate} samples a second, not {Mixer.Rate}");

            var last = bytes.AsSpan(0, RandomAccess.Read(handle, bytes.AsSpan(0, LongestPage), Math.Max(0, size - LongestPage)));
            last = last[last.LastIndexOf("OggS"u8)..];
            long samples = last.Length < PositionAt + 8 ? 0 : BinaryPrimitives.ReadInt64LittleEndian(last[PositionAt..]);
            if (samples <= 0) throw new InvalidDataException("cut off");
            return (float)samples / rate;
        }
        finally { ArrayPool<byte>.Shared.Return(bytes); }
    }
}
