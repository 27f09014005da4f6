using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Balloon pop, with colours or with shapes: a big balloon is shown and named and flies into the ring in the corner. Others rise; the child
/// pops those like it and so fills the ring. Then the big one comes back on a board, and what is in it comes out.
/// </summary>
public sealed partial class BalloonAndShapePopMode : PlayMode
{
    private const float Big = 1.8f;

    [Part] public Clip? objectMoveCorner, objectMoveToBoard, allCollectSound, lastObjectCollectedSound;
    [Part] public Clip? correntBlastSound, wrongBalloonClickSound, DefaultSound;
    [Part("BalloonContainer")] private BalloonSky sky = null!;
    [Part("cornerBalloon")] private BalloonRing ring = null!;
    [Part("Header-Parent")] private Image HeaderBrush = null!;
    [Part("Title")] private Label title = null!;

    private BalloonKinds kinds = null!;
    private int winCount, requireWinCount, CorrentBlastCount, idleTime;
    private bool isIntroLetterCompleted;

    /// <summary>The big balloon: it shows what the level asks for.</summary>
    public BalloonExplosion CornderBalloonObj { get; private set; } = null!;

    public override string[] Question => [isColorPopMode ? "Touch" : "Touch shape", kinds.Asked.Name];

    private bool isColorPopMode => Card.Name == "popColor";

    protected override LevelEnd LevelEnd { get; } = new() { HandsOverCertificate = false };

    protected override IEnumerator<Wait> FirstBoard()
    {
        UserDataManager.Instance.SetPrefsValue(isColorPopMode ? "isColorBadgeShow" : "isShapeBadgeShow", "1");
        kinds = new BalloonKinds(isColorPopMode);
        Lion.WaitOutside();
        yield return Seen;
        Lion.SideStepIn(0);
    }

    /// <summary>The big balloon is named and flies into the ring; others rise, and the narrator says which to touch. Pipkin makes room for them.</summary>
    protected override IEnumerator<Wait> LoadData()
    {
        ShowBigBalloon();
        yield return 2;
        Lion.ShowingAlphabats(0);
        yield return Narrator.Say(kinds.Asked.Name);
        yield return 1;
        Play(objectMoveCorner);
        yield return Run(ring.TakeBig(CornderBalloonObj.Node));
        sky.Begin(kinds);
        if (Help.IsDue) Run(showHandHelp());
        LetIn(0);
        yield return 2.7f;
        HeaderBrush.Node.Play("BrushDown");
        yield return 1;
        yield return SayingHI();
        yield return 1.5f;
        HeaderBrush.Node.Play("BrushUp");
        yield return Lion.SideStepOut(0);
        Lion.setSideEntryFlag();
    }

    private void ShowBigBalloon()
    {
        kinds.selectColor();
        (winCount, CorrentBlastCount, idleTime, isIntroLetterCompleted) = (0, 0, 0, false);
        requireWinCount = World.Random.Next(8, 11);
        ring.Begin(kinds.Asked.Colour);
        HeaderBrush.Picture = World.Pictures.Get("Textures/Title/" + kinds.Asked.Colour);
        var (texts, language) = (LocaleManager.Instance, LocaleManager.Instance.currentLocale);
        title.setText(language.PutIn(texts.GetTextFromID("txtTouch"), texts.GetTextFromID(kinds.Asked.TextId)), language);
        CornderBalloonObj = BalloonExplosion.Create(sky.Node.Parent!);
        (CornderBalloonObj.Look, CornderBalloonObj.IsDown) = (kinds.Asked, false);
        CornderBalloonObj.Node.Scale = Vector2.Zero;
        CornderBalloonObj.Node.ScaleTo(Big, 0.5f).Ease(Ease.OutBack);
        CornderBalloonObj.Sway();
    }

    private Wait SayingHI()
    {
        Lion.ShowingAlphabats(0);
        isIntroLetterCompleted = true;
        return Narrator.Say(Question);
    }

    /// <summary>A finger has found a balloon.</summary>
    public void OnTouched(BalloonExplosion balloon)
    {
        idleTime = 0;
        if (balloon == CornderBalloonObj) blastBoardBalloon();
        else if (balloon.Look.Name == kinds.Asked.Name) RightBalloonPop(balloon);
        else if (!Help.IsDue)
        {
            balloon.Wobble();
            Play(wrongBalloonClickSound);
            CountMiss();
        }
    }

    private void RightBalloonPop(BalloonExplosion balloon)
    {
        balloon.Click();
        Play(correntBlastSound);
        if (isIntroLetterCompleted) Narrator.Name(kinds.Asked.Name);
        if (++CorrentBlastCount is 3 or 6) Lion.showProperBalloonBlastAnim();
    }

    /// <summary>A right balloon has given way under the finger.</summary>
    public void blastBalloon(BalloonExplosion balloon)
    {
        EndHelp();
        if (winCount < requireWinCount) Run(Collect(balloon));
        else balloon.DistroyMe();
    }

    private IEnumerator<Wait> Collect(BalloonExplosion balloon)
    {
        yield return Run(ring.Take(balloon.Node));
        winCount++;
        ring.Fill((float)winCount / requireWinCount);
        Play(winCount < requireWinCount ? allCollectSound : lastObjectCollectedSound);
        ParticleSpawner.Spawn(winCount < requireWinCount ? "toy_select" : "toy_back_effect", ring.Node);
        if (winCount == requireWinCount) RunWithBoard(BoardParticle());
    }

    /// <summary>A balloon has left the sky without being touched. After three that were asked for, Pipkin reminds the child.</summary>
    public void OnMissed(BalloonExplosion balloon)
    {
        if (balloon.Look.Name != kinds.Asked.Name || ++idleTime < 3) return;
        idleTime = 0;
        Run(showMotivationAnimation());
    }

    private IEnumerator<Wait> showMotivationAnimation()
    {
        Lion.showEntry_Pointing();
        yield return 0.9f;
        Narrator.Remind(kinds.Asked.Name);
    }

    public void playBastSound() => Play(DefaultSound);
}
