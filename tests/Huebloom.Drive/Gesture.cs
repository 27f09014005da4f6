using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Drive;

/// <summary>One finger on its way over the screen, from the place where it comes down to the one where it is lifted.</summary>
/// <param name="What">Says in words what is done, for whoever asks why nothing came of it.</param>
public sealed record Gesture(string What, IReadOnlyList<Vector2> Way)
{
    /// <summary>Canvas units a second.</summary>
    public float Speed { get; init; } = 700;

    public static Gesture Touch(Component thing) => Touch(thing.Node);

    public static Gesture Touch(Node thing) => new($"touch {thing}", [thing.Centre]);

    public static Gesture Carry(Component thing, Component to) => Carry(thing.Node, to.Node);

    public static Gesture Carry(Node thing, Node to) => new($"carry {thing} to {to}", [thing.Centre, to.Centre]);

    /// <summary>Follows a line through places of the screen.</summary>
    public static Gesture Draw(string what, IEnumerable<Vector2> way) => new($"draw {what}", [.. way]) { Speed = 400 };

    /// <summary>Goes to and fro over a whole thing, as a brush or a sponge does.</summary>
    public static Gesture Wipe(Node thing, int lines = 8) => new($"wipe {thing}", [.. ToAndFro(thing, lines)]) { Speed = 1200 };

    private static IEnumerable<Vector2> ToAndFro(Node thing, int lines)
    {
        for (int line = 0; line <= lines; line++)
        {
            var left = thing.Corner + thing.Size * new Vector2(0, line / (float)lines);
            var right = left + new Vector2(thing.Size.X, 0);
            yield return Vector2.Transform(line % 2 == 0 ? left : right, thing.Matrix);
            yield return Vector2.Transform(line % 2 == 0 ? right : left, thing.Matrix);
        }
    }
}
