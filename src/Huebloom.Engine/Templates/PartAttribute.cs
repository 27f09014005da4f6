namespace Huebloom.Engine;

/// <summary>
/// A field that holds a part of the same screen, found by name once, when the screen is made.
/// The name is the field's own, unless one is given here or by an attribute in the template; "Slots/*" are all children of Slots.
/// A missing part is logged once and stands in as an object that does nothing.
/// A field for a <see cref="Clip"/> holds the sound that content/effects/effects.tsv names for it and its class.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PartAttribute(string? name = null) : Attribute
{
    public string? Name { get; } = name;

    /// <summary>The part may be missing: none then, and nothing is logged.</summary>
    public bool Optional { get; init; }
}
