using System.Xml.Linq;

namespace Huebloom.Engine;

/// <summary>
/// What an object does under a name such as "Sad": tracks over time for itself and its parts, and what comes before and after.
/// It is written in the template, inside the object's Animator.
/// </summary>
public sealed class Motion
{
    private Motion(XElement element)
    {
        Move = Move.Read(element);
        IsFirst = element.Attribute("first")?.Value == "true";
        From = element.Attribute("from")?.Value;
        Next = element.Attribute("next")?.Value;
        On = Condition.Read(element.Attribute("on")?.Value ?? Name);
        Calls = element.Elements("event").Select(call => (TemplateValues.Number(Move.Text(call, "at")), Move.Text(call, "call"))).ToArray();
    }

    public string Name => Move.Name;

    /// <summary>Seconds.</summary>
    public float Length => Move.Length;

    public bool Loops => Move.Loops;

    internal Move Move { get; }

    /// <summary>Plays by itself each time the object is shown.</summary>
    internal bool IsFirst { get; }

    /// <summary>The only motion from which <see cref="On"/> leads here.</summary>
    internal string? From { get; }

    /// <summary>The motion that follows.</summary>
    internal string? Next { get; }

    internal Condition On { get; }

    internal (float At, string Method)[] Calls { get; }

    public static Motion Read(XElement element) => new(element);
}

/// <summary>What starts a motion: a trigger or flag such as "Open", its absence "!Open", or a number as in "Release = 2".</summary>
internal readonly record struct Condition(string Name, char Comparison, float Value)
{
    public static Condition Read(string text)
    {
        if (text.StartsWith('!')) return new Condition(text[1..], '=', 0);
        int sign = text.IndexOfAny(['=', '<', '>']);
        return sign < 0 ? new Condition(text, '!', 0) : new Condition(text[..sign].Trim(), text[sign], TemplateValues.Number(text[(sign + 1)..]));
    }

    public bool IsMet(float value) => Comparison switch
    {
        '=' => value == Value,
        '<' => value < Value,
        '>' => value > Value,
        _ => value != Value,
    };
}
