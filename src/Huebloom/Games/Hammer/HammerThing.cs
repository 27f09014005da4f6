using Huebloom.Engine;

namespace Huebloom;

/// <summary>A shape or a drop of a colour with its face, as it looks out of a ring and as Pipkin thinks of it.</summary>
public sealed class HammerThing : Component
{
    private const int Sheet = 256, Deepest = 236;

    [Part] private Image Body = null!;
    [Part] public Face Face = null!;

    private bool IsColour => Node.GetAbove<Hammer_MainPanel>()!.isHammerColorMode;

    public void Show(string name)
    {
        Body.Picture = World.Pictures.Get("Textures/Hammer/" + name);
        Face.Of = IsColour ? $"Textures/Car/Drop_{name}" : $"objects/action/Face_{name}";
    }

    /// <summary>Lower by what a flat shape leaves free below it, so that it sits in its ring as the others do.</summary>
    public void SitDown() => Node.Y = (int.Parse(Body.Picture?.Note("foot") ?? $"{Deepest}") - Deepest) * Node.Size.Y / Sheet;
}
