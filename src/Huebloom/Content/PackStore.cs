using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Fetches packs that are not on this computer, such as the voices of a language, one after another. A pack is one zip; the store's index
/// tells its size and SHA-256, and it counts only if both are right.
/// </summary>
public sealed class PackStore : Singleton<PackStore>
{
    /// <summary>How much of a pack's way is done when its zip has come over the internet; the rest is unpacking.</summary>
    private const float Brought = 0.9f;

    /// <summary>Home is there by then, and nothing else is on its way.</summary>
    private const float SecondsUntilRenewed = 8;

    /// <summary>A folder or an https address; at first the folder that comes with the game.</summary>
    public static readonly Shared<string> Address = new(OwnFolder);

    private readonly List<PackRequest> queue = [];
    private Task<PackIndex>? index;

    /// <summary>Where the packs come from. Another place has another index.</summary>
    public IPackSource Source
    {
        get;
        set => (field, index) = (value, null);
    } = SourceAt(Address);

    /// <summary>Nobody plays yet: what has come is unpacked at once, not in small parts between the frames.</summary>
    public bool IsInHurry { get; set; }

    /// <summary>A store on the internet needs a network; a folder is always there.</summary>
    public bool IsReachable => !Source.NeedsNetwork || InternetConnectionController.IsInternetAvailable();

    /// <summary>What it brings costs the family money.</summary>
    private bool IsDear => Source.NeedsNetwork && World.Device.IsOnMobileData;

    protected override void OnStart() => CallLater(() => Run(RenewFetched()), SecondsUntilRenewed);

    /// <summary>Asks for a pack. Who asks for one that is on its way gets the same request; none when there is no such pack anywhere.</summary>
    public PackRequest? Fetch(string pack)
    {
        if (GameAssetManager.Instance.AssetBundles.Contains(pack)) return new PackRequest(pack) { State = PackState.Ready, Progress = 1 };
        if (queue.Find(request => request.Name == pack) is { } same)
        {
            same.IsWaitedFor = true;
            return same;
        }
        AskForIndex();
        if (Lacks(pack)) return null;
        return Ask(pack);
    }

    private PackRequest Ask(string pack)
    {
        var asked = new PackRequest(pack);
        queue.Add(asked);
        if (queue.Count == 1) Run(DeliverQueue());
        return asked;
    }

    // A newer version of the game says more, and its store has other packs. The former ones serve until the new ones are here.
    private IEnumerator<Wait> RenewFetched()
    {
        string[] fetched = [.. GameAssetManager.Instance.Fetched];
        if (fetched.Length == 0 || !IsReachable || IsDear) yield break;
        AskForIndex();
        yield return Until(() => index is not { IsCompleted: false });
        if (index is not { IsCompletedSuccessfully: true }) yield break;
        foreach (string pack in fetched)
            if (index.Result.Find(pack) is { } promised && !promised.Sha256.Equals(PackContents.Sha256(GameAssetManager.FolderOf(pack)), StringComparison.OrdinalIgnoreCase))
                Ask(pack).IsWaitedFor = false;
    }

    /// <summary>There is no such pack. Before the store has answered nobody knows; where it can't be asked, the list that came with the game tells.</summary>
    public bool Lacks(string pack)
    {
        if (!Source.NeedsNetwork) AskForIndex();
        var known = index is { IsCompletedSuccessfully: true } || IsReachable ? index : PackIndex.Read(new PackFolder(OwnFolder()));
        return known is { IsCompletedSuccessfully: true } && known.Result.Find(pack) == null;
    }

    // An answer that did not come is asked for again.
    private void AskForIndex()
    {
        if (index is null or { IsCompleted: true, IsCompletedSuccessfully: false }) index = PackIndex.Read(Source);
    }

    private IEnumerator<Wait> DeliverQueue()
    {
        while (queue.Count > 0)
        {
            var request = queue.Find(request => request.IsWaitedFor) ?? queue[0];
            yield return Run(Deliver(request));
            if (!request.IsOver && GivesWay(request))
            {
                (request.State, request.Progress) = (PackState.Waiting, 0);
                continue;
            }
            // Whatever went wrong on the way, nobody waits for ever.
            if (!request.IsOver) request.State = PackState.Failed;
            queue.Remove(request);
        }
    }

    private bool GivesWay(PackRequest request) => !request.IsWaitedFor && queue.Exists(other => other.IsWaitedFor);

    private IEnumerator<Wait> Deliver(PackRequest request)
    {
        yield return Until(() => index!.IsCompleted || !IsReachable);
        if (!IsReachable || index!.GetAwaiter().GetResult().Find(request.Name) is not { } promised) yield break;
        if (IsDear)
        {
            // Nobody misses a pack that is here already.
            if (GameAssetManager.Instance.AssetBundles.Contains(request.Name)) yield break;
            yield return Run(AskFirst(request));
        }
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
            yield return Until(() => bringing.IsCompleted || !IsReachable || GivesWay(request));
            if (!IsReachable || !bringing.IsCompleted) yield break;
            using var zip = bringing.GetAwaiter().GetResult();
            float begin = request.Progress;
            foreach (float part in PackArchive.Unpack(zip, promised, GameAssetManager.FolderOf(request.Name)))
            {
                request.Progress = begin + (1 - begin) * part;
                if (!IsInHurry || part == 1) yield return Wait.Frame;
                if (!IsReachable) yield break;
            }
        }
        finally { stop.Cancel(); }
        GameAssetManager.Instance.AddAssetBundle(request.Name);
        yield return Wait.Frame;
        request.State = PackState.Ready;
    }

    private static string OwnFolder() => Path.Combine(World.Current.Content.Folder, "store");

    private static IPackSource SourceAt(string address) =>
        address.StartsWith("https://", StringComparison.OrdinalIgnoreCase) ? new PackWebsite(new Uri(address.TrimEnd('/') + "/")) : new PackFolder(address);
}
