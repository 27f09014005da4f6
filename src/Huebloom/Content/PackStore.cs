using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Fetches packs that are not on this computer, such as the voices of a language, one after another. A pack is one zip; the store's index
/// tells its size and SHA-256, and it counts only if both are right. Without a network nothing is fetched.
/// </summary>
public sealed class PackStore : Singleton<PackStore>
{
    /// <summary>How much of a pack's way is done when its zip has come over the internet; the rest is unpacking.</summary>
    private const float Brought = 0.9f;

    /// <summary>A folder or an https address; at first the folder that comes with the game.</summary>
    public static readonly Shared<string> Address = new(static () => Path.Combine(World.Current.Content.Folder, "store"));

    private readonly List<PackRequest> queue = [];
    private Task<PackIndex>? index;

    /// <summary>Where the packs come from. Another place has another index.</summary>
    public IPackSource Source
    {
        get;
        set => (field, index) = (value, null);
    } = SourceAt(Address);

    private static bool IsOnline => InternetConnectionController.IsInternetAvailable();

    /// <summary>Asks for a pack. Who asks for one that is on its way gets the same request; none when there is no such pack anywhere.</summary>
    public PackRequest? Fetch(string pack)
    {
        if (GameAssetManager.Instance.AssetBundles.Contains(pack)) return new PackRequest(pack) { State = PackState.Ready, Progress = 1 };
        if (queue.Find(request => request.Name == pack) is { } same) return same;
        if (index is not { IsFaulted: false }) index = PackIndex.Read(Source);
        if (Lacks(pack)) return null;
        var asked = new PackRequest(pack);
        queue.Add(asked);
        if (queue.Count == 1) Run(DeliverQueue());
        return asked;
    }

    /// <summary>The store was reached and has no such pack. Before that nobody knows.</summary>
    public bool Lacks(string pack) => index is { IsCompletedSuccessfully: true } && index.Result.Find(pack) == null;

    private IEnumerator<Wait> DeliverQueue()
    {
        while (queue is [var request, ..])
        {
            yield return Run(Deliver(request));
            // Whatever went wrong on the way, nobody waits for ever.
            if (!request.IsOver) request.State = PackState.Failed;
            queue.Remove(request);
        }
    }

    private IEnumerator<Wait> Deliver(PackRequest request)
    {
        yield return Until(() => index!.IsCompleted || !IsOnline);
        if (!IsOnline || index!.GetAwaiter().GetResult().Find(request.Name) is not { } promised) yield break;
        if (World.Device.IsOnMobileData) yield return Run(AskFirst(request));
        if (!request.IsOver) yield return Run(Bring(request, promised));
    }

    private IEnumerator<Wait> AskFirst(PackRequest request)
    {
        request.State = PackState.NeedsPermission;
        var question = MobileDataPopup.Ask();
        yield return Until(() => !question.Alive() || question.Answer != null);
        if (question?.Answer != true) request.State = PackState.Cancelled;
    }

    private IEnumerator<Wait> Bring(PackRequest request, PackEntry promised)
    {
        request.State = PackState.Loading;
        using var stop = new CancellationTokenSource();
        try
        {
            var bringing = Source.Bring(promised.File, promised.Size, bytes => request.Progress = Brought * bytes / promised.Size, stop.Token);
            yield return Until(() => bringing.IsCompleted || !IsOnline);
            if (!IsOnline) yield break;
            using var zip = bringing.GetAwaiter().GetResult();
            float begin = request.Progress;
            foreach (float part in PackArchive.Unpack(zip, promised, GameAssetManager.FolderOf(request.Name)))
            {
                request.Progress = begin + (1 - begin) * part;
                yield return Wait.Frame;
                if (!IsOnline) yield break;
            }
        }
        finally { stop.Cancel(); }
        GameAssetManager.Instance.AddAssetBundle(request.Name);
        yield return Wait.Frame;
        request.State = PackState.Ready;
    }

    private static IPackSource SourceAt(string address) =>
        address.StartsWith("https://", StringComparison.OrdinalIgnoreCase) ? new PackWebsite(new Uri(address.TrimEnd('/') + "/")) : new PackFolder(address);
}
