using Huebloom.Engine;

namespace Huebloom;

/// <summary>Plays the balloon show of an opened present: many rise for three seconds, then a few go on rising.</summary>
public sealed class EnableBalloonParticle : Component
{
    [Part] private Node balloon = null!;

    protected override void OnEnable()
    {
        balloon.Active = false;
        Run(BalloonEnable(), nameof(BalloonEnable));
    }

    private IEnumerator<Wait> BalloonEnable()
    {
        yield return 3;
        var many = Node.Parent?.Child("balloon-test");
        EnableBalloonTestParticle.Emit(many, false);
        yield return 1;
        balloon.Active = true;
        yield return 5;
        if (!many.Alive()) yield break;
        ParticleSpawner.ParticlePool.Despawn(many);
        many.SetParent(ParticleSpawner.PartiplePoolRoot);
    }
}

/// <summary>Makes the rising balloons ready for the next present when they go back to the pool.</summary>
public sealed class EnableBalloonTestParticle : Component
{
    private static readonly string[] Colours = ["balloon-orange", "balloon-violet", "balloon-yellow"];

    protected override void OnDisable() => Emit(Node, true);

    internal static void Emit(Node? many, bool on)
    {
        many?.Get<ParticleEmitter>()?.Emitting = on;
        foreach (string colour in Colours) many?.Child(colour)?.Get<ParticleEmitter>()?.Emitting = on;
    }
}
