using Huebloom.Engine;

namespace Huebloom;

/// <summary>Takes its object away after a while.</summary>
public sealed class DeleteObject : Component
{
    public float Delay;

    protected override void OnStart() => Node.Destroy(Delay);
}
