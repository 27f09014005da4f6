using Huebloom.Engine;

namespace Huebloom;

/// <summary>A shape or a drop of a colour with its face, as it looks out of a ring and as Pipkin thinks of it.</summary>
public sealed class HammerThing : Component
{
    [Part] private Image Body = null!;
    [Part] public Face Face = null!;

    public void Show(string name)
    {
        Body.Picture = World.Pictures.Get("Textures/Hammer/" + name);
        Face.Of = World.Pictures.Paths.Contains("objects/action/Face_" + name) ? "objects/action/Face_" + name : "objects/action/ColorDrop";
    }
}
