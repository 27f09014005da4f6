using Huebloom.Engine;

namespace Huebloom;

/// <summary>Keeps an object hidden, whoever shows it.</summary>
public sealed class ForcefullyDisable : Component
{
    protected override void OnEnable() => Node.Active = false;
}
