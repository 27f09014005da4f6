namespace Huebloom.Tests.Content;

/// <summary>The packs of a folder, by default those that come with the game, as if they lay on the internet.</summary>
internal sealed class FarFolder(string? folder = null) : IPackSource
{
    private readonly PackFolder packs = new(folder ?? PackStore.Address);

    public bool NeedsNetwork => true;

    public Task<Stream> Bring(string file, long mostBytes, Action<long> arrived, CancellationToken stop) => packs.Bring(file, mostBytes, arrived, stop);
}
