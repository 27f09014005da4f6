/*
 * Copies a file of the store into a temporary file and hands that back as a stream, rewound to its
 * start. The caller owns the stream, and disposing it deletes the file.
 */
namespace Huebloom;

/// <summary>A store on the internet. A connection that is silent for half a minute counts as broken.</summary>
internal sealed class PackWebsite(Uri address) : IPackSource
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);
    private static readonly HttpClient Web = new() { Timeout = Patience };

    public bool NeedsNetwork => true;

    public async Task<Stream> Bring(string file, long mostBytes, Action<long> arrived, CancellationToken stop)
    {
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(stop);
        using var reply = await Web.GetAsync(new Uri(address, file), HttpCompletionOption.ResponseHeadersRead, silence.Token);
        await using var coming = await reply.EnsureSuccessStatusCode().Content.ReadAsStreamAsync(silence.Token);
        var kept = new FileStream(Path.Combine(Path.GetTempPath(), Path.GetRandomFileName()), FileMode.CreateNew, FileAccess.ReadWrite, FileShare.None, 1 << 16, FileOptions.DeleteOnClose);
        try
        {
            byte[] part = new byte[1 << 16];
            for (int read; (read = await NextPart()) > 0; arrived(kept.Length))
            {
                // Checked before writing: with 100000 allowed and 65536 kept, a part of 40000
                // would make 105536 and throws.
                if (kept.Length + read > mostBytes) throw new InvalidDataException($"{file} is longer than it should be");
                kept.Write(part, 0, read);
            }
            kept.Position = 0;
            return kept;

            async Task<int> NextPart()
            {
                // The client's own timeout covers only the wait for the headers here; each read
                // starts the half minute anew, so a slow but steady download may last longer.
                silence.CancelAfter(Patience);
                return await coming.ReadAsync(part, silence.Token);
            }
        }
        catch
        {
            // Nobody receives the stream now; closing it deletes the partial file.
            await kept.DisposeAsync();
            throw;
        }
    }
}
