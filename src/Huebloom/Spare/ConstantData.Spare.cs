using System.Globalization;
using Huebloom.Engine;

namespace Huebloom;

// What nobody asks today.
public sealed partial class ConstantData
{
    private static readonly string[] HindiLike = ["BHO", "TA", "TE", "KN", "BN", "MAI", "PA", "MR", "NE", "ML", "GU", "HI", "OD"];
    private static readonly string[] FullStory = ["FR", "EN", "ES", "DE", "PT", "RU"];

    public static readonly Shared<bool> isGameplayLocalize = new(true);
    public static readonly Shared<bool> MoreAPPLoaded = new(false);
    public static readonly Shared<bool> isShareKidsPopupOn = new(false);
    public static readonly Shared<bool> _AboutusRightPanel = new(false);
    public static readonly Shared<bool> GamePlayscreenEvent = new(false);

    /// <summary>Toys of wood are not sold any more. Whoever asks forgets a way that once led straight to them.</summary>
    public static bool WoodenToyButtonVisibility
    {
        get
        {
            World.Keys.Set("OpenDirectToySection", 0);
            return false;
        }
    }

    public static bool IsHindiLikeLanguage => HindiLike.Contains(GetCurrentLocal);

    public static bool IsFullContentOurStory => FullStory.Contains(GetCurrentLocal);

    public static float FloatParseHandle(string str) => float.Parse(str, CultureInfo.GetCultureInfo("en-US"));

    public static DateTime TimeStampToDatetimeConverter(ulong timestampSeconds) =>
        DateTimeOffset.FromUnixTimeSeconds((long)timestampSeconds).LocalDateTime;

    /// <summary>The colour of a number from 1 to 8, or none.</summary>
    public static string? ColorIs(int colorCode) => colorCode is >= 1 and <= 8
        ? ((string[])["Yellow", "Purple", "Red", "Orange", "Brown", "Blue", "Green", "Pink"])[colorCode - 1]
        : null;

    public static void SaveToggleData(string key, bool on) => World.Keys.Set(key, on ? 0 : 1);

    public static void SaveHIdeImageToggleData(string key, bool on) => World.Keys.Set(key, on ? 1 : 0);
}
