namespace Huebloom;

/// <summary>A text that English says in other words than its table: a short label that only the translations need in full.</summary>
public sealed class CustomTextScript : LocaleText_uGUI
{
    public string AlternateEnglishText { get; set; } = "";

    protected override string? TextIn(Locale locale) => locale.IsEnglish && AlternateEnglishText != "" ? AlternateEnglishText : base.TextIn(locale);
}
