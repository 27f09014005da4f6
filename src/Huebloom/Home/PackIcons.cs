using Huebloom.Engine;

namespace Huebloom;

/// <summary>What a button says about the pack behind it: a star for something new, an arrow when it must be fetched first, a ring that fills while it comes.</summary>
public sealed class PackIcons : Component, IEachFrame
{
    [Part] private Node AlertIcon = null!;
    [Part] private Node DownloadIcon = null!;
    [Part] private Node ProgressIcon = null!;
    [Part("ProgressIcon/Ring")] private Image ring = null!;
    private PackRequest? fetch;
    private bool isNew, isWanted;

    /// <summary>None: what the button opens is part of the program.</summary>
    public string? Pack { get; set; }

    public bool IsHere => Pack == null || GameAssetManager.Instance.AssetBundles.Contains(Pack);

    /// <summary>There is a way to it, and room for it.</summary>
    public bool CanFetch => PackStore.Instance.IsReachable && !GameUIController.ISRunningLowMemory(GameUIController.storageReuiredPipkinGarden);

    private bool IsComing => fetch is { IsOver: false };

    /// <summary>True when what lies behind the button can be opened. Else it is fetched, or a popup says why it can't be.</summary>
    public bool IsReady()
    {
        if (IsHere) return true;
        if (IsComing || CanFetch) Fetch();
        else StackManager.Instance.SpawnUIScreen(PackStore.Instance.IsReachable ? "NewVxSpaceError" : "NewVxInternetError");
        return false;
    }

    /// <summary>Brings the pack from the internet. If that fails, the arrow is back and the next press tries again; whoever wanted it is told.</summary>
    public void Fetch(bool isWanted = true)
    {
        this.isWanted = isWanted;
        if (!IsComing) fetch = PackStore.Instance.Fetch(Pack!);
        Refresh();
    }

    public void Show(bool isNew)
    {
        this.isNew = isNew;
        Refresh();
    }

    public void EachFrame()
    {
        if (fetch == null) return;
        ring.Amount = fetch.Progress;
        if (IsComing) return;
        bool hasFailed = fetch.State == PackState.Failed;
        fetch = null;
        Refresh();
        if (hasFailed && isWanted && StackManager.Instance.IsInFront(Node)) CommonPopup.SayWhyNot("ui_pictures_failed");
    }

    private void Refresh()
    {
        AlertIcon.Active = isNew && IsHere;
        DownloadIcon.Active = !IsHere && !IsComing;
        ProgressIcon.Active = IsComing;
    }
}
