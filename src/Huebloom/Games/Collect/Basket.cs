using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The basket. Its shape is its opening and some room around it.</summary>
public sealed class Basket : Component
{
    private const float Between = 75, Small = 0.7f;

    [Part] private Node ColorObjParent = null!;
    [Part("ObjectInArea")] public Node Opening = null!;

    /// <summary>What lies in it, as it came.</summary>
    public IEnumerable<CollectThing> Things => ColorObjParent.AllBelow<CollectThing>();

    public int InBasketCount => ColorObjParent.Children.Count;

    /// <summary>Beside those that lie there already.</summary>
    public void Take(CollectThing thing)
    {
        var place = new Vector2((InBasketCount - 1) * Between, 17);
        thing.IsFound = true;
        thing.Node.SetParent(ColorObjParent, keepScreenPlace: true);
        thing.Node.MoveTo(place, 0.15f);
        thing.Node.ScaleTo(Small, 0.15f);
        var drops = ParticleSpawner.Spawn("collect_" + thing.Colour, ColorObjParent.Parent);
        drops.Position = place + new Vector2(0, 30);
        Node.Play("ObjIn");
    }
}
