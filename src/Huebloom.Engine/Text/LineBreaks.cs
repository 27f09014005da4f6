using System.Globalization;

namespace Huebloom.Engine;

/// <summary>Knows where a line may end: after spaces and hyphens, and at sensible places in the scripts that write without spaces.</summary>
internal static class LineBreaks
{
    private const char ThinBreak = '\u200B';
    private const string NeverFirst = "、。，．・：；？！」』）】〉》〕］｝…‥ー～々ぁぃぅぇぉっゃゅょァィゥェォッャュョ%)]}!?.,:;”’";
    private const string NeverLast = "「『（【〈《〔［｛([{“‘";

    /// <summary>For every letter, whether a line may end before it.</summary>
    public static bool[] In(string text)
    {
        bool japanese = text.AsSpan().ContainsAnyInRange('\u3041', '\u30FF'), marked = text.Contains(ThinBreak);
        var places = new bool[text.Length];
        for (int i = 1; i < text.Length; i++) places[i] = Allowed(text, i, japanese, marked);
        return places;
    }

    public static bool IsSpace(char letter) => char.IsWhiteSpace(letter) && letter is not ('\u00A0' or '\u202F');

    private static bool Allowed(string text, int place, bool japanese, bool marked)
    {
        char before = text[place - 1], after = text[place];
        if (IsSpace(after)) return false;
        if (IsSpace(before) || before == ThinBreak) return true;
        if (before is '-' or '–' or '—') return char.IsLetter(after) && place > 1 && char.IsLetter(text[place - 2]);
        if (IsThai(before) && IsThai(after)) return !marked && StartsThaiSyllable(after);
        if (!WritesWithoutSpaces(before) && !WritesWithoutSpaces(after)) return false;
        if (NeverFirst.Contains(after) || NeverLast.Contains(before) || char.IsLowSurrogate(after) || IsMark(after)) return false;
        return japanese ? StartsPhrase(before, after) : !char.IsDigit(before);
    }

    private static bool WritesWithoutSpaces(char letter) => letter is >= '\u3000' and <= '\u30FF' or >= '\u3400' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF';

    // A Japanese phrase begins with a word in other letters and ends in Hiragana, apart from the polite first syllable.
    private static bool StartsPhrase(char before, char after) =>
        char.IsPunctuation(before) || NeverLast.Contains(after) || (IsHiragana(before) && !IsHiragana(after) && before is not ('お' or 'ご'));

    private static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u309F';

    // Thai words can't be told apart without a dictionary, but a vowel that is written first begins a syllable.
    private static bool StartsThaiSyllable(char letter) => letter is >= '\u0E40' and <= '\u0E44';

    private static bool IsThai(char letter) => letter is >= '\u0E01' and <= '\u0E5B';

    private static bool IsMark(char letter) =>
        char.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format;
}
