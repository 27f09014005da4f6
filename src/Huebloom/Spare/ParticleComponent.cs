using Huebloom.Engine;

namespace Huebloom;

/// <summary>Gives an effect its place in the order of drawing.</summary>
public sealed class ParticleComponent : Component
{
    public string sortingLayerName = "Default";
    public int sortingOrder;

    protected override void OnStart() => (Node.Layer, Node.Order) = (sortingLayerName, sortingOrder);
}
