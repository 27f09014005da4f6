namespace Huebloom;

/// <summary>
/// Chooses what each level asks for from DataFiles/CarTargets.xml, and what the others on the road are: each comes once before any comes again.
/// </summary>
public sealed class TargetGenerator
{
    private readonly CarRacingTarget[] all = [.. Read()];
    private Bag<CarRacingTarget>? lstWrongTargets;

    public CarRacingTarget currentTarget { get; private set; } = null!;

    /// <summary>Half of the levels ask for a shape, half for a colour.</summary>
    public CarRacingTarget GenerateTargetForLevel()
    {
        bool isShapeMode = ConstantData.GetRandomBoolean();
        CarRacingTarget[] possible = [.. all.Where(target => target.IsShape == isShapeMode)];
        currentTarget = possible.Pick();
        lstWrongTargets = possible.Length > 1 ? new Bag<CarRacingTarget>(possible.Where(target => target != currentTarget)) : null;
        return currentTarget;
    }

    /// <summary>Something else of the same kind; none where there is only one.</summary>
    public CarRacingTarget? NextWrongTarget() => lstWrongTargets?.Draw();

    private static IEnumerable<CarRacingTarget> Read() =>
        from target in XMLParser.ParseXML("DataFiles/CarTargets")?.Root?.Elements() ?? []
        let name = (string)target.Attribute("name")!
        where name != "Orange" || !LocaleManager.Instance.currentLocale.IsWithoutOrange
        select new CarRacingTarget(name, target.Name.LocalName == "shape") { Alike = ((string?)target.Attribute("alike"))?.Split(' ') ?? [] };
}
