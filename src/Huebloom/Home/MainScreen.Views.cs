using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Which view of the home screen is open.</summary>
public enum GamePlayButtonStatus { Home, Colors, Shapes, Funs }

// The home view has three doors; behind each lie the cards of one kind of games.
public sealed partial class MainScreen
{
    private const float SecondsToSeeButton = 0.45f, SecondsToCover = 0.3f, SecondsToUncover = 0.1f, SecondsBetweenCards = 0.03f;
    private const float DoorWidth = 220, DabbetBesideDoor = -72;

    [Part] public Node MainScreenHuebloomHomeButtonContainer = null!;
    [Part] public Node MainScreenColorsContainer = null!;
    [Part] public Node MainScreenShapesContainer = null!;
    [Part] public Node MainScreenFunContainer = null!;
    [Part] public Node HomeButton = null!;
    [Part] private Node GameLogo = null!;
    [Part("Ropes")] private Node _ropeObject = null!;
    [Part("Btn-Colors")] private Button coloursDoor = null!;
    [Part("Btn-Shapes")] private Button shapesDoor = null!;
    [Part("Btn-Fun")] private Button funDoor = null!;
    [Part] private Node DabbetPlace = null!;
    [Part("Splash")] private Node _spalshImage = null!;
    [Part(".")] private ExplicitKeyboardNavigation keys = null!;

    public GamePlayButtonStatus currentGamePlayButtonStatus { get; private set; }

    private Node OpenView => ViewOf(currentGamePlayButtonStatus);

    private Button[] Doors => [coloursDoor, shapesDoor, funDoor];

    // A door whose games are all hidden goes, and the others close up. Dabbet looks over the first one; without any she isn't there.
    private void ShowDoors()
    {
        foreach (var (door, view) in Doors.Zip([GamePlayButtonStatus.Colors, GamePlayButtonStatus.Shapes, GamePlayButtonStatus.Funs]))
            door.Node.Active = HomeGame.All.Any(game => game.View == view && game.Visible);
        Node[] shown = [.. Doors.Select(door => door.Node).Where(door => door.Active)];
        for (int i = 0; i < shown.Length; i++) shown[i].X = (i - (shown.Length - 1) / 2f) * DoorWidth;
        DabbetPlace.Active = shown.Length > 0;
        if (DabbetPlace.Active) DabbetPlace.X = shown[0].X + DabbetBesideDoor;
        RabbitMoving.instance?.FollowTheDoors();
        if (currentGamePlayButtonStatus != GamePlayButtonStatus.Home && !Doors[(int)currentGamePlayButtonStatus - 1].Node.Active) Open(GamePlayButtonStatus.Home);
    }

    private Node ViewOf(GamePlayButtonStatus view) => view switch
    {
        GamePlayButtonStatus.Colors => MainScreenColorsContainer,
        GamePlayButtonStatus.Shapes => MainScreenShapesContainer,
        GamePlayButtonStatus.Funs => MainScreenFunContainer,
        _ => MainScreenHuebloomHomeButtonContainer,
    };

    private void OnHomeViewButtonClick(GamePlayButtonStatus view) => GoTo(view, SecondsToSeeButton);

    private void OnHomeButtonClick() => GoTo(GamePlayButtonStatus.Home, 0);

    private void GoTo(GamePlayButtonStatus view, float after)
    {
        if (InputController.Press(1)) Run(ChangeView(view, after));
    }

    // The views change behind a bright sky.
    private IEnumerator<Wait> ChangeView(GamePlayButtonStatus view, float after)
    {
        yield return after;
        yield return _spalshImage.FadeTo(1, SecondsToCover);
        Open(view);
        _spalshImage.FadeTo(0, SecondsToUncover);
    }

    private void Open(GamePlayButtonStatus view)
    {
        bool isHome = view == GamePlayButtonStatus.Home;
        var door = currentGamePlayButtonStatus == GamePlayButtonStatus.Home ? null : Doors[(int)currentGamePlayButtonStatus - 1];
        OpenView.Active = false;
        currentGamePlayButtonStatus = view;
        OpenView.Active = true;
        HomeButton.Active = !isHome;
        SettingScreenHandClick.Active = languageHint.Active = false;
        ShowLogo(isHome);
        if (isHome) ShowRabbitAtHome();
        else ShowRabbitBesideGames();
        Run(AnimateModeButtons(OpenView));
        // With keys one goes on from the first card, and at home from the door one came out of.
        keys.BeginWith(isHome ? door : OpenView.AllBelow<Button>(hiddenToo: false).FirstOrDefault());
        if (!isHome) CharacterIntroController.Present?.GreetSoon();
    }

    /// <summary>At home the logo hangs large on its ropes; above the cards it is small.</summary>
    private void ShowLogo(bool isHome)
    {
        _ropeObject.Active = isHome;
        GameLogo.Play(isHome ? "Large" : "Small");
    }

    // The cards or doors pop up one after another.
    private static IEnumerator<Wait> AnimateModeButtons(Node view)
    {
        foreach (var button in view.AllBelow<Button>(hiddenToo: false))
        {
            button.Node.Play("Pulse");
            yield return SecondsBetweenCards;
        }
    }

    // Now and then a button in the open view moves, so that it asks to be touched.
    private void BoardMenuBtnAnim()
    {
        var buttons = OpenView.AllBelow<Button>(hiddenToo: false).ToList();
        if (buttons.Count > 0) buttons.Pick().Node.Get<Animator>()?.Trigger("Idol");
    }
}
