namespace Huebloom.Tests.Content;

/// <summary>The packs of a folder, by default those that come with the game, as if they lay on the internet.</summary>
internal sealed class FarFolder(string? folder = null) : IPackSource
{
    private readonly PackFolder packs = new(folder ?? PackStore.Address);

    public bool NeedsNetwork => true;

    /// <summary>Packs, but not their list, wait on their way until this is over; at first nothing holds them up.</summary>
    public Task Road { get; set; } = Task.CompletedTask;

    public async Task<Stream> Bring(string file, long mostBytes, Action<long> arrived, CancellationToken stop)
    {
        if (file.EndsWith(".zip")) await Road;
        return await packs.Bring(file, mostBytes, arrived, stop);
    }
}
