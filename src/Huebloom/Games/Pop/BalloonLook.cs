using Huebloom.Engine;

namespace Huebloom;

/// <summary>How a balloon looks: round and in a colour or, where shapes are played, a shape in a colour.</summary>
public sealed record BalloonLook(string Colour, string? Shape = null)
{
    /// <summary>What it is called in this game.</summary>
    public string Name => Shape ?? Colour;

    /// <summary>The text with its name.</summary>
    public string TextId => Shape == null ? Colour : $"txt_{Shape}";

    public Picture? Picture => World.Current.Pictures.Get(Shape == null ? $"Textures/Mode-4/Ballon/{Colour}" : $"Textures/Mode-7/{Shape}/{Colour}");
}
