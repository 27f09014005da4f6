using Huebloom.Engine;
using static Huebloom.AssetDeliveryGoogleController;
using static Huebloom.GamePlayButtonStatus;

namespace Huebloom;

/// <summary>A game: where its card lies, what the card shows, and which screen it opens.</summary>
/// <param name="Name">Of its card, whose title is the text ui_game_NAME.</param>
public sealed record HomeGame(string Name, GamePlayButtonStatus View, string Screen)
{
    /// <summary>All games in the order that the home screen and the grown-ups' page of visible games share.</summary>
    public static readonly IReadOnlyList<HomeGame> All =
    [
        new("TraceShape", Shapes, "Mode1-TraceMode") { Visible = ConstantData.isTraceModeVisible, HiddenKey = "isTraceMode" },
        new("CreateShape", Shapes, "Mode2-CreateShape") { Visible = ConstantData.isCreateShapeModeVisible, HiddenKey = "isCreateMode", HelpKey = "MakeObjPlayFirstTime" },
        new("MatchShape", Shapes, "Mode3-MatchTheShape") { Visible = ConstantData.isMatchShapeModeVisible, HiddenKey = "isMaTchMode", HelpKey = "MatchHint" },
        new("FillColor", Colors, "Mode4-FillColors") { Visible = ConstantData.isFillColorModeModeVisible, HiddenKey = "isFillMode", HelpKey = "MatchHintForScratchCard" },
        new("CreatePairOFColor", Colors, "Mode5-CreatePairs") { Visible = ConstantData.isPairModeVisible, HiddenKey = "isPairMode", HelpKey = "MatchHintCreatePairDemo" },
        new("LearnColor", Colors, "Mode6-SelectColorObj") { Visible = ConstantData.isLearnColorModeVisible, HiddenKey = "isLearnColorMode", HelpKey = "MatchHintForLearnColor" },
        new("popColor", Funs, "Mode7-8-PopMode") { Visible = ConstantData.isColorPopModeVisible, HiddenKey = "isColorPopMode", HelpKey = "ColorBalloonhelp" },
        new("popShape", Funs, "Mode7-8-PopMode") { Visible = ConstantData.isShapePopModeVisible, HiddenKey = "isShapePopMode", HelpKey = "ShapeBalloonhelp" },
        new("BalloonShape", Shapes, "Mode9-MatchTheBalloonShape") { Visible = ConstantData.isBalloonShapeModeVisible, HiddenKey = "isBalloonShapeMode", HelpKey = "MatchHintForBalloonShape" },
        new("WaterSlide", Funs, "Mode_WaterSlide")
            { Visible = ConstantData.isWaterSlideVisible, HiddenKey = "isWaterSlideMode", Pack = mode_waterslideName, SeenKey = "isnewWaterSlideMode", SeenByChildKey = "isWaterSlideModeNewBadge", IsNewToEachChild = true },
        new("FishColorMode", Colors, "FishingMode_GamePlay")
            { Visible = ConstantData.isFishColorModeVisible, Pack = mode_fishingName, SeenKey = "isNewFishModeColors", SeenByChildKey = "isFishColorModeNewBadge" },
        new("FishShapeMode", Funs, "FishingMode_GamePlay")
            { Visible = ConstantData.isFishShapeModeVisible, Pack = mode_fishingName, SeenKey = "isNewFishModeShapes", SeenByChildKey = "isFishShapeModeNewBadge" },
        new("SuperMarketMode", Shapes, "SuperMarketMode")
            { Visible = ConstantData.isSuperMarketModeVisible, Pack = mode_supermarketName, SeenKey = "isNewSuperMarketMode", SeenByChildKey = "isSuperMarketModeNewBadge" },
        new("HammerMode", Funs, "Mode_Hammer") { Visible = ConstantData.isHammerModeVisible, SeenKey = "isHammerModeNewBadge" },
        new("CarMode", Funs, "Mode_Car") { Visible = ConstantData.isCarModeVisible, Pack = mode_carName, SeenKey = "isCarModeNewBadge" },
        new("HammerColorMode", Colors, "Mode_Hammer") { Visible = ConstantData.isHammerColorModeVisible, SeenKey = "isHammerColorModeNewBadge" },
        new("FillTheColorMode", Colors, "FillTheColorMode")
            { Visible = ConstantData.isFillTheColorModeVisible, Pack = mode_fillTheColorName, SeenKey = "isFillTheColorModeNewBadge" },
        new("MatchTheColorMode", Colors, "MatchTheColorMode")
            { Visible = ConstantData.isMatchTheColorModeVisible, Pack = mode_matchTheColorName, SeenKey = "isMatchTheColorModeNewBadge" },
        new("MatchTheShapeMode", Shapes, "MatchTheShapesMode")
            { Visible = ConstantData.isMatchTheShapeModeVisible, Pack = mode_matchTheShapeName, SeenKey = "isMatchTheShapeModeNewBadge" },
    ];

    /// <summary>On its card: the drawing ui/cards/NAME and, until there is one, a present.</summary>
    public Picture? Picture => World.Current.Pictures.Get(World.Current.Pictures.Has($"ui/cards/{Name}") ? $"ui/cards/{Name}" : "objects/rewards/GiftBox");

    /// <summary>The card is shown at home.</summary>
    public Shared<bool> Visible { get; private init; } = new(true);

    /// <summary>Keys of the child's file: grown-ups have hidden the game with "1", and the child needs no hand any more that shows it how to play.</summary>
    public string HiddenKey { get; private init; } = "is" + Name;
    public string HelpKey { get; private init; } = $"is{Name}FirstHelp";

    /// <summary>The pack that brings the game; none: it is part of the program.</summary>
    public string? Pack { get; private init; }

    /// <summary>The game of this card or, where two cards share a screen, the first one of this screen. Letter case counts for nothing.</summary>
    public static HomeGame? Find(string name) =>
        All.FirstOrDefault(game => game.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) ?? All.FirstOrDefault(game => game.Screen.Equals(name, StringComparison.OrdinalIgnoreCase));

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
