using System.Globalization;
using System.Text;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Which names a child can have. A name is also the name of the child's file, so every name is checked here,
/// whether it was typed or read from a file that somebody may have changed.
/// </summary>
public static class ProfileName
{
    public const int MaxLength = 40;

    // The list of children has this file, and some systems open a device instead of a file of the other names.
    private static readonly HashSet<string> Reserved = new(
        ["UserData", "CON", "PRN", "AUX", "NUL", .. Enumerable.Range(0, 10).SelectMany(number => new[] { $"COM{number}", $"LPT{number}" })],
        StringComparer.OrdinalIgnoreCase);

    /// <summary>Letters of any script, digits, blanks, hyphens and apostrophes, with something to read among them.</summary>
    public static bool IsUsable(string name) =>
        name.Length <= MaxLength && name.EnumerateRunes().Any(Rune.IsLetterOrDigit) && !IsReserved(name) && name.EnumerateRunes().All(IsAllowed);

    /// <summary>What the fields for names take from the keyboard; the signs above and below letters of many scripts belong to it.</summary>
    public static bool IsAllowed(Rune letter) => letter.Value is ' ' or '-' or '\'' or '’' || Rune.IsLetterOrDigit(letter) || Rune.GetUnicodeCategory(letter) is
        UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark;

    public static bool IsReserved(string name) => Reserved.Contains(name.Trim());

    /// <summary>The name that a grown-up has given a child, or nothing.</summary>
    public static string Given(string name) => name == ChildTemplate.Name ? "" : name;

    /// <summary>How a child's name is shown. The first child has none until a grown-up gives it one, and goes by a word of the language.</summary>
    public static string Shown(string name) => name == ChildTemplate.Name ? LocaleManager.Instance.GetTextFromID("ui_children_first") : name;

    /// <summary>Without blanks that nobody sees: at the ends, and the second of two.</summary>
    public static string Clean(string name) => string.Join(' ', name.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    /// <summary>The same child to a reader, or the same file to the system.</summary>
    public static bool IsSame(string one, string other)
    {
        (one, other) = (Plain(one), Plain(other));
        var writing = World.Current.Device.System.Writing;
        return one.Equals(other, StringComparison.OrdinalIgnoreCase) || one.ToLower(writing) == other.ToLower(writing);
    }

    // An ö can be written as one letter or as an o with two dots, and keyboards have one apostrophe, letters another.
    private static string Plain(string name) => Clean(name).Normalize().Replace('’', '\'');
}
