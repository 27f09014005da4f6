using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Which shape is traced next: one after another, and where the child left off when it comes again;
/// or those that a grown-up has chosen, from the first one at each opening of the game.
/// </summary>
public sealed class TracingOrder
{
    private static readonly Shared<int> shapeNum = new(1);
    private readonly TraceShapeData[] SelectedData = [];
    private int TeachCount;

    public TracingOrder()
    {
        if (UserDataManager.GetPrefsValueInt(TeachMode.ModeKey) != 1) return;
        var names = GameUIController.StringToListConvert(UserDataManager.GetPrefsValueString(TeachMode.ShapesKey), '/');
        SelectedData = [.. names.Select(All.Find).OfType<TraceShapeData>()];
    }

    public TraceShapeData Shape => IsTeachMode ? SelectedData[TeachCount] : All.Find(shapeNum)!;

    private static ShapeDataScripatable All => ShapeDataScripatable.All;

    private bool IsTeachMode => SelectedData.Length > 0;

    public void GoOn()
    {
        if (IsTeachMode) TeachCount = (TeachCount + 1) % SelectedData.Length;
        else shapeNum.Value = shapeNum % All.TraceShapeData.Count + 1;
    }
}
