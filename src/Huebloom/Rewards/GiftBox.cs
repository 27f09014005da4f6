using Huebloom.Engine;

namespace Huebloom;

/// <summary>A present on a reward screen. Its motions tell what it does, and it tells its screen how far it is.</summary>
public sealed class GiftBox : Component
{
    /// <summary>What comes out hangs here.</summary>
    [Part] public Node Holder = null!;

    /// <summary>It came down.</summary>
    public event Action? Landed;

    /// <summary>Something rattles inside: it is about to open.</summary>
    public event Action? Rattled;

    public event Action? Opened;

    /// <summary>Falls from above.</summary>
    public void Come()
    {
        Node.Active = true;
        Node.Play("Entry");
    }

    private void Land() => Landed?.Invoke();

    private void Rattle() => Rattled?.Invoke();

    private void OpenLid() => Opened?.Invoke();
}
