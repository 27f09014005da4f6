using Huebloom.Engine;

namespace Huebloom;

public enum PackState { Waiting, Loading, Ready, Failed, Cancelled }

/// <summary>A pack that somebody asked for, and how far it is. It ends in exactly one way: ready, failed or cancelled.</summary>
public sealed class PackRequest(string name)
{
    public string Name => name;

    public PackState State { get; set; }

    /// <summary>0 to 1.</summary>
    public float Progress { get; set; }
}

/// <summary>The packs that are delivered one by one, such as the voices of a language.</summary>
public sealed class PackStore : Singleton<PackStore>
{
    private readonly Dictionary<string, PackRequest> requests = [];

    /// <summary>Brings a pack that is not on this computer, or says with none that there is no such pack.</summary>
    public Func<string, PackRequest?> Delivery { get; set; } = static _ => null;

    public bool IsHere(string pack) =>
        requests.GetValueOrDefault(pack)?.State == PackState.Ready || Directory.Exists(Path.Combine(World.Content.Folder, "packs", pack));

    /// <summary>None when there is no such pack anywhere. Whoever asks for a pack that is on its way gets the same request.</summary>
    public PackRequest? Fetch(string pack)
    {
        if (IsHere(pack)) return new PackRequest(pack) { State = PackState.Ready, Progress = 1 };
        if (requests.GetValueOrDefault(pack) is { State: PackState.Waiting or PackState.Loading } running) return running;
        if (Delivery(pack) is not { } request) return null;
        return requests[pack] = request;
    }
}
