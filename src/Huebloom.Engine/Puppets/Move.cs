using System.Globalization;
using System.Numerics;
using System.Xml.Linq;

namespace Huebloom.Engine;

/// <summary>One motion, such as a wave or a hop: what each part of a puppet does over time.</summary>
public sealed class Move
{
    /// <summary>Stands still in the pose that is drawn.</summary>
    public static Move Rest { get; } = new("", 1, false, []);

    private Move(string name, float length, bool loops, MoveTrack[] tracks) => (Name, Length, Loops, Tracks) = (name, length, loops, tracks);

    public string Name { get; }

    /// <summary>Seconds.</summary>
    public float Length { get; }

    /// <summary>Made to go round: it ends as it begins.</summary>
    public bool Loops { get; }

    internal MoveTrack[] Tracks { get; }

    public static Move Read(XElement move)
    {
        float length = float.Parse(Text(move, "length"), CultureInfo.InvariantCulture);
        if (length <= 0) throw new FormatException("a move needs a length above 0");
        return new Move(
            Text(move, "name"),
            length,
            move.Attribute("loop")?.Value == "true",
            move.Elements().Where(e => e.Name != "event").Select(MoveTrack.Read).ToArray());
    }

    internal static string Text(XElement element, string attribute) =>
        element.Attribute(attribute)?.Value ?? throw new FormatException($"<{element.Name}> has no {attribute}");
}

internal enum MoveKind { Shift, Turn, Grow, Fade, Look, Act }

/// <summary>One value of one part over time.</summary>
internal sealed class MoveTrack
{
    public required string Part { get; init; }
    public required MoveKind Kind { get; init; }
    public required float[] Times { get; init; }
    public required Vector2[] Values { get; init; }
    public required string[] Looks { get; init; }
    public required bool Linear { get; init; }

    public static MoveTrack Read(XElement track)
    {
        var kind = Enum.Parse<MoveKind>(track.Name.LocalName, ignoreCase: true);
        string part = track.Attribute("part")?.Value ?? "";
        bool names = kind is MoveKind.Look or MoveKind.Act;
        float[] times = SvgReader.Numbers(Move.Text(track, "at"));
        string[] values = Move.Text(track, names ? "as" : "by").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (times.Length != values.Length || times.Length == 0) throw new FormatException($"{part} has {times.Length} times and {values.Length} values");
        return new MoveTrack
        {
            Part = part,
            Kind = kind,
            Times = times,
            Values = names ? [] : Array.ConvertAll(values, Pair),
            Looks = names ? values : [],
            Linear = track.Attribute("ease")?.Value == "linear",
        };
    }

    /// <summary>The value at a moment. A turn lies in X.</summary>
    public Vector2 At(float time)
    {
        int i = KeyAt(time);
        if (i == Times.Length - 1 || time <= Times[i]) return Values[i];
        float u = (time - Times[i]) / (Times[i + 1] - Times[i]);
        return Vector2.Lerp(Values[i], Values[i + 1], Linear ? u : u * u * (3 - 2 * u));
    }

    /// <summary>The last key that has begun at a moment.</summary>
    public int KeyAt(float time)
    {
        int from = 0, to = Times.Length;
        while (to - from > 1)
        {
            int middle = (from + to) / 2;
            if (Times[middle] <= time) from = middle;
            else to = middle;
        }
        return from;
    }

    private static Vector2 Pair(string text)
    {
        int comma = text.IndexOf(',');
        return comma < 0
            ? new Vector2(float.Parse(text, CultureInfo.InvariantCulture), 0)
            : new Vector2(float.Parse(text.AsSpan(0, comma), CultureInfo.InvariantCulture), float.Parse(text.AsSpan(comma + 1), CultureInfo.InvariantCulture));
    }
}
