using Huebloom.Engine;

namespace Huebloom;

/// <summary>Draws all effects below an object in a layer of their own, behind what stands there.</summary>
public sealed class ParticleSorterUpdater : Component
{
    public int sortingOrderOffset = 17;
    public string newSortingLayer = "NewVx";

    protected override void OnStart()
    {
        foreach (var effect in Node.AllBelow<ParticleEmitter>())
            (effect.Node.Layer, effect.Node.Order) = (newSortingLayer, (effect.Node.Order ?? 0) - sortingOrderOffset);
    }
}
