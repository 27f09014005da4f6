namespace Huebloom.Engine;

/// <summary>How the digits of a text look.</summary>
public enum DigitStyle { Latin, Arabic, Persian, Urdu }

/// <summary>
/// Prepares texts of the languages that are written from the right. A <see cref="Label"/> joins their letters, puts them
/// in order and wraps them by itself, so what is left to do is to say where reading starts, and to choose the digits.
/// </summary>
public static class RightToLeft
{
    /// <summary>At the start of a line: it is read from the right, even if it begins with a Latin name.</summary>
    public const char Mark = '\u200F';

    /// <summary>At the start of a line: its letters already stand as they shall be seen from left to right, whatever their script.</summary>
    public const char AsWritten = '\u202D';

    /// <summary>A line that begins with an Arabic name, but belongs to a language that is read from the left.</summary>
    public static string KeepFromLeft(string text) => ReadingOrder.HoldsRightToLeft(text) ? '\u200E' + text : text;

    public static string ShapeRightToLeft(string text, DigitStyle digits = DigitStyle.Latin)
    {
        if (text == "") return text;
        string marked = string.Join('\n', text.Split('\n').Select(line => line.StartsWith(Mark) ? line : Mark + line));
        return ShapeDigitsRightToLeft(marked, digits);
    }

    public static string ShapeDigitsRightToLeft(string text, DigitStyle digits)
    {
        int zero = digits switch { DigitStyle.Arabic => '\u0660', DigitStyle.Persian or DigitStyle.Urdu => '\u06F0', _ => '0' };
        return string.Concat(text.Select(letter => char.IsDigit(letter) ? (char)(zero + (int)char.GetNumericValue(letter)) : letter));
    }

    public static string ShapeWithLineWrapping(string text, Label label, DigitStyle digits = DigitStyle.Latin) =>
        label.Text = ShapeRightToLeft(text, digits);
}
