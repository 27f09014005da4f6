/*
 * Fills in the steps of a matching game with balloons. LoadData draws three shapes, brings board
 * and Pipkin in and reveals the balloons; BoardParticle celebrates and asks for what comes next;
 * ClearBoard sends Pipkin and the board off. Some state outlasts a board: lstUsedIds holds back
 * shapes that were drawn before, IsGameLoadFirst has the question spoken once, and isGiftedScreen
 * tells the next Arrive that Pipkin has already come back for the reward.
 */
using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Match the balloon shape: a board swings down with a red, a green and an orange place, and six balloons float below it, two for each.
/// They shrink into the places of their shapes. Pipkin comes and goes with the board, on a cloud.
/// </summary>
public sealed class MatchTheBalloonShape : MatchingGame
{
    private const float BelowScreen = 560;
    private static readonly string[] lstAllColors = ["red", "green", "orange"];

    private readonly List<int> lstUsedIds = [];

    [Part] public Clip? ObjIntroSound;
    [Part] public Clip? BoardParticleSound;
    private Node? cloud;
    private bool IsGameLoadFirst = true, isGiftedScreen;

    protected override string Panel => "Prefabs/GameplayPrefab/BalloonShapes/MainPanel";

    protected override LevelEnd LevelEnd { get; } = new() { OnlyStickersAndStamps = true, HandsOverCertificate = false, Show = null };

    protected override void OnEnable() => Hear(ResolutionDetector.OnResolutionChangedEvent, _ => CallAnew(ResolutionChanged, 0));

    protected override IEnumerator<Wait> FirstBoard()
    {
        BackgroundMove.instance?.GameBackgroundEnableStatus(false);
        cloud = Template.Create("Prefabs/GameplayPrefab/BalloonShapes/LionCloud", Lion.Node);
        cloud?.Index = 0;
        return base.FirstBoard();
    }

    protected override void OnDestroy()
    {
        BackgroundMove.instance?.GameBackgroundEnableStatus(true);
        // The cloud hangs on Pipkin's node and not on this one, so it has to be taken away here.
        // The background that FirstBoard switched off comes on again too.
        cloud?.Destroy();
        GamePlay_Lion.Instance?.StandBesideBoard();
    }

    /// <summary>Board and Pipkin arrive, then the balloons: for a new child one after the other, later in pairs.</summary>
    protected override IEnumerator<Wait> LoadData()
    {
        var shapes = DrawShapes();
        for (int i = 0; i < shapes.Length; i++) Board.TopObj[i].Become(shapes[i].ShapeName, World.Pictures.Get("Textures/Mode-9/DummyImage/" + shapes[i].ShapeName));
        Arrive();
        Board.BoardImage.Play("Down");
        yield return 2;
        Lion.PipkinHi(0);
        yield return 0.8f;
        if (IsGameLoadFirst) Narrator.Say(Question);
        IsGameLoadFirst = false;
        // Waiting for Reveal keeps the hints and LetIn back until the last balloon has appeared.
        yield return Run(Reveal(DrawBalloons(shapes), Help.IsDue ? 1 : 2));
        Run(MatchHint());
        HintAfter(10, GlowUperImg);
        LetIn(0.7f);
    }

    private void Arrive()
    {
        // Pipkin starts 560 below his place, and Fit moves him up. After a reward he already
        // stands in view, so this jump is left out once.
        if (!isGiftedScreen) Lion.Node.ScreenPosition = Place("LionTargetPos") - new Vector2(0, BelowScreen);
        isGiftedScreen = false;
        Fit(2);
    }

    // Narrow windows have less room.
    private void Fit(float seconds)
    {
        float shape = ResolutionDetector.Instance.AspectRatio;
        // The limits belong to the narrower case: 1.5 gives Pipkin 25 and the board 0.9, 1.6 gives
        // 28 and 0.95, and 1.78 gives 30 and 1.
        var (lion, board) = shape <= 1.5f ? (25, 0.9f) : shape <= 1.65f ? (28, 0.95f) : (30, 1);
        Board.BottomBoard.Scale = new Vector2(board);
        Lion.Node.ScaleTo(lion, seconds);
        Lion.Node.ScreenMoveTo(Place("LionTargetPos"), seconds).Ease(Ease.InOutQuad);
    }

    private void ResolutionChanged()
    {
        // The window can change while no board is there, and Fit needs the board for its scale and
        // for Pipkin's place.
        if (Board.Alive()) Fit(0.2f);
    }

    private Vector2 Place(string name) => Board.Node.Child(name)!.ScreenPosition;

    /// <summary>One of each colour. None comes again before the others can't fill a board any more.</summary>
    private BalloonShapeData[] DrawShapes()
    {
        var all = BalloonShapeDataScripatable.All.BalloonShapeData;
        BalloonShapeData[] left = [.. all.Where(shape => !lstUsedIds.Contains(shape.ShapeId))];
        // Counts the colours that are left, not the shapes. With four green and two orange shapes
        // but no red one, the count is 2, below 3, so all used shapes are let in again.
        if (left.DistinctBy(shape => shape.ShapeColor).Count() < lstAllColors.Length)
        {
            lstUsedIds.Clear();
            left = [.. all];
        }
        left.Shuffle();
        // Takes the first shape of each colour from the shuffled list, in the order red, green,
        // orange. The table must hold at least one of each, or First throws. The order stays as it
        // is while help is due.
        BalloonShapeData[] drawn = [.. lstAllColors.Select(colour => left.First(shape => shape.ShapeColor == colour))];
        lstUsedIds.AddRange(drawn.Select(shape => shape.ShapeId));
        if (!Help.IsDue) drawn.Shuffle();
        return drawn;
    }

    /// <summary>Two of each shape. The hand that helps a new child shows the first one's way.</summary>
    private (string Shape, int Number)[] DrawBalloons(BalloonShapeData[] shapes)
    {
        (string Shape, int Number)[] balloons = [.. shapes.SelectMany(shape => Numbers(shape).Take(2).Select(number => (shape.ShapeName, number)))];
        var first = balloons[0];
        balloons.Shuffle();
        int place = Array.IndexOf(balloons, first);
        // Brings the first shape's first balloon to index 0 while help is due. If the shuffle left
        // it at 4, balloons 0 and 4 change places.
        if (Help.IsDue) (balloons[0], balloons[place]) = (balloons[place], balloons[0]);
        return balloons;
    }

    /// <summary>
    /// While help is due the numbers stay in order, so the two balloons of a shape show pictures 1
    /// and 2; later any two. A shape needs at least two pictures to give its two balloons.
    /// </summary>
    private int[] Numbers(BalloonShapeData shape)
    {
        int[] numbers = [.. Enumerable.Range(1, shape.ObjImageCount)];
        if (!Help.IsDue) numbers.Shuffle();
        return numbers;
    }

    private IEnumerator<Wait> Reveal((string Shape, int Number)[] balloons, int together)
    {
        // Six balloons in pairs make three rounds, which show 0 and 3, then 1 and 4, then 2 and 5.
        // One at a time makes six rounds, from 0 to 5. The number of balloons must divide evenly
        // by together.
        int rounds = balloons.Length / together;
        for (int i = 0; i < rounds; i++)
        {
            yield return 0.13f;
            Play(ObjIntroSound);
            for (int k = i; k < balloons.Length; k += rounds)
            {
                var (shape, number) = balloons[k];
                Board.BottomObj[k].Appear(shape, World.Pictures.Get($"Textures/Mode-9/OrignalImage/{shape}/{shape}_{number}"));
            }
            yield return 0.07f;
        }
    }

    protected override void Cheer(int before)
    {
        if (before > 0) Lion.NewMotivationAnimation(before);
    }

    protected override void Frighten(ShapeToy refused) => refused.BeSad(World.Pictures.Get("Textures/Mode-9/Sad/" + refused.ShapeName));

    protected override IEnumerator<Wait> BoardParticle()
    {
        yield return 0.95f;
        BgmusicChange.instance?.TaskComplete23();
        BgmusicChange.DoFadeBg.Value = true;
        Lion.HappyJumpForNewMode();
        yield return 1;
        Play(BoardParticleSound);
        ParticleSpawner.Spawn("board_particles", Board.TopObj[1].Node.Parent!);
        yield return 1.2f;
        Frame.ShowNext();
    }

    protected override IEnumerator<Wait> ClearBoard()
    {
        Lion.Idle();
        Board.BoardImage.Play("Up");
        // The target is a place on the board, so it is looked up, and the way there finished,
        // before the board is destroyed.
        yield return Lion.Node.ScreenMoveTo(Place("LionUppaerTargetPos"), 1.3f).Ease(Ease.InQuad);
        Board.Node.Destroy();
    }

    /// <summary>Pipkin comes back and looks on.</summary>
    protected override void BeforeReward()
    {
        isGiftedScreen = true;
        Lion.StandBesideBoard();
        // StandBesideBoard comes first, because the rise is reckoned from the position Pipkin has
        // then, starting 560 below it.
        Lion.Node.MoveFrom(Lion.Node.Position - new Vector2(0, BelowScreen), 0.8f);
    }
}
