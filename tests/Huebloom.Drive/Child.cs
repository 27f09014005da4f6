using Huebloom.Engine;

namespace Huebloom.Drive;

/// <summary>What a child knows of one screen. There is one for every game, beside its tests.</summary>
public abstract class Child
{
    private static readonly Type[] kinds = [.. typeof(Child).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Child)) && !type.IsAbstract)];

    /// <summary>For choices, such as which game to play.</summary>
    protected Random Random { get; private set; } = null!;

    /// <summary>What the child does now. None: there is nothing to do yet, and it looks on.</summary>
    public abstract Gesture? Next();

    /// <summary>For games without a Next button: something that is another one after each level, such as the colour that is asked for.</summary>
    public virtual object? Level => null;

    /// <summary>True when this is the screen that the child knows. It plays there from now on.</summary>
    internal abstract bool IsAt(Component screen);

    internal static Child[] All(Random random)
    {
        var all = Array.ConvertAll(kinds, kind => (Child)Activator.CreateInstance(kind)!);
        foreach (var child in all) child.Random = random;
        return all;
    }

    /// <summary>There is a child who can play the game.</summary>
    public static bool IsKnown(HomeGame game) =>
        XMLParser.ParseXML("Prefabs/UIscreens/" + game.Screen)?.Root?.Elements().Any(part => kinds.Any(kind => kind.BaseType!.GenericTypeArguments[0].Name == part.Name.LocalName)) == true;
}

/// <summary>Tells how a child plays a game: what belongs where. It looks at the game as a child does, and never changes it.</summary>
public abstract class Child<TGame> : Child where TGame : Component
{
    protected TGame Game { get; private set; } = null!;

    /// <summary>All things of a kind that can be seen in the game, in the order of its objects. What has not come into the picture yet is not among them.</summary>
    protected IEnumerable<T> Seen<T>() where T : Component => Game.Node.AllBelow<T>(hiddenToo: false).Where(thing => World.Current.Root.Contains(thing.Node.Centre));

    internal override bool IsAt(Component screen)
    {
        if (screen is not TGame game) return false;
        Game = game;
        return true;
    }
}
