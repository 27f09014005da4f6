using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Chooses what each level asks for from DataFiles/CarTargets.xml, and what the others on the road are: each comes once before any comes again.
/// </summary>
public sealed class TargetGenerator
{
    private readonly CarRacingTarget[] all = [.. Read()];
    private readonly List<CarRacingTarget> lstWrongTargets = [];

    public CarRacingTarget currentTarget { get; private set; } = null!;

    private IEnumerable<CarRacingTarget> Others => all.Where(target => target.IsShape == currentTarget.IsShape && target != currentTarget);

    /// <summary>Half of the levels ask for a shape, half for a colour.</summary>
    public CarRacingTarget GenerateTargetForLevel()
    {
        bool isShapeMode = ConstantData.GetRandomBoolean();
        CarRacingTarget[] possible = [.. all.Where(target => target.IsShape == isShapeMode)];
        currentTarget = possible[World.Current.Random.Next(possible.Length)];
        lstWrongTargets.Clear();
        return currentTarget;
    }

    /// <summary>Something else of the same kind; none where there is only one.</summary>
    public CarRacingTarget? NextWrongTarget()
    {
        if (lstWrongTargets.Count == 0)
        {
            lstWrongTargets.AddRange(Others);
            lstWrongTargets.Shuffle();
        }
        if (lstWrongTargets.Count == 0) return null;
        var next = lstWrongTargets[^1];
        lstWrongTargets.RemoveAt(lstWrongTargets.Count - 1);
        return next;
    }

    private static IEnumerable<CarRacingTarget> Read() =>
        from target in XMLParser.ParseXML("DataFiles/CarTargets")?.Root?.Elements() ?? []
        let name = (string)target.Attribute("name")!
        where name != "Orange" || !LocaleManager.Instance.currentLocale.IsWithoutOrange
        select new CarRacingTarget(name, target.Name.LocalName == "shape");
}
