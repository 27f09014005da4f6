namespace Huebloom;

/// <summary>The place that packs come from.</summary>
public interface IPackSource
{
    /// <summary>Without a network it can't be reached.</summary>
    bool NeedsNetwork { get; }

    /// <summary>Brings one of its files to this computer, or fails with an exception.</summary>
    /// <param name="mostBytes">A longer file is refused.</param>
    /// <param name="arrived">Is told now and then, from any thread, how many bytes have come.</param>
    Task<Stream> Bring(string file, long mostBytes, Action<long> arrived, CancellationToken stop);
}
