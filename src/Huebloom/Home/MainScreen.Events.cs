using Huebloom.Engine;

namespace Huebloom;

// An event in a store leads straight to a game: its view is open, a star marks its card, and some games begin by themselves.
public sealed partial class MainScreen
{
    private static readonly Dictionary<string, (string Game, bool Begins)> StoreEvents = new()
    {
        ["fishingmode"] = ("FishColorMode", true),
        ["chocolateday"] = ("SuperMarketMode", true),
        ["hammermode"] = ("HammerColorMode", false),
        ["memorymatchcolor"] = ("MatchTheColorMode", false),
        ["memorymatchshape"] = ("MatchTheShapeMode", false),
        ["colorcarmode"] = ("CarMode", false),
        ["fillthecolor"] = ("FillTheColorMode", false),
    };

    // These happen in the garden; the way there leads through Pipkin's room.
    private static readonly string[] RoomEvents = ["eastertheme", "slidegarden", "dabbetingarden"];

    private static readonly string[] CollectionEvents = ["newstamps", "mothersday"];

    /// <summary>At once when home is in front, else when the child comes back to it. A family's first help comes first.</summary>
    public void OpenStoreEventSoon()
    {
        if (StoreEventManager.IsWaiting && Start is { IsFirstHelpOver: true }) WhenFree(nameof(StoreEventManager), () => OpenStoreEvent(StoreEventManager.Take()));
    }

    /// <summary>Does nothing for an event that concerns no game, for what grown-ups have hidden, and for a game that can't begin because it is not here.</summary>
    public void OpenStoreEvent(string name)
    {
        if (RoomEvents.Contains(name) && ConstantData.IsPipkinRoom)
        {
            World.Keys.Set(CheckPipkinGardenBundleStatus.WasOutside, 0);
            OpenRoom();
        }
        if (IsInFront && CollectionEvents.Contains(name)) OpenCollection(isForStickers: name == "mothersday");
        if (!StoreEvents.TryGetValue(name, out var wanted) || cards.Find(card => card.Game.Name == wanted.Game) is not { Game.Visible.Value: true } card) return;
        if (wanted.Begins && !card.IsHere) return;
        Open(card.Game.View);
        if (wanted.Begins) Play(card.Game);
        else card.ShowStar();
    }

    // New stamps are shown at once; new stickers are marked by a star.
    private static void OpenCollection(bool isForStickers)
    {
        if (isForStickers) World.Keys.Set(TabClickManager_StickerShowCase.StickerNews, 0);
        InputController.Instance.EnableInput();
        var collection = Screens.SpawnUIScreen("Showcase")?.Get<TabClickManager_StickerShowCase>();
        if (!isForStickers) collection?.CurrentSelectedTAB = ShowCaseTab.Stamps;
    }
}
