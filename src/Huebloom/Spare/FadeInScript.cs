using Huebloom.Engine;

namespace Huebloom;

/// <summary>Shows an object softly, once the screen around it has come to rest.</summary>
public sealed class FadeInScript : Component
{
    protected override void OnStart() => Node.FadeTo(1, 0.3f).After(0.6f);
}
