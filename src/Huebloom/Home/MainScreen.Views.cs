using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>Which view of the home screen is open.</summary>
public enum GamePlayButtonStatus { Home, Colors, Shapes, Funs }

// The home view has three doors; behind each lie the cards of one kind of games.
public sealed partial class MainScreen
{
    private const float SecondsToSeeButton = 0.45f, SecondsToCover = 0.3f, SecondsToUncover = 0.1f, SecondsBetweenCards = 0.03f;

    private static readonly SKColor WayIn = SKColors.White, WayHome = new(34, 34, 34);

    [Part] public Node MainScreenHuebloomHomeButtonContainer = null!;
    [Part] public Node MainScreenColorsContainer = null!;
    [Part] public Node MainScreenShapesContainer = null!;
    [Part] public Node MainScreenFunContainer = null!;
    [Part] public Node HomeButton = null!;
    [Part] private Node GameLogo = null!;
    [Part("Ropes")] private Node _ropeObject = null!;
    [Part("Splash")] private Image _spalshImage = null!;

    public GamePlayButtonStatus currentGamePlayButtonStatus { get; private set; }

    private Node OpenView => ViewOf(currentGamePlayButtonStatus);

    private Node ViewOf(GamePlayButtonStatus view) => view switch
    {
        GamePlayButtonStatus.Colors => MainScreenColorsContainer,
        GamePlayButtonStatus.Shapes => MainScreenShapesContainer,
        GamePlayButtonStatus.Funs => MainScreenFunContainer,
        _ => MainScreenHuebloomHomeButtonContainer,
    };

    private void OnHomeViewButtonClick(GamePlayButtonStatus view)
    {
        if (!InputController.canInput) return;
        InputController.Instance.LockFor(1);
        AudioManager.Instance.PlayButtonClickSound();
        Run(GoTo(view));
    }

    private void OnHomeButtonClick()
    {
        if (!InputController.canInput) return;
        InputController.Instance.LockFor(1);
        AudioManager.Instance.PlayButtonClickSound();
        Run(GoHome());
    }

    private IEnumerator<Wait> GoTo(GamePlayButtonStatus view)
    {
        yield return SecondsToSeeButton;
        yield return Cover(WayIn);
        Open(view);
        Uncover();
    }

    private IEnumerator<Wait> GoHome()
    {
        yield return Cover(WayHome);
        Open(GamePlayButtonStatus.Home);
        Uncover();
    }

    private Tween Cover(SKColor colour)
    {
        _spalshImage.Colour = colour;
        return _spalshImage.Node.FadeTo(1, SecondsToCover);
    }

    private void Uncover() => _spalshImage.Node.FadeTo(0, SecondsToUncover);

    private void Open(GamePlayButtonStatus view)
    {
        bool isHome = view == GamePlayButtonStatus.Home;
        OpenView.Active = false;
        currentGamePlayButtonStatus = view;
        OpenView.Active = true;
        HomeButton.Active = !isHome;
        ShowLogo(isHome);
        if (isHome) ShowRabbitAtHome();
        else
        {
            ShowRabbitBesideGames();
            Run(AnimateModeButtons(OpenView));
        }
    }

    /// <summary>At home the logo hangs large on its ropes; above the cards it is small.</summary>
    private void ShowLogo(bool isHome)
    {
        _ropeObject.Active = isHome;
        GameLogo.Scale = new Vector2(isHome ? 1 : 0.7f);
        GameLogo.Position = new Vector2(0, isHome ? -70 : -50);
    }

    // The cards pop up one after another.
    private static IEnumerator<Wait> AnimateModeButtons(Node view)
    {
        foreach (var card in view.AllBelow<ModeButton>(hiddenToo: false))
        {
            card.Node.Play("Pulse");
            yield return SecondsBetweenCards;
        }
    }

    // Now and then something in the open view moves, so that it asks to be touched.
    private void BoardMenuBtnAnim()
    {
        var buttons = OpenView.AllBelow<Button>(hiddenToo: false).ToArray();
        if (buttons.Length > 0) buttons[World.Random.Next(buttons.Length)].Node.Get<Animator>()?.Trigger("Idol");
    }

    /// <summary>The first or the last button of the open view, for the way through it with keys.</summary>
    public Selectable? GetActiveModeButtonSelectable(bool isFirstButton)
    {
        var buttons = OpenView.AllBelow<Selectable>(hiddenToo: false);
        return isFirstButton ? buttons.FirstOrDefault() : buttons.LastOrDefault();
    }

    public Selectable? GetHomeButtonSelectable() => HomeButton.Get<Selectable>();
}
