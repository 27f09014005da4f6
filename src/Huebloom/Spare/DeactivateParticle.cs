using Huebloom.Engine;

namespace Huebloom;

/// <summary>Hides an effect some time after it was shown.</summary>
public sealed class DeactivateParticle : Component
{
    public float delay = 1;

    protected override void OnEnable() => CallAnew(Deactivateparticle, delay);

    private void Deactivateparticle() => Node.Active = false;
}
