using Huebloom.Engine;

namespace Huebloom;

/// <summary>The balloons that there are: seven colours, or nine shapes that come in them. It says which of them a level asks for, and what is in it.</summary>
public sealed class BalloonKinds
{
    private static readonly string[] ColorNameList = ["Green", "Yellow", "Blue", "Orange", "Red", "Pink", "Brown"];

    // With the things of each shape that come out of its balloon.
    private static readonly Dictionary<string, string[]> shapes = new()
    {
        ["Semicircle"] = ["4", "1", "3"],
        ["Square"] = ["2", "3", "7"],
        ["Heart"] = ["5", "3", "2"],
        ["Circle"] = ["11", "1", "5"],
        ["Crescent"] = ["4", "5", "6"],
        ["Pentagon"] = ["1", "2", "3"],
        ["Triangle"] = ["6", "5", "9"],
        ["Hexagon"] = ["1", "2", "3"],
        ["Oval"] = ["3", "6", "7"],
    };

    private readonly Bag<string> unusedColors;
    private readonly Bag<string>? unusedShapes;
    private readonly Dictionary<string, Bag<string>> unusedThings = shapes.ToDictionary(shape => shape.Key, shape => new Bag<string>(shape.Value));

    public BalloonKinds(bool isColorPopMode)
    {
        bool isWithoutOrange = isColorPopMode && LocaleManager.Instance.currentLocale.IsWithoutOrange;
        unusedColors = new Bag<string>(ColorNameList.Where(colour => colour != "Orange" || !isWithoutOrange));
        if (!isColorPopMode) unusedShapes = new Bag<string>(shapes.Keys);
    }

    /// <summary>The balloon of this level.</summary>
    public BalloonLook Asked { get; private set; } = new(ColorNameList[0]);

    public void selectColor() => Asked = new BalloonLook(unusedColors.Draw(), unusedShapes?.Draw());

    /// <summary>Any balloon. Those of the shape that is asked for are all in one colour.</summary>
    public BalloonLook Any()
    {
        var any = new BalloonLook(ColorNameList.Pick(), unusedShapes == null ? null : shapes.Keys.ToList().Pick());
        return any.Name == Asked.Name ? Asked : any;
    }

    /// <summary>What comes out of the balloon of this level: a blot of its colour, or a thing of its shape.</summary>
    public Picture? Surprise() => World.Current.Pictures.Get(Asked.Shape == null
        ? $"Textures/Mode-4/Splash Images/{Asked.Colour}-{World.Current.Random.Next(1, 5)}"
        : $"Textures/Mode2/{Asked.Shape}/{unusedThings[Asked.Shape].Draw()}");
}
