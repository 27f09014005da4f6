namespace Huebloom.Engine;

/// <summary>What a character does when the game asks for a name: a line of the animation tables.</summary>
/// <param name="Move">The name of the move.</param>
/// <param name="Length">Seconds, where the table says so: the move is stretched to it.</param>
/// <param name="Voice">The clip that is spoken along, as long as which the animation lasts.</param>
public sealed record PuppetAnimation(string Name, string Move, double? Length = null, string? Voice = null)
{
    public IReadOnlyList<PuppetEvent> Events { get; init; } = [];
}

/// <summary>Something that the game wants to know on the way; seconds of the move's own time.</summary>
public readonly record struct PuppetEvent(double At, string Name);
