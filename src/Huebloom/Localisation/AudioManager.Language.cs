namespace Huebloom;

// What is heard and written otherwise in some languages.
public sealed partial class AudioManager
{
    /// <summary>Sentences have to be put together from single words in the language that is heard. While English stands in for missing voices, it is English.</summary>
    public static bool IsNewLocalizationLanguage() => VoiceClips.IsNewer(SpokenLanguage.Instance.Spoken.languageLocale);

    public static bool IsNewIndianLanguage() => ConstantData.GetCurrentLocal is "BHO" or "TE" or "PA" or "MR" or "NE" or "GU" or "HI";

    /// <summary>Certificates hide their lowest line in these languages.</summary>
    public static bool IsNewIndianLanguageRegioWise() =>
        ConstantData.GetCurrentLocal is "BHO" or "TA" or "TE" or "KN" or "BN" or "PA" or "MR" or "NE" or "AR" or "ML" or "GU" or "FA" or "HI";
}
