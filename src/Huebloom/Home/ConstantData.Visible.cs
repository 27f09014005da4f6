using Huebloom.Engine;

namespace Huebloom;

// The games, buttons and hints that grown-ups allow the child who plays now.
public sealed partial class ConstantData
{
    // The games this child sees, in the order of the home screen's buttons.
    public static readonly Shared<bool> isTraceModeVisible = new(true);
    public static readonly Shared<bool> isCreateShapeModeVisible = new(true);
    public static readonly Shared<bool> isMatchShapeModeVisible = new(true);
    public static readonly Shared<bool> isFillColorModeModeVisible = new(true);
    public static readonly Shared<bool> isPairModeVisible = new(true);
    public static readonly Shared<bool> isLearnColorModeVisible = new(true);
    public static readonly Shared<bool> isColorPopModeVisible = new(true);
    public static readonly Shared<bool> isShapePopModeVisible = new(true);
    public static readonly Shared<bool> isBalloonShapeModeVisible = new(true);
    public static readonly Shared<bool> isWaterSlideVisible = new(true);
    public static readonly Shared<bool> isFishColorModeVisible = new(true);
    public static readonly Shared<bool> isFishShapeModeVisible = new(true);
    public static readonly Shared<bool> isSuperMarketModeVisible = new(true);
    public static readonly Shared<bool> isHammerModeVisible = new(true);
    public static readonly Shared<bool> isCarModeVisible = new(true);
    public static readonly Shared<bool> isHammerColorModeVisible = new(true);
    public static readonly Shared<bool> isFillTheColorModeVisible = new(true);
    public static readonly Shared<bool> isMatchTheColorModeVisible = new(true);
    public static readonly Shared<bool> isMatchTheShapeModeVisible = new(true);

    public static readonly Shared<bool> StopBtwn = new(true);
    public static readonly Shared<bool> IsOurStory = new(true);
    public static readonly Shared<bool> IsMainmenuShop = new(true);
    public static readonly Shared<bool> IsYoutube = new(true);
    public static readonly Shared<bool> IsShowHintEverytime = new(true);
    public static readonly Shared<bool> IsPipkinRoom = new(true);
    public static readonly Shared<bool> isRandomSequencePiece = new(false);
    public static readonly Shared<bool> isMagneticEffect = new(true);

    public static bool IsMoreAppBtn => UserDataManager.IsSwitchedOn("IsMoreAppBtn") && !World.Device.IsCarDisplay;

    /// <summary>Reads the flags of the current child and of the device again and tells the home screen which games to show.</summary>
    public void CheckToggleStatus()
    {
        isRandomSequencePiece.Value = World.Keys.GetInt("isRandomSequencePiece") == 0;
        isMagneticEffect.Value = World.Keys.GetInt("isMagneticEffect") == 0;
        foreach (var game in HomeGame.All) game.Visible.Value = UserDataManager.IsSwitchedOn(game.HiddenKey);
        StopBtwn.Value = UserDataManager.IsSwitchedOn("isAllowStopBetween");
        IsOurStory.Value = UserDataManager.IsSwitchedOn("IsOurStoryBtn");
        IsMainmenuShop.Value = UserDataManager.IsSwitchedOn("IsShopBtn");
        IsYoutube.Value = UserDataManager.IsSwitchedOn("IsYouTubebtn");
        IsShowHintEverytime.Value = UserDataManager.IsSwitchedOn("IsHintShowEverytime");
        IsPipkinRoom.Value = UserDataManager.IsSwitchedOn("IsPipkinBtn");
        MainScreen.Present?.CheckVisibility();
    }
}
