using Huebloom.Engine;

namespace Huebloom;

/// <summary>Tells screens whether the game is read from the right, as in Arabic, and turns digits into those of such languages and back.</summary>
public sealed class ArabicLanguageController : Singleton<ArabicLanguageController>
{
    public bool IsArabicLanguage => LocaleManager.Instance.currentLocale.IsRightToLeft;

    /// <summary>A number as Arabic writes it, where the game is played in a language of that script; elsewhere as it is.</summary>
    public string NumberConvertToArabic(string number) =>
        LocaleManager.Instance.currentLocale.languageLocale is "AR" or "FA" or "UR" ? RightToLeft.ShapeDigitsRightToLeft(number, DigitStyle.Arabic) : number;

    /// <summary>What a person typed on an Arabic keyboard, with the digits that the game reckons with.</summary>
    public static string ConvertArabicNumberToEnglishNumber(string text) =>
        string.Concat(text.Select(letter => letter is >= '\u0660' and <= '\u0669' ? (char)(letter - '\u0660' + '0') : letter));
}
