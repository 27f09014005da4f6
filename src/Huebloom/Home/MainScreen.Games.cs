using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// The cards: which ones a child sees, where they lie, and what a press does.
public sealed partial class MainScreen
{
    private const float SecondsUntilCovered = 0.6f, SecondsUntilOpen = 1;

    private readonly List<ModeButton> cards = [];
    private bool wasCardPressedByKey;

    private void CreateCards()
    {
        foreach (var game in HomeGame.All)
            if (Template.Create("Home/ModeButton", ViewOf(game.View))?.Get<ModeButton>() is { } card)
            {
                card.Show(game);
                cards.Add(card);
            }
    }

    /// <summary>Shows the games that grown-ups allow the child who plays now, and closes the gaps between them.</summary>
    public void CheckVisibility()
    {
        foreach (var card in cards) card.Node.Active = card.Game.Visible;
        foreach (var view in cards.GroupBy(card => card.Node.Parent!))
        {
            var shown = view.Where(card => card.Node.Active).ToArray();
            var middle = new Vector2(view.Key.Size.X / 2 - CardPlaces.MiddleOf(shown.Length), 0);
            for (int i = 0; i < shown.Length; i++) shown[i].Node.Position = middle + CardPlaces.Of(i, shown.Length);
        }
        ShowDoors();
        CheckMainScreenBtnOnOFF();
    }

    /// <summary>A pack has come, or another child plays: the cards say anew what is missing and what was never played.</summary>
    public void SetDownloadingIcons()
    {
        foreach (var card in cards) card.ShowNews();
    }

    /// <summary>Opens a game behind Pipkin's loading screen.</summary>
    public void Play(HomeGame game)
    {
        InputController.Instance.DisableInput();
        // What another button was about to open would lie over the game.
        CancelCall(nameof(Press));
        wasCardPressedByKey = KeyboardNavigationController.isKeyBoardNavigation;
        game.MarkAsSeen();
        SetDownloadingIcons();
        Run(Launch(game));
    }

    // The lock goes on to the game. If nothing opens, the child is let in here again.
    private IEnumerator<Wait> Launch(HomeGame game)
    {
        var ui = GameUIController.Instance;
        ui.ShowLeaves(ui.BehindGame(Surroundings.Of(game.Screen)?.Background ?? GameBackground.Own));
        yield return SecondsUntilCovered;
        StackManager.PrepareGame(game.Screen);
        yield return SecondsUntilOpen - SecondsUntilCovered;
        if (game.Open() != null) yield break;
        InputController.Instance.EnableInput();
        StartMusic();
    }
}
