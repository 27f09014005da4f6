using Huebloom.Engine;

namespace Huebloom;

/// <summary>Begins with another of its object's motions each time it is shown.</summary>
public sealed class TriggerRandomAnimation : Component
{
    public string[] lstTriggerNames = [];

    protected override void OnEnable()
    {
        if (lstTriggerNames.Length > 0) Node.Get<Animator>()?.Trigger(lstTriggerNames.Pick());
    }
}
