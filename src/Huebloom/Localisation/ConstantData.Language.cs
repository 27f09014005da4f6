using Huebloom.Engine;

namespace Huebloom;

// What the current language brings or lacks.
public sealed partial class ConstantData
{
    private static readonly string[] ShortStory = ["KN", "ML", "TE", "SQ", "MY", "KK", "SI", "SO", "YO"];
    private static readonly string[] WithoutInspiringText = ["BHO", "MAI", "HAU", "JV", "SO", "SQ", "UZ", "OD"];
    private static readonly string[] InspiringTextBelow = ["FA", "IW", "UR", "AR", "TH"];

    private static string Code => LocaleManager.Instance.currentLocale.languageLocale;

    public static string GetCurrentLocal => Code.ToUpperInvariant();

    public static bool IsSpeechAvailable => World.Keys.GetText("getDeviceCodeforSpeech") == "EN" && Code == "EN";

    public static bool IsToyModuleEnable => ShopController.IsValidCountryForShop && Code is "ES" or "EN";

    public static bool IsOurstoryVideoEnable => Code == "EN" && World.Keys.GetInt("IsDeviceSupportVideo", 1) == 1;

    public static bool IsShortOurstoryText => ShortStory.Contains(Code);

    public static bool IsInspringTextAvailable => !WithoutInspiringText.Contains(GetCurrentLocal);

    public static bool InspireTextBottom => InspiringTextBelow.Contains(GetCurrentLocal);
}
