using Huebloom.Engine;

namespace Huebloom;

/// <summary>Ends an effect: after a while it leaves its place, and after as long again it is back in the pool or gone.</summary>
public sealed class DestroyObject : Component
{
    public float Delay;
    public bool despawn = true;

    protected override void OnEnable()
    {
        ParticleSpawner.ParticlePool.Keep(Node);
        RunAnew(DespawnObject(), nameof(DespawnObject));
    }

    private IEnumerator<Wait> DespawnObject()
    {
        yield return Delay;
        if (despawn)
        {
            ParticleSpawner.ParticlePool.Despawn(Node, Delay);
            Node.SetParent(ParticleSpawner.PartiplePoolRoot, keepScreenPlace: true);
            yield break;
        }
        yield return Delay;
        Node.Destroy();
    }
}
