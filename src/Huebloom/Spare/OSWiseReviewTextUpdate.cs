namespace Huebloom;

/// <summary>A text that names the store in English, and stays general in other languages.</summary>
public sealed class OSWiseReviewTextUpdate : LocaleText_uGUI
{
    public string txtAndroidID = "", otherLanguageID = "";

    protected override string? TextIn(Locale locale) => LocalizationExtention.Find(locale.IsEnglish ? txtAndroidID : otherLanguageID);
}
