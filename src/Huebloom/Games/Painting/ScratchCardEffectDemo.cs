using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Painting: a thing lies under a white copy of itself, and the child brushes the white away. When nearly all is free, thing and
/// colour are named, and four balloons of that colour come up to be popped.
/// </summary>
public sealed partial class ScratchCardEffectDemo : PlayMode, IStrokeBoard
{
    private const string Panel = "Prefabs/GameplayPrefab/Mode4/Board", Rubbing = "Prefabs/GameplayPrefab/Mode4/ScretchpadHelp";

    /// <summary>So little white is not looked for any more.</summary>
    private const float Rest = 0.03f;

    private const float StrokeSoundSeconds = 0.47f;

    [Part(".")] private FingerStroke stroke = null!;
    [Part] public Clip? DrawSound;
    [Part] public Clip? DrawComplete;
    private PaintingBoard Board = null!;
    private Painting painting = null!;
    private Node? ScreatchHelp;
    private bool IsComplete;
    private double strokeHeard;

    protected override LevelEnd LevelEnd { get; } = new() { LevelsToReward = 2 };

    public override string[] Question => IsComplete ? [] : ["Fill the color", painting.Colour];

    protected override void NewBoard()
    {
        Board = MakeBoard<PaintingBoard>(Panel);
        painting = Help.IsDue ? Painting.First : Painting.Next();
        Board.Take(painting);
        IsComplete = false;
    }

    /// <summary>The picture is there: its title comes, and the narrator says what to do.</summary>
    protected override IEnumerator<Wait> LoadData()
    {
        yield return Seen;
        if (Help.IsDue) ScreatchHelp = Template.Create(Rubbing, Board.Picture.Node);
        else Board.Picture.Node.Play("PuzzleWave");
        LetIn(0.6f);
        // Languages that put their sentences together from words show only the colour, when it is painted.
        if (!AudioManager.IsNewLocalizationLanguage()) Board.ShowTitle(TitleOf(painting));
        yield return 1;
        Lion.ShowingAlphabats(0);
        Narrator.Say(Question);
    }

    private static string TitleOf(Painting painting)
    {
        var texts = LocaleManager.Instance;
        if (LocaleManager.IsEnglish) return $"{texts.GetTextFromID(painting.Colour)} {texts.GetTextFromID(painting.Text)}";
        return texts.GetTextFromID(painting.Thing == painting.Colour ? painting.Colour : painting.Text);
    }

    public bool OnStrokeStart(Node touched, Vector2 at)
    {
        if (touched.Get<PaintBalloon>() is { } balloon) TapOnBallon(balloon);
        if (IsComplete) return false;
        ScreatchHelp?.Destroy();
        return true;
    }

    public void OnStroke(Vector2 from, Vector2 to)
    {
        if (IsComplete) return;
        Board.MoveBrush(to);
        PlayStroke();
        Board.White.Paint(from, to);
        if (Board.White.Left < Rest) Run(BoardParticle());
    }

    public void OnStrokeEnd() => Board.PutBrushAway();

    private void PlayStroke()
    {
        if (World.Clock.Now < strokeHeard + StrokeSoundSeconds) return;
        strokeHeard = World.Clock.Now;
        Play(DrawSound);
    }

    /// <summary>The thing is free: it waves, is named, and makes room for the balloons.</summary>
    private IEnumerator<Wait> BoardParticle()
    {
        IsComplete = true;
        stroke.Finish();
        Board.PutBrushAway();
        Board.White.Node.Active = false;
        CertificatesManager.Instance?.updateCertificateStauts(1);
        Play(DrawComplete);
        Narrator.Say("With its thing", painting.Colour, painting.Clip);
        Board.HideTitle();
        Board.Picture.Node.Play("Wave");
        ParticleSpawner.Spawn("confetti", Board.Node);
        yield return 2;
        Board.Picture.FadeTo(0, 0.5f);
        ParticleSpawner.Spawn("conffitee_Blast", Board.Picture.Node);
        yield return 0.2f;
        Run(WaveAnimTopObj());
    }
}
