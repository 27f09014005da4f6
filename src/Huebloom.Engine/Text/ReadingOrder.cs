using System.Globalization;

namespace Huebloom.Engine;

/// <summary>
/// Tells which letters of a mixed text run from right to left, by the rules of Unicode: an even level runs to the right,
/// an odd one to the left. So "18" stays 18 and "Ann" stays Ann in an Arabic line.
/// </summary>
internal static class ReadingOrder
{
    private const string Open = "([{«", Closed = ")]}»";

    private enum Kind : byte { Left, Right, Arabic, Number, ArabicNumber, Sign, Separator, Mark, Neutral }

    /// <summary>The level of every letter, or none when the whole text runs to the right.</summary>
    public static byte[]? Levels(string text)
    {
        if (!HoldsRightToLeft(text)) return null;
        var levels = new byte[text.Length];
        for (int start = 0; start < text.Length;)
        {
            int end = text.IndexOf('\n', start) + 1;
            if (end == 0) end = text.Length;
            if (text[start] != RightToLeft.AsWritten) Resolve(text.AsSpan(start, end - start), levels.AsSpan(start, end - start));
            start = end;
        }
        return levels;
    }

    public static bool HoldsRightToLeft(string text) =>
        text.AsSpan().ContainsAnyInRange('\u0590', '\u08FF') || text.AsSpan().ContainsAnyInRange('\uFB1D', '\uFEFC') || text.Contains(RightToLeft.Mark);

    private static void Resolve(ReadOnlySpan<char> line, Span<byte> levels)
    {
        var kinds = new Kind[line.Length];
        for (int i = 0; i < line.Length; i++) kinds[i] = KindOf(line[i]);
        var main = Kind.Left;
        foreach (var kind in kinds)
            if (kind is Kind.Left or Kind.Right or Kind.Arabic)
            {
                main = kind == Kind.Left ? Kind.Left : Kind.Right;
                break;
            }
        SettleNumbers(kinds, main);
        SettleBrackets(line, kinds, main);
        SettleNeutrals(kinds, main);
        for (int i = 0; i < kinds.Length; i++)
            levels[i] = (byte)(kinds[i] == Kind.Right ? 1 : kinds[i] == Kind.Left && main == Kind.Left ? 0 : 2);
    }

    private static void SettleNumbers(Kind[] kinds, Kind main)
    {
        var (before, strong) = (main, main);
        for (int i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] == Kind.Mark) kinds[i] = before;
            if (kinds[i] is Kind.Left or Kind.Right or Kind.Arabic) strong = kinds[i];
            if (kinds[i] == Kind.Number && strong == Kind.Arabic) kinds[i] = Kind.ArabicNumber;
            before = kinds[i];
        }
        for (int i = 1; i < kinds.Length - 1; i++)
            if (kinds[i] == Kind.Separator && kinds[i - 1] == kinds[i + 1] && kinds[i - 1] is Kind.Number or Kind.ArabicNumber)
                kinds[i] = kinds[i - 1];
        for (int i = 1; i < kinds.Length; i++)
            if (kinds[i] == Kind.Sign && kinds[i - 1] == Kind.Number) kinds[i] = Kind.Number;
        for (int i = kinds.Length - 2; i >= 0; i--)
            if (kinds[i] == Kind.Sign && kinds[i + 1] == Kind.Number) kinds[i] = Kind.Number;
        strong = main;
        for (int i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] is Kind.Left or Kind.Right or Kind.Arabic) strong = kinds[i];
            if (kinds[i] == Kind.Number && strong == Kind.Left) kinds[i] = Kind.Left;
            else if (kinds[i] == Kind.Arabic) kinds[i] = Kind.Right;
            else if (kinds[i] is Kind.Sign or Kind.Separator) kinds[i] = Kind.Neutral;
        }
    }

    // Both brackets of a pair follow what they hold, or what stands before them.
    private static void SettleBrackets(ReadOnlySpan<char> line, Kind[] kinds, Kind main)
    {
        var open = new Stack<int>();
        for (int i = 0; i < line.Length; i++)
        {
            if (kinds[i] != Kind.Neutral) continue;
            if (Open.Contains(line[i])) open.Push(i);
            int closed = Closed.IndexOf(line[i]);
            if (closed < 0 || !open.TryPeek(out int start) || line[start] != Open[closed]) continue;
            open.Pop();
            var inside = kinds.AsSpan(start + 1, i - start - 1);
            var other = main == Kind.Left ? Kind.Right : Kind.Left;
            if (Holds(inside, main)) kinds[start] = kinds[i] = main;
            else if (Holds(inside, other)) kinds[start] = kinds[i] = SideBefore(kinds, start, main) == other ? other : main;
        }
    }

    private static bool Holds(Span<Kind> kinds, Kind side)
    {
        foreach (var kind in kinds)
            if (kind != Kind.Neutral && Side(kind) == side)
                return true;
        return false;
    }

    private static Kind SideBefore(Kind[] kinds, int place, Kind main)
    {
        while (--place >= 0)
            if (kinds[place] != Kind.Neutral)
                return Side(kinds[place]);
        return main;
    }

    private static void SettleNeutrals(Kind[] kinds, Kind main)
    {
        for (int i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] != Kind.Neutral) continue;
            int end = i;
            while (end < kinds.Length && kinds[end] == Kind.Neutral) end++;
            var (before, after) = (i == 0 ? main : Side(kinds[i - 1]), end == kinds.Length ? main : Side(kinds[end]));
            kinds.AsSpan(i, end - i).Fill(before == after ? before : main);
            i = end;
        }
    }

    // Numbers run to the right, yet belong to the Arabic text around them.
    private static Kind Side(Kind kind) => kind == Kind.Left ? Kind.Left : Kind.Right;

    private static Kind KindOf(char letter)
    {
        switch (letter)
        {
            case >= '0' and <= '9' or >= '\u06F0' and <= '\u06F9': return Kind.Number;
            case >= '\u0660' and <= '\u0669' or '\u066B' or '\u066C': return Kind.ArabicNumber;
            case '+' or '-' or '#' or '$' or '%' or '°' or '€' or '£' or '\u066A': return Kind.Sign;
            case '.' or ',' or ':' or '/' or '\u00A0' or '\u060C': return Kind.Separator;
            case RightToLeft.Mark: return Kind.Right;
            case '\u200E': return Kind.Left;
        }
        switch (char.GetUnicodeCategory(letter))
        {
            case UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format:
                return Kind.Mark;
            case UnicodeCategory.UppercaseLetter or UnicodeCategory.LowercaseLetter or UnicodeCategory.TitlecaseLetter or UnicodeCategory.ModifierLetter
                or UnicodeCategory.OtherLetter or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.LetterNumber:
                return letter switch
                {
                    >= '\u0590' and <= '\u05FF' or >= '\uFB1D' and <= '\uFB4F' => Kind.Right,
                    >= '\u0600' and <= '\u08FF' or >= '\uFB50' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC' => Kind.Arabic,
                    _ => Kind.Left,
                };
            default:
                return Kind.Neutral;
        }
    }
}
