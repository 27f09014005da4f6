using Huebloom.Engine;

namespace Huebloom;

/// <summary>A present, or a box to hide in. Its motions tell what it does, and it tells its screen how far it is.</summary>
public sealed class GiftBox : Component
{
    /// <summary>What comes out hangs here, behind the front of the box.</summary>
    [Part] public Node Holder = null!;
    [Part("Back")] private Image back = null!;
    [Part("Front")] private Image front = null!;
    [Part("Lid")] private Image lid = null!;
    private bool hasLanded, isOpen;

    /// <summary>Its colour.</summary>
    public string Wrapping { get; set; } = "Purple";

    public Wait Landed => Until(() => hasLanded);

    protected override void OnCreate()
    {
        back.Picture = World.Pictures.Get($"Textures/GiftBox/{Wrapping}-inside");
        front.Picture = World.Pictures.Get($"Textures/GiftBox/{Wrapping}-base");
        lid.Picture = World.Pictures.Get($"Textures/GiftBox/{Wrapping}-lid");
    }

    /// <summary>Falls from above.</summary>
    public void Come()
    {
        Node.Active = true;
        Node.Play("Entry");
    }

    /// <summary>Rattles and opens; can be waited for until the lid flies up.</summary>
    public Wait Open()
    {
        isOpen = false;
        Node.Play("Open");
        return Until(() => isOpen);
    }

    private void Land() => hasLanded = true;

    private void OpenLid() => isOpen = true;
}
