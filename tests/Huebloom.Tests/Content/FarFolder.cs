namespace Huebloom.Tests.Content;

/// <summary>The packs of a folder, by default those that come with the game, as if they lay on the internet.</summary>
internal sealed class FarFolder(string? folder = null) : IPackSource
{
    private readonly PackFolder packs = new(folder ?? PackStore.Address);

    public bool NeedsNetwork => true;

    /// <summary>Packs, but not their list, wait on their way until this is over; at first nothing holds them up.</summary>
    public Task Road { get; set; } = Task.CompletedTask;

    // A pack is here in the moment in which the test ends the road, on whatever thread that is.
    public Task<Stream> Bring(string file, long mostBytes, Action<long> arrived, CancellationToken stop)
    {
        if (!file.EndsWith(".zip")) return packs.Bring(file, mostBytes, arrived, stop);
        return Road.ContinueWith(road =>
        {
            road.GetAwaiter().GetResult();
            return packs.Bring(file, mostBytes, arrived, stop).GetAwaiter().GetResult();
        }, default, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }
}
