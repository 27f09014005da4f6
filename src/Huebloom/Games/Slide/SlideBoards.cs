using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The four silhouettes above the slide and the lower board with the four shapes that belong there.</summary>
public sealed class SlideBoards : Component
{
    private const float Intro = 2.7f, Edge = 110;

    [Part("Bottom-Board")] private Node BottomBoard = null!;
    [Part] public Clip? ObjIntroSound, Object_Change;

    public SlidePlace[] Places { get; private set; } = [];

    public SlideShape[] Shapes { get; private set; } = [];

    public int PlacedCount => Shapes.Count(shape => shape.IsPlaced);

    public bool IsDone => PlacedCount == Shapes.Length;

    protected override void OnCreate() => (Places, Shapes) = ([.. Node.AllBelow<SlidePlace>()], [.. Node.AllBelow<SlideShape>()]);

    /// <summary>New silhouettes, and the shapes show up one by one. Another friend's shapes wash the last ones away.</summary>
    public IEnumerator<Wait> SetUp(ShapeInfo[] shapes, bool changes)
    {
        yield return 0.1f;
        SetupQuestionBoard(shapes, changes);
        yield return 0.3f;
        SetupAnswerBoard(shapes);
        InputController.Instance.DisableInputForDelay(Intro);
        BottomBoard.Play("MoveUp");
        yield return 0.8f;
        foreach (var shape in Shapes)
        {
            shape.Appear();
            AudioManager.Play(ObjIntroSound);
            yield return 0.07f;
        }
        yield return 1;
    }

    private void SetupQuestionBoard(ShapeInfo[] shapes, bool changes)
    {
        foreach (var toy in Shapes) toy.PutBack();
        shapes.Shuffle();
        foreach (var (place, shape) in Places.Zip(shapes))
        {
            place.Become(shape);
            if (changes) place.Change();
        }
        if (changes) AudioManager.Play(Object_Change);
    }

    private void SetupAnswerBoard(ShapeInfo[] shapes)
    {
        shapes.Shuffle();
        foreach (var (toy, shape) in Shapes.Zip(shapes)) toy.Become(shape);
    }

    /// <summary>The place on which a shape lies with its edge, or none.</summary>
    public SlidePlace? PlaceNear(SlideShape shape) => Places.Where(place => Distance(place, shape) < Edge).MinBy(place => Distance(place, shape));

    private static float Distance(SlidePlace place, SlideShape shape) => Vector2.Distance(place.Node.Centre, shape.Node.Centre);

    public void Lower() => BottomBoard.Play("MoveDown");
}
