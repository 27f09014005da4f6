using Huebloom.Engine;

namespace Huebloom;

/// <summary>A ring with a thing in it that has a twin in another ring.</summary>
public sealed class PairRing : Component
{
    [Part(".")] private Image ring = null!;
    [Part] private Image ChildElement = null!;
    [Part] private Node select_ring = null!;
    [Part] private Node right_match = null!;

    /// <summary>How the ring looks once it is joined.</summary>
    public Picture? DarkCircle { get; set; }

    public ColouredThing Thing { get; private set; } = new("", "");

    public bool IsJoined { get; private set; }

    public void Show(ColouredThing thing)
    {
        Thing = thing;
        ChildElement.Picture = thing.Picture;
    }

    /// <summary>Its twin is found: it has a tick from now on.</summary>
    public void Join()
    {
        IsJoined = true;
        ring.Picture = DarkCircle;
        select_ring.Active = false;
        right_match.Active = true;
        Node.Play("Joined");
    }
}
