using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The board with one large shape: a green road that gives way to a pattern, and on the line that is traced now the guide,
/// white dots, an arrow and the goal.
/// </summary>
public sealed class TracingBoard : Component
{
    /// <summary>White dots so near to a point of the road go with it, in world units.</summary>
    private const float ClearingBox = 0.83f;

    [Part] public Clip? dotpresent;
    [Part] public Node ShapeParent = null!;
    [Part("Header-Parent")] public Node HeaderBrush = null!;
    [Part("Ribbon/Text")] private LocaleText_uGUI title = null!;
    [Part("Shape")] private Node ShapeImage = null!;
    [Part] private Image BackGround = null!;
    [Part] private Image Shadow = null!;
    [Part] private PaintPaper Road = null!;
    [Part] private Image ShapeCover = null!;
    [Part] private Image Body = null!;
    [Part] private Face Face = null!;
    [Part] private Node Dots = null!;
    [Part("Hand")] private Node HandObj = null!;
    private readonly List<Node> whiteDots = [];
    private TracingLine[] lines = [];
    private int current;

    public BeeSpineAnimation DragObjectStart { get; private set; } = null!;

    public Node DragObjectEnd { get; private set; } = Node.Nothing;

    /// <summary>The line that is traced now.</summary>
    public TracingLine Line => lines[current];

    /// <summary>The line is laid out and not done yet.</summary>
    public bool IsOpen { get; private set; }

    public bool IsLastLine => current == lines.Length - 1;

    /// <summary>A board for this shape; those that are broad stand there smaller.</summary>
    public static TracingBoard Make(TraceShapeData shape, string guide, Node screen)
    {
        string small = Template.Exists($"Prefabs/GameplayPrefab/ShapePaths/{shape.ShapeName}Small") ? "Small" : "";
        var board = Template.Create($"Prefabs/GameplayPrefab/Tracing/MainPanel{small}", screen)!.Get<TracingBoard>()!;
        board.Node.Index = 0;
        board.ShapeLoad(shape, Template.Create($"Prefabs/GameplayPrefab/ShapePaths/{shape.ShapeName}{small}", board.Node)!);
        board.TracingSpineAnimation(guide);
        return board;
    }

    public static void Sparkle(Node on) => ParticleSpawner.Spawn("sticker_effect", on);

    private void ShapeLoad(TraceShapeData shape, Node paths)
    {
        title.txtID = "txt_" + shape.ShapeName;
        string picture = $"shape-{shape.ShapeId}";
        BackGround.Picture = World.Pictures.Get($"Textures/Shapes/Pattern/{World.Random.Next(1, 5)}/{picture}");
        Road.Picture = World.Pictures.Get($"Textures/Shapes/Shape/{picture}");
        ShapeCover.Picture = World.Pictures.Get($"Textures/Shapes/ShapeCaps/{picture}");
        Shadow.Picture = World.Pictures.Get($"Textures/Shapes/Bed/{picture}");
        Body.Picture = World.Pictures.Get($"Textures/MatchObj/OrignalImage/{shape.ShapeName}");
        Face.Of = "objects/action/Face_" + shape.ShapeName;
        lines = [.. paths.AllBelow<TracingPath>().Select((path, number) => TracingLine.Lay(ShapeImage, number, path.Dense()))];
        paths.Destroy();
        Graphic.Prepare(Node);
    }

    private void TracingSpineAnimation(string guide)
    {
        DragObjectEnd = Template.Create($"Prefabs/GameplayPrefab/SpineCharacter/{guide}End", Dots)!;
        DragObjectStart = Template.Create($"Prefabs/GameplayPrefab/SpineCharacter/{guide}Clone", Dots)!.Get<BeeSpineAnimation>()!;
        DragObjectStart.Node.LocalPosition = Line.Dots[0].LocalPosition;
    }

    /// <summary>White dots, an arrow and the goal appear one after another, and a hand shows the way. A quick child may be on it already.</summary>
    public IEnumerator<Wait> setDots()
    {
        for (int i = 2; i < Line.Dots.Count - 1; i++)
        {
            if (i < Line.LetterIndex || !PlaceDot(i)) continue;
            AudioManager.Play(dotpresent);
            yield return 0.035f;
        }
        PlaceGoal();
        Sparkle(DragObjectEnd);
        IsOpen = true;
        int reached = Line.LetterIndex;
        yield return 0.2f;
        if (Line.LetterIndex == reached) HandAnimation();
    }

    // Every other point has a dot; the one in the middle an arrow.
    private bool PlaceDot(int i)
    {
        int middle = Line.Dots.Count / 2;
        if (i % 2 == 1 && i != middle) return false;
        var (before, here) = (Line.Dots[i - 1].LocalPosition, Line.Dots[i].LocalPosition);
        var dot = Template.Create(i == middle ? "Prefabs/GameplayPrefab/target_End" : "Prefabs/GameplayPrefab/Dot", Dots)!;
        dot.Name = i == middle ? "targetend" : $"d_{current}_{i}";
        dot.Index = 0;
        dot.LocalPosition = here;
        if (i == middle) dot.Turn = MathF.Atan2(here.Y - before.Y, here.X - before.X) * 180 / MathF.PI + 90;
        whiteDots.Add(dot);
        return true;
    }

    private void PlaceGoal()
    {
        DragObjectEnd.LocalPosition = Line.Dots[^1].LocalPosition;
        DragObjectEnd.Active = true;
        DragObjectEnd.Scale = default;
        DragObjectEnd.ScaleTo(0.9f, 0.4f).Ease(Ease.OutBack);
        DragObjectStart.Look(Line.Dots[0], DragObjectEnd);
    }

    private void HandAnimation()
    {
        Vector2[] way = [.. Line.Dots.Select(dot => dot.LocalPosition)];
        HideHand();
        Point(0);
        HandObj.Active = true;
        Tween.Value(0, 1, 3, Point).On(HandObj).Ease(Ease.Linear).Loop();

        // It comes softly where the line begins, and goes where it ends.
        void Point(float part) => (HandObj.LocalPosition, HandObj.Alpha) = (Curve.At(way, part), Math.Min(1, 10 * Math.Min(part, 1 - part)));
    }

    private void HideHand()
    {
        World.Tweens.Stop(HandObj);
        HandObj.Active = false;
    }

    /// <summary>Whether a finger is at a dot: so many world units away to each side at most.</summary>
    public bool IsAt(Node dot, Vector2 screen, float worldUnits)
    {
        var way = Node.Parent!.FromScreen(screen) - Node.Parent.FromScreen(dot.ScreenPosition);
        float most = worldUnits * Canvas.WorldUnit + 0.01f;
        return MathF.Abs(way.X) <= most && MathF.Abs(way.Y) <= most;
    }

    /// <summary>The guide is at the next dot of the line, and the road shows its pattern up to there. Tells how many white dots went.</summary>
    public int TakeNext()
    {
        var dot = Line.Next!;
        Reveal(Line, Line.LetterIndex, 1);
        Line.TakeNext();
        IsOpen = !Line.IsDone;
        // No green is left where brushes didn't reach.
        if (Line.IsDone && IsLastLine) Road.Node.FadeTo(0, 0.3f);
        DragObjectStart.JumpTo(dot);
        HideHand();
        return whiteDots.RemoveAll(white => IsAt(white, dot.ScreenPosition, ClearingBox) && Vanish(white));
    }

    private static bool Vanish(Node white)
    {
        white.ScaleTo(0, 0.15f).Ease(Ease.InBack).WhenDone(white.Destroy);
        return true;
    }

    private void Reveal(TracingLine line, int first, int count)
    {
        for (int i = first; i < first + count; i++) Road.Paint(line.Dots[Math.Max(i - 1, 0)].ScreenPosition, line.Dots[i].ScreenPosition);
    }

    public void GoToNextLine()
    {
        current++;
        foreach (var dot in whiteDots) Vanish(dot);
        whiteDots.Clear();
        DragObjectStart.JumpTo(Line.Dots[0], 0.2f);
        IsOpen = true;
    }

    /// <summary>The line is as it was before the child began, at once.</summary>
    public void setDots1()
    {
        Line.Renew();
        Road.Renew();
        foreach (var done in lines.Take(current)) Reveal(done, 0, done.Dots.Count);
        foreach (var dot in whiteDots) dot.Destroy();
        whiteDots.Clear();
        for (int i = 2; i < Line.Dots.Count - 1; i++) PlaceDot(i);
        DragObjectStart.Stay();
        DragObjectStart.JumpTo(Line.Dots[0]);
        PlaceGoal();
        HandAnimation();
    }

    /// <summary>The shape comes to life and dances.</summary>
    public void Dance()
    {
        Body.Node.Active = Face.Node.Active = true;
        Face.Show("Dance");
        ShapeParent.Play("start");
        Shadow.Node.Play("ShadowAnimation");
    }
}
