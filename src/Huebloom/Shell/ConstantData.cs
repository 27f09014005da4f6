using System.Globalization;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>What the grown-up gate opens once it was passed.</summary>
public enum ScreenToOpen
{
    SettingScreen = 1, MoreApps, WhyItsFree, SelectLangugage, OurStory, ShopScreen, certificate, certificateFullScreen, worksheet, HomeYoutube,
    HomeYoutubeVideo, Home, ChangeUser, ShopStore, ShopStoreBook, PlayStore, PipkinFriend, WoodenToyStore, AboutUsNativeReview,
}

/// <summary>What many screens ask about the running game, such as what the gate opens next.</summary>
public sealed partial class ConstantData : Singleton<ConstantData>
{
    /// <summary>The slide-to-close control is held: boards take no touches.</summary>
    public static readonly Shared<bool> isClosePressed = new(false);

    public static readonly Shared<bool> isGiftBoxPressed = new(false);
    public static readonly Shared<bool> isConnectionErrorPopup = new(false);
    public static readonly Shared<bool> isFromPipkniFrinds = new(false);
    public static readonly Shared<ScreenToOpen> _ScreenToOpen = new(ScreenToOpen.SettingScreen);
    public static readonly Shared<int> LaunchCount = new(0);
    public static readonly Shared<List<string>> lstWaterSlideUsedShapes = new(() => []);
    public static readonly Shared<List<string>> lstWaterSlideUsedColors = new(() => []);

    public const int NativePopupHours = 120;

    protected override void OnStart()
    {
        CheckToggleStatus();
        LaunchCount.Value = World.Keys.GetInt("LaunchCountUpdate");
        if (World.Keys.GetInt("AppLaunchFirst") != 0) return;
        World.Keys.Set("AppLaunchFirst", 1);
        World.Keys.Set("AppLastOpenedDate", GetCurrentDateTime().ToString(CultureInfo.InvariantCulture));
    }

    public static DateTime GetCurrentDateTime() => World.Device.System.Now;

    /// <summary>Five days have gone by since the first start.</summary>
    public static bool Is5daysForNativePopup()
    {
        var now = GetCurrentDateTime();
        return DateTime.TryParse(World.Keys.GetText("AppLastOpenedDate"), CultureInfo.InvariantCulture, out var first) && (int)(now - first).TotalHours >= NativePopupHours;
    }

    public static bool GetRandomBoolean() => World.Random.Next(10) % 2 == 0;

    /// <summary>Shows the connection-error popup, one at a time.</summary>
    public static void ConnectionError()
    {
        if (isConnectionErrorPopup || Template.Create("Prefabs/ConnectionError", GameUIController.Instance.UICanvas) is not { } popup) return;
        ExtentionMenthods.OnWindowSpawned(popup);
    }
}
