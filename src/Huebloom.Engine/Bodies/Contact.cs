namespace Huebloom.Engine;

/// <summary>A shape of an object that overlaps one of another object.</summary>
public readonly record struct Contact(Shape Own, Shape Other);

// What objects hear when their shapes overlap and one of the two has a body.
public interface IContactStart { void ContactStart(Contact contact); }

/// <summary>Told in every frame between the first and the last.</summary>
public interface IContact { void Contact(Contact contact); }

/// <summary>Also told when one of the two was switched off, hidden or destroyed.</summary>
public interface IContactEnd { void ContactEnd(Contact contact); }
