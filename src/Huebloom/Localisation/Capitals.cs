using System.Globalization;
using System.Text;

namespace Huebloom;

/// <summary>Writes a text in capitals as its language does it: Turkish keeps the dot on its i, Greek drops its accents, German has no large ß.</summary>
public static class Capitals
{
    public static string Of(string text, string code) => code switch
    {
        "TR" => text.Replace('i', 'İ').Replace('ı', 'I').ToUpperInvariant(),
        "EL" => Greek(text),
        _ => text.Replace("ß", "SS").ToUpperInvariant(),
    };

    // An accent also says that two vowels are spoken apart (μάιος); without it two dots have to (ΜΑΪΟΣ).
    private static string Greek(string text)
    {
        var letters = new StringBuilder();
        bool accented = false;
        foreach (char letter in text.Normalize(NormalizationForm.FormD))
        {
            if (letter == '\u0301')
            {
                accented = true;
                continue;
            }
            letters.Append(letter);
            if (accented && letter is 'ι' or 'υ' && letters.Length > 1 && "αεουΑΕΟΥ".Contains(letters[^2])) letters.Append('\u0308');
            accented = false;
        }
        return letters.ToString().Normalize(NormalizationForm.FormC).ToUpper(CultureInfo.InvariantCulture);
    }
}
