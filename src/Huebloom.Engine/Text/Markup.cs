using System.Text;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Huebloom.Engine;

/// <summary>A piece of a text that is drawn in one way. Without a colour it has that of the text.</summary>
internal readonly record struct TextPart(int End, SKColor? Colour, bool Bold);

/// <summary>Reads the tags that a text may hold: &lt;b&gt; and &lt;color=#RRGGBB&gt;. Anything else in angle brackets is text.</summary>
internal static partial class Markup
{
    [GeneratedRegex("<(?:(?<bold>b)|color=(?<colour>#[0-9a-f]{6})|(?<boldEnd>/b)|(?<colourEnd>/color))>", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Tag();

    public static string Read(string text, TextStyle style, List<TextPart> parts)
    {
        if (style.Literal || !text.Contains('<'))
        {
            parts.Add(new TextPart(text.Length, null, style.Bold));
            return text;
        }
        var plain = new StringBuilder(text.Length);
        var colours = new Stack<SKColor?>();
        int from = 0, bolds = style.Bold ? 1 : 0;
        foreach (Match tag in Tag().Matches(text))
        {
            Close(tag.Index);
            from = tag.Index + tag.Length;
            if (tag.Groups["bold"].Success) bolds++;
            else if (tag.Groups["colour"].Success) colours.Push(SKColor.Parse(tag.Groups["colour"].Value));
            else if (tag.Groups["boldEnd"].Success) bolds--;
            else colours.TryPop(out _);
        }
        Close(text.Length);
        return plain.ToString();

        void Close(int end)
        {
            plain.Append(text, from, end - from);
            parts.Add(new TextPart(plain.Length, colours.TryPeek(out var colour) ? colour : null, bolds > 0));
        }
    }
}
