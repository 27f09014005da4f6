using Huebloom.Engine;
using static Huebloom.AssetDeliveryGoogleController;
using static Huebloom.GamePlayButtonStatus;

namespace Huebloom;

/// <summary>One of the nineteen games: where its card lies, what the card shows, and which screen it opens.</summary>
/// <param name="Name">Of its card: the picture is ui/cards/NAME, its title the text ui_game_NAME.</param>
/// <param name="HiddenKey">The child's preference that hides the game with "1".</param>
public sealed record HomeGame(string Name, GamePlayButtonStatus View, string Screen, Shared<bool> Visible, string HiddenKey)
{
    /// <summary>All games in the order that the home screen and the grown-ups' page of visible games share.</summary>
    public static readonly IReadOnlyList<HomeGame> All =
    [
        new("TraceShape", Shapes, "Mode1-TraceMode", ConstantData.isTraceModeVisible, "isTraceMode"),
        new("CreateShape", Shapes, "Mode2-CreateShape", ConstantData.isCreateShapeModeVisible, "isCreateMode"),
        new("MatchShape", Shapes, "Mode3-MatchTheShape", ConstantData.isMatchShapeModeVisible, "isMaTchMode"),
        new("FillColor", Colors, "Mode4-FillColors", ConstantData.isFillColorModeModeVisible, "isFillMode"),
        new("CreatePairOFColor", Colors, "Mode5-CreatePairs", ConstantData.isPairModeVisible, "isPairMode"),
        new("LearnColor", Colors, "Mode6-SelectColorObj", ConstantData.isLearnColorModeVisible, "isLearnColorMode"),
        new("popColor", Funs, "Mode7-8-PopMode", ConstantData.isColorPopModeVisible, "isColorPopMode"),
        new("popShape", Funs, "Mode7-8-PopMode", ConstantData.isShapePopModeVisible, "isShapePopMode"),
        new("BalloonShape", Shapes, "Mode9-MatchTheBalloonShape", ConstantData.isBalloonShapeModeVisible, "isBalloonShapeMode"),
        new("WaterSlide", Funs, "Mode_WaterSlide", ConstantData.isWaterSlideVisible, "isWaterSlideMode")
            { Pack = mode_waterslideName, SeenKey = "isnewWaterSlideMode", SeenByChildKey = "isWaterSlideModeNewBadge", IsNewToEachChild = true },
        new("FishColorMode", Colors, "FishingMode_GamePlay", ConstantData.isFishColorModeVisible, "isFishColorMode")
            { Pack = mode_fishingName, SeenKey = "isNewFishModeColors", SeenByChildKey = "isFishColorModeNewBadge" },
        new("FishShapeMode", Funs, "FishingMode_GamePlay", ConstantData.isFishShapeModeVisible, "isFishShapeMode")
            { Pack = mode_fishingName, SeenKey = "isNewFishModeShapes", SeenByChildKey = "isFishShapeModeNewBadge" },
        new("SuperMarketMode", Shapes, "SuperMarketMode", ConstantData.isSuperMarketModeVisible, "isSuperMarketMode")
            { Pack = mode_supermarketName, SeenKey = "isNewSuperMarketMode", SeenByChildKey = "isSuperMarketModeNewBadge" },
        new("HammerMode", Funs, "Mode_Hammer", ConstantData.isHammerModeVisible, "isHammerMode")
            { SeenKey = "isHammerModeNewBadge" },
        new("CarMode", Funs, "Mode_Car", ConstantData.isCarModeVisible, "isCarMode")
            { Pack = mode_carName, SeenKey = "isCarModeNewBadge" },
        new("HammerColorMode", Colors, "Mode_Hammer", ConstantData.isHammerColorModeVisible, "isHammerColorMode")
            { SeenKey = "isHammerColorModeNewBadge" },
        new("FillTheColorMode", Colors, "FillTheColorMode", ConstantData.isFillTheColorModeVisible, "isFillTheColorMode")
            { Pack = mode_fillTheColorName, SeenKey = "isFillTheColorModeNewBadge" },
        new("MatchTheColorMode", Colors, "MatchTheColorMode", ConstantData.isMatchTheColorModeVisible, "isMatchTheColorMode")
            { Pack = mode_matchTheColorName, SeenKey = "isMatchTheColorModeNewBadge" },
        new("MatchTheShapeMode", Shapes, "MatchTheShapesMode", ConstantData.isMatchTheShapeModeVisible, "isMatchTheShapeMode")
            { Pack = mode_matchTheShapeName, SeenKey = "isMatchTheShapeModeNewBadge" },
    ];

    /// <summary>The pack that brings the game; none: it is part of the program.</summary>
    public string? Pack { get; private init; }

    /// <summary>The game of this card or, where two cards share a screen, the first one of this screen.</summary>
    public static HomeGame? Find(string name) => All.FirstOrDefault(game => game.Name == name) ?? All.FirstOrDefault(game => game.Screen == name);

    /// <summary>Opens its screen in the place of home, with its music. The game lets the child in when it is ready. None: it can't be opened.</summary>
    public Node? Open()
    {
        if (StackManager.Instance.SpawnUIScreen(Screen) is not { } screen) return null;
        screen.Get<PlayScreen>()?.Card = this;
        InputController.Instance.DisableInput();
        BgmusicChange.instance?.startGamePlayMusic();
        return screen;
    }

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
