using Huebloom.Engine;
using static Huebloom.AssetDeliveryGoogleController;
using static Huebloom.GameBackground;
using static Huebloom.GamePlayButtonStatus;

namespace Huebloom;

/// <summary>What stands behind the boards of a game.</summary>
public enum GameBackground { Meadow, Clouds, Own }

/// <summary>One of the nineteen games: where its card lies, what the card shows, and which screen it opens.</summary>
/// <param name="Name">Of its card: the picture is ui/cards/NAME, its title the text ui_game_NAME.</param>
/// <param name="HiddenKey">The child's preference that hides the game with "1".</param>
public sealed record HomeGame(string Name, GamePlayButtonStatus View, string Screen, Shared<bool> Visible, string HiddenKey)
{
    private const string ShapeFishes = "ShowShapeFishes";

    /// <summary>All games in the order that the home screen and the grown-ups' page of visible games share.</summary>
    public static readonly IReadOnlyList<HomeGame> All =
    [
        new("TraceShape", Shapes, "Mode1-TraceMode", ConstantData.isTraceModeVisible, "isTraceMode") { OnTracingCanvas = true },
        new("CreateShape", Shapes, "Mode2-CreateShape", ConstantData.isCreateShapeModeVisible, "isCreateMode") { Lock = 1.5f },
        new("MatchShape", Shapes, "Mode3-MatchTheShape", ConstantData.isMatchShapeModeVisible, "isMaTchMode") { Lock = null },
        new("FillColor", Colors, "Mode4-FillColors", ConstantData.isFillColorModeModeVisible, "isFillMode") { Lock = 4.8f },
        new("CreatePairOFColor", Colors, "Mode5-CreatePairs", ConstantData.isPairModeVisible, "isPairMode") { Lock = 4.5f },
        new("LearnColor", Colors, "Mode6-SelectColorObj", ConstantData.isLearnColorModeVisible, "isLearnColorMode") { Lock = 4.5f },
        new("popColor", Funs, "Mode7-8-PopMode", ConstantData.isColorPopModeVisible, "isColorPopMode") { Lock = 4.5f, Prepare = static ui => ui.popModeName = "colorPop" },
        new("popShape", Funs, "Mode7-8-PopMode", ConstantData.isShapePopModeVisible, "isShapePopMode") { Lock = 4.5f, Prepare = static ui => ui.popModeName = "shapePop" },
        new("BalloonShape", Shapes, "Mode9-MatchTheBalloonShape", ConstantData.isBalloonShapeModeVisible, "isBalloonShapeMode") { Background = Clouds, Lock = null },
        new("WaterSlide", Funs, "Mode_WaterSlide", ConstantData.isWaterSlideVisible, "isWaterSlideMode")
            { Background = Clouds, Pack = mode_waterslideName, SeenKey = "isnewWaterSlideMode", SeenByChildKey = "isWaterSlideModeNewBadge", IsNewToEachChild = true },
        new("FishColorMode", Colors, "FishingMode_GamePlay", ConstantData.isFishColorModeVisible, "isFishColorMode")
            { Background = Own, Pack = mode_fishingName, SeenKey = "isNewFishModeColors", SeenByChildKey = "isFishColorModeNewBadge", Prepare = static _ => World.Current.Keys.Set(ShapeFishes, 0) },
        new("FishShapeMode", Funs, "FishingMode_GamePlay", ConstantData.isFishShapeModeVisible, "isFishShapeMode")
            { Background = Own, Pack = mode_fishingName, SeenKey = "isNewFishModeShapes", SeenByChildKey = "isFishShapeModeNewBadge", Prepare = static _ => World.Current.Keys.Set(ShapeFishes, 1) },
        new("SuperMarketMode", Shapes, "SuperMarketMode", ConstantData.isSuperMarketModeVisible, "isSuperMarketMode")
            { Background = Own, Pack = mode_supermarketName, SeenKey = "isNewSuperMarketMode", SeenByChildKey = "isSuperMarketModeNewBadge" },
        new("HammerMode", Funs, "Mode_Hammer", ConstantData.isHammerModeVisible, "isHammerMode")
            { Background = Clouds, Lock = 0, SeenKey = "isHammerModeNewBadge", Prepare = static ui => ui.isHammerColorMode = false },
        new("CarMode", Funs, "Mode_Car", ConstantData.isCarModeVisible, "isCarMode")
            { Background = Clouds, Pack = mode_carName, SeenKey = "isCarModeNewBadge", Prepare = static ui => ui.isCarMode = true },
        new("HammerColorMode", Colors, "Mode_Hammer", ConstantData.isHammerColorModeVisible, "isHammerColorMode")
            { Background = Clouds, Lock = 0, SeenKey = "isHammerColorModeNewBadge", Prepare = static ui => ui.isHammerColorMode = true },
        new("FillTheColorMode", Colors, "FillTheColorMode", ConstantData.isFillTheColorModeVisible, "isFillTheColorMode")
            { Background = Clouds, Pack = mode_fillTheColorName, SeenKey = "isFillTheColorModeNewBadge" },
        new("MatchTheColorMode", Colors, "MatchTheColorMode", ConstantData.isMatchTheColorModeVisible, "isMatchTheColorMode")
            { Background = Clouds, Pack = mode_matchTheColorName, SeenKey = "isMatchTheColorModeNewBadge" },
        new("MatchTheShapeMode", Shapes, "MatchTheShapesMode", ConstantData.isMatchTheShapeModeVisible, "isMatchTheShapeMode")
            { Background = Clouds, Pack = mode_matchTheShapeName, SeenKey = "isMatchTheShapeModeNewBadge" },
    ];

    public GameBackground Background { get; private init; }

    /// <summary>The pack that brings the game; none: it is part of the program.</summary>
    public string? Pack { get; private init; }

    /// <summary>Seconds from the press of the card until the child can play; none: the game says when its board is ready.</summary>
    public float? Lock { get; private init; } = 4;

    /// <summary>Tells the screen which of its games is meant.</summary>
    public Action<GameUIController>? Prepare { get; private init; }

    public bool OnTracingCanvas { get; private init; }

    // Keys that are "1" once the game was played: on this computer, and by this child.
    private string? SeenKey { get; init; }
    private string? SeenByChildKey { get; init; }
    private bool IsNewToEachChild { get; init; }

    /// <summary>The card carries a star until the game is played.</summary>
    public bool IsNew =>
        (SeenKey != null && World.Current.Keys.GetInt(SeenKey) == 0) || (IsNewToEachChild && UserDataManager.GetPrefsValueInt(SeenByChildKey!) == 0);

    public void MarkAsSeen()
    {
        if (SeenKey != null) World.Current.Keys.Set(SeenKey, 1);
        if (SeenByChildKey != null) UserDataManager.Instance.SetPrefsValue(SeenByChildKey, "1");
    }
}
