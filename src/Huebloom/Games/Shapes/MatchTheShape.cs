using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Match the shape: three silhouettes on a board, and below them three things with faces that long to be there.
/// The child carries each to its own shape; then the board celebrates and the next one comes.
/// </summary>
public sealed class MatchTheShape : MatchingGame
{
    [Part] public Clip? ObjIntroSound;
    [Part] public Clip? BoardParticleSound;
    [Part] public Clip? WrongMatchAnimaSound;
    private bool IsGameLoadFirst = true;

    protected override string Panel => "Prefabs/GameplayPrefab/MatchShapes/MainPanel";

    /// <summary>Three shapes take their places, the narrator says what to do, and the things show up one by one.</summary>
    protected override IEnumerator<Wait> LoadData()
    {
        yield return 0.2f;
        var shapes = DrawShapes(Board.TopObj.Length);
        for (int i = 0; i < shapes.Length; i++) Board.TopObj[i].Become(shapes[i], World.Pictures.Get("Textures/MatchObj/DummyImage/" + shapes[i]));
        Mix(shapes);
        yield return 0.7f;
        if (IsGameLoadFirst) Narrator.Say(Question);
        else yield return 1;
        IsGameLoadFirst = false;
        Lion.ShowingAlphabats(0);
        Board.BottomBoard.Play("MoveUp");
        yield return 0.75f;
        for (int i = 0; i < shapes.Length; i++)
        {
            yield return 0.13f;
            Board.BottomObj[i].Appear(shapes[i], World.Pictures.Get("Textures/MatchObj/OrignalImage/" + shapes[i]));
            Play(ObjIntroSound);
            yield return 0.07f;
            Board.BottomObj[i].ShowFace();
        }
        Run(MatchHint());
        HintAfter(10, GlowUperImg);
        RunWithBoard(RandomIdleExpression());
        LetIn(0.7f);
    }

    private static string[] DrawShapes(int count)
    {
        TraceShapeData[] all = [.. ShapeDataScripatable.All.TraceShapeData];
        all.Shuffle();
        return [.. all.DistinctBy(shape => shape.Colour).Take(count).Select(shape => shape.ShapeName)];
    }

    // The hand that helps a new child shows the way of the first thing: to the middle.
    private void Mix(string[] shapes)
    {
        string middle = shapes[1];
        shapes.Shuffle();
        int place = Array.IndexOf(shapes, middle);
        if (Help.IsDue) (shapes[0], shapes[place]) = (shapes[place], shapes[0]);
    }

    protected override void Cheer(int before) => Lion.MotivateAnimation(before);

    // Those that lie are afraid that they have to go.
    protected override void Frighten(ShapeToy refused)
    {
        ShapeToy[] afraid = [.. Board.BottomObj.Where(toy => toy.IsPlaced)];
        foreach (var toy in afraid) toy.Face?.Show("Afraid");
        if (afraid.Length > 0) Play(WrongMatchAnimaSound);
    }

    protected override IEnumerator<Wait> BoardParticle()
    {
        CertificatesManager.Instance?.updateCertificateStauts(5);
        yield return 0.95f;
        Lion.HappyJump();
        BgmusicChange.DoFadeBg.Value = true;
        yield return 0.3f;
        Board.BottomBoard.Play("MoveDown");
        yield return 1;
        Board.BoardImage.Play("CenterBoard");
        yield return 1;
        Play(BoardParticleSound);
        ParticleSpawner.Spawn("board_particles", Board.BoardImage);
        BgmusicChange.instance?.TaskComplete23();
        yield return 1;
        WaveTopObj();
        yield return 0.2f;
        Frame.ShowNext();
    }

    private void WaveTopObj()
    {
        foreach (var silhouette in Board.TopObj) silhouette.Node.Play("Dance");
        foreach (var toy in Board.BottomObj) toy.Face?.Show("Dance");
    }

    // Things that wait are never quite still.
    private IEnumerator<Wait> RandomIdleExpression()
    {
        while (true)
        {
            yield return 3;
            var toy = Board.BottomObj.Pick();
            if (!toy.IsPlaced && World.Input.SecondsUntouched >= 3) toy.Face?.Show(World.Random.Next(2) == 0 ? "EyeBrowUpDown" : "IdleEB");
        }
    }
}
