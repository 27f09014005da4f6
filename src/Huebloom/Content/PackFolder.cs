namespace Huebloom;

/// <summary>A store in a folder of this computer.</summary>
internal sealed class PackFolder(string folder) : IPackSource
{
    public bool NeedsNetwork => false;

    public Task<Stream> Bring(string file, long mostBytes, Action<long> arrived, CancellationToken stop) =>
        Task.FromResult<Stream>(File.OpenRead(Path.Combine(folder, file)));
}
