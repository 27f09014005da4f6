using Huebloom.Engine;

namespace Huebloom;

/// <summary>Where all games, rewards and characters take their confetti, sparkles and drops from.</summary>
public sealed class ParticleSpawner : Component
{
    private static readonly Shared<ObjectPool> Pool = new(() => new ObjectPool());
    private static readonly Shared<Node> Root = new(Node.Nothing);

    public static ObjectPool ParticlePool => Pool.Value;

    /// <summary>Shows an effect on an object. It ends by itself and is used again.</summary>
    public static Node Spawn(string effect, Node? on)
    {
        var shown = ParticlePool.Spawn(effect);
        shown.SetParent(on);
        return shown;
    }

    /// <summary>Effects that are about to end play on under this object.</summary>
    public static Node PartiplePoolRoot => Root.Value;

    protected override void OnCreate() => Root.Value = Node;

    protected override void OnStart() => Pool.Value = ObjectPool.Named("ParticleSpawn") ?? Pool.Value;
}
