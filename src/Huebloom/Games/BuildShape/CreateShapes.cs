using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Build the shape: an empty outline with its parts beside it. The child carries each part to its place; then the shape is named and turns
/// into a thing, such as a circle into a ball. One shape follows the other, and every child goes on where it was.
/// </summary>
public sealed partial class CreateShapes : PlayMode
{
    private const string Panel = "Prefabs/GameplayPrefab/BuildShape/MainPanel";

    /// <summary>Where the child's file keeps the last shape it has built.</summary>
    private const string ShapeNumber = "ShapeNumber";

    private int shapeNum;
    private bool IsGameLoadFirst = true;

    private ShapeBoard Board { get; set; } = null!;

    public override string[] Question => ["Let's make the shapes", Board.ShapeName];

    private static int ShapeCount => ShapeDataScripatable.All.TraceShapeData.Count;

    protected override IEnumerator<Wait> FirstBoard()
    {
        int built = UserDataManager.GetPrefsValueInt(ShapeNumber);
        shapeNum = built > 0 && built < ShapeCount ? built + 1 : 1;
        return base.FirstBoard();
    }

    protected override void NewBoard()
    {
        Board = MakeBoard<ShapeBoard>(Panel);
        Board.Become(ShapeDataScripatable.All.Find(shapeNum)!.ShapeName);
        MatchedCount = 0;
    }

    /// <summary>The shape appears, and the child may begin while it is still being told about it.</summary>
    protected override IEnumerator<Wait> LoadData()
    {
        Lion.ShowingAlphabats(0.7f);
        yield return 0.5f;
        Board.Appear();
        Run(Introduce());
        yield return 0.8f;
    }

    private IEnumerator<Wait> Introduce()
    {
        yield return 0.5f;
        yield return IsGameLoadFirst ? Narrator.Say(Question) : Narrator.Say(Board.ShapeName);
        IsGameLoadFirst = false;
        yield return 0.78f;
        if (Help.IsDue) ShowHand();
        HintAfter(5, Hint);
    }

    /// <summary>A hand carries the first part to its place, until the child has done it once.</summary>
    private void ShowHand()
    {
        drag.Hint = Help.Carry(Board.Parts[0].Picture, Board.PlacesFor(Board.Parts[0]).First().Node, on: Board.MainBoard);
        drag.Hint?.Order = 9;
    }

    // A part wants to go, and the places where it belongs light up.
    private void Hint()
    {
        ShapePart[] waiting = [.. Board.Parts.Where(part => !part.IsPlaced)];
        if (waiting.Length == 0 || Help.IsDue) return;
        var part = waiting.Pick();
        part.AnimalShake();
        foreach (var place in Board.PlacesFor(part)) place.Light();
    }

    protected override void LevelCounted()
    {
        shapeNum = shapeNum % ShapeCount + 1;
        UserDataManager.Instance.SetPrefsValue(ShapeNumber, $"{shapeNum - 1}");
    }
}
