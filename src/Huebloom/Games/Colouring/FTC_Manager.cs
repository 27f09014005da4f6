using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Fill the colour: the narrator asks for a colour, the child finds its pot among five, and fills the white of a drawing with it.
/// One drawing follows another; after three the board changes, after nine something special comes.
/// </summary>
public sealed class FTC_Manager : PlayScreen, IStrokeBoard
{
    private const string Board = "Prefabs/GameplayPrefab/FillTheColor/Board";
    private const int BoardFull = 3, Special = 9;

    /// <summary>So little white is not looked for any more. When a little more is left, the drawing is done after a moment without a stroke.</summary>
    private const float Rest = 0.02f, NearlyNothing = 0.05f, Patience = 2.5f;

    private const float SecondsOfQuiet = 10;

    private static readonly string[] colorsList = ["Red", "Orange", "Yellow", "Green", "Purple", "Pink", "Brown", "Black", "Blue", "Gray"];

    private static readonly string[] svgNames =
    [
        "AirBalloon", "Airplane", "Bag", "Boat", "Butterfly", "Camera", "Car", "Crown", "Dinosaur", "Doughnut", "Duck", "Flower", "Hat", "House",
        "Mashroom", "Rocket", "WitchHat",
    ];

    private static readonly LevelEnd ending = new() { LevelsToReward = 2 };

    private readonly Bag<string> colours = new(colorsList), drawings = new(svgNames);
    [Part(".")] private FingerStroke stroke = null!;
    [Part(".")] private FTC_Audio Audio = null!;
    [Part("RigthPanelButtons")] private FTC_RightPanel RightPanel = null!;
    [Part] private FTC_TitlePanel TitlePanel = null!;
    [Part] public Picture? myRawTexture;
    [Part] public Picture? floorTexture;
    private ColouringBoard board = null!;
    private int correctIndex;
    private bool isPaintingCompleted;

    /// <summary>The colour that is asked for.</summary>
    public string currentColor { get; private set; } = "";

    /// <summary>The child has found its pot and may paint.</summary>
    public bool allowPainting { get; private set; }

    public PaintPaper Drawing => board.Drawing;

    public override string[] Question => allowPainting || isPaintingCompleted ? [] : ["Fill the color", currentColor];

    private static GamePlay_Lion? Lion => GamePlay_Lion.Instance;

    protected override void OnEnable() => BackgroundMove.instance?.ReplaceBackgroundTexture(myRawTexture, floorTexture);

    protected override void OnDisable() => BackgroundMove.instance?.ReplaceBackgroundTexture(null, null);

    protected override void Begin()
    {
        GamePlay_Lion.Come();
        Frame.ShowSlider(false);
        RightPanel.Chosen += OnPotChosen;
        NewBoard();
        Run(Play());
    }

    private void NewBoard() => board = MakeBoard<ColouringBoard>(Board);

    private IEnumerator<Wait> Play()
    {
        yield return Seen;
        while (true)
        {
            yield return Run(OnGameStart());
            yield return Until(() => isPaintingCompleted);
            PlayEndGameAnimation();
            if (correctIndex % BoardFull != 0) MakeRoom(Drawing.Node);
            else yield return Run(ChangeBoard());
        }
    }

    /// <summary>The next drawing, and the colour that is asked for.</summary>
    private IEnumerator<Wait> OnGameStart()
    {
        EndHint();
        LetIn(0.5f);
        (allowPainting, isPaintingCompleted) = (false, false);
        currentColor = colours.Draw();
        TakeDrawing();
        RightPanel.SetupPanel(currentColor, colorsList);
        TitlePanel.ShowTitlePanel(currentColor);
        Audio.ShowSoundButton();
        yield return 1;
        // One without anything white could never be finished.
        for (; !Drawing.HasWork; TakeDrawing())
        {
            Drawing.Node.Destroy();
            yield return Wait.Frame;
        }
        Drawing.Node.Play("Entry");
        FTC_Audio.PlayAudio(Audio.ImageEntry);
        ParticleSpawner.Spawn("toy_back_effect_New", Drawing.Node.Parent);
        Narrator.Say(Question);
        Lion?.ShowingAlphabetsFillTheColorMode(1);
        HintAfter(SecondsOfQuiet, Hint);
    }

    private void TakeDrawing() => board.TakeDrawing(drawings.Draw(), World.Pictures.ColourOf($"paint/{currentColor}"));

    private void OnPotChosen(bool isRight)
    {
        FTC_Audio.PlayAudio(Audio.ColorSelection);
        if (isRight) CorrectAnswerAnimation();
        else
        {
            FTC_Audio.PlayAudio(Audio.Wrong);
            Lion?.WrongAnimationCall();
            CallAnew(Hint, 1);
        }
    }

    private void Hint()
    {
        if (AskAgain()) RightPanel.Hint();
    }

    private void CorrectAnswerAnimation()
    {
        allowPainting = true;
        TitlePanel.HideTitlePanel();
        Audio.HideSoundButton();
        Lion?.PraiseInTurn(correctIndex);
    }

    public bool OnStrokeStart(Node touched, Vector2 at)
    {
        if (allowPainting) Audio.PlayRandomBrushAudio();
        return allowPainting;
    }

    /// <summary>Without paint nothing comes of it: the pots make themselves known.</summary>
    public void OnTouchInVain(Node touched, Vector2 at)
    {
        if (!isPaintingCompleted) RightPanel.Hop();
    }

    public void OnStroke(Vector2 from, Vector2 to)
    {
        Drawing.Paint(from, to);
        if (Drawing.Left <= Rest) Done();
        else if (Drawing.Left <= NearlyNothing) CallAnew(Done, Patience);
    }

    public void OnStrokeEnd() => Audio.StopRandomBrushAudio();

    // A finger may still rest on the drawing.
    private void Done()
    {
        CancelCall(nameof(Done));
        stroke.Finish();
        Drawing.Finish();
        Audio.StopRandomBrushAudio();
        (allowPainting, isPaintingCompleted) = (false, true);
    }

    private void PlayEndGameAnimation()
    {
        GameUIController.Instance.LevelCompleteCount++;
        board.ShowDots(correctIndex % BoardFull + 1);
        correctIndex++;
        ParticleSpawner.Spawn("white_board_effect", Drawing.Node.Parent);
        FTC_Audio.PlayAudio(Audio.ImageDone);
        FTC_Audio.PlayAudio(Audio.LevelCompleteMusic, after: 0.8f);
        Lion?.PraiseInTurn(correctIndex);
    }

    // The finished drawing shows itself once more while the next one is on its way.
    private static void MakeRoom(Node drawing)
    {
        drawing.PunchScale(new Vector2(0.08f), 0.6f, swings: 3);
        drawing.FadeTo(0, 0.3f).After(1);
        drawing.ScaleTo(0, 0.3f).After(1).Ease(Ease.Linear).WhenDone(drawing.Destroy);
    }

    /// <summary>Three drawings are done: everybody cheers, and another board comes. Now and then something special comes first.</summary>
    private IEnumerator<Wait> ChangeBoard()
    {
        Frame.ShowSlider(false);
        ParticleSpawner.Spawn("board_particles", board.Node);
        FTC_Audio.PlayAudio(Audio.ImageDoneEnd);
        FTC_Audio.PlayAudio(Audio.ConfettiBlast);
        FTC_Audio.PlayAudio(Audio.Cheers);
        yield return 2;
        if (correctIndex % Special == 0)
        {
            board.Slider.SlideOut();
            yield return Run(ScreenBetweenLevels(ending));
            BackgroundMove.instance?.ShowLandscape(false);
        }
        Lion?.LionTransation();
        BgmusicChange.instance?.StartPlayAgain();
        yield return 0.7f;
        if (board.Alive()) board.Slider.SlideOut();
        BackgroundMove.instance?.MoveBackground();
        NewBoard();
        board.Slider.SlideIn();
        yield return board.Slider.Seconds;
    }

    protected override void BeforeReward() => BackgroundMove.instance?.ShowLandscape(true);
}
