using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets the mouse wheel move a list in small steps.</summary>
public sealed class ChangeScrollSpeed : Component
{
    protected override void OnStart() => Node.Get<ScrollView>()?.Sensitivity = 30;
}
