namespace Huebloom;

public enum PackState { Waiting, NeedsPermission, Loading, Ready, Failed, Cancelled }

/// <summary>A pack that somebody asked for, and how far it is. It ends in exactly one way: ready, failed or cancelled.</summary>
public sealed class PackRequest(string name)
{
    public string Name => name;

    public PackState State { get; internal set; }

    /// <summary>Somebody waits for it. What nobody waits for any more comes after everything else.</summary>
    public bool IsWaitedFor { get; set; } = true;

    public bool IsOver => State >= PackState.Ready;

    /// <summary>0 to 1.</summary>
    public float Progress { get; internal set; }
}
