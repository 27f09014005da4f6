using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A board with four things, one of them in another colour, and on every second board a basket below it.</summary>
public sealed class CollectBoard : Component
{
    private const float Between = 200;

    private static readonly string[] ObjectName =
    [
        "Flashlight", "Dart", "Flower", "Stroller", "Icecream", "Bicycle", "Key", "Book", "Pencil", "Shirt", "Sock",
        "BathTub", "Tshirt", "Shoes", "Sharpner", "Toothbrush", "Pant", "Lock", "Pot", "Boat", "Brush", "Bag",
    ];

    [Part("MainBoard")] public Node BoardImage = null!;
    [Part("Img-Title")] private Image ribbon = null!;
    [Part("Title")] private Label title = null!;
    [Part("Basket", Optional = true)] public Basket? Basket;

    public CollectThing[] Things { get; private set; } = [];

    /// <summary>Its place among the things.</summary>
    public int WrongColorPosition { get; private set; }

    public CollectThing Odd => Things[WrongColorPosition];

    /// <summary>Those that the child looks for, as they hang on the board.</summary>
    public IEnumerable<CollectThing> Right => Things.Where(thing => thing != Odd).OrderBy(thing => thing.Place.Index);

    public bool IsDone => Right.All(thing => thing.IsFound);

    protected override void OnCreate() => Things = [.. Node.AllBelow<CollectThing>()];

    /// <summary>Three things in one colour and an odd one, none of them twice.</summary>
    public void Fill(string colour, int oddPlace)
    {
        var names = new Bag<string>(ObjectName);
        var others = new Bag<string>(ColouredThing.Colours.Where(other => other != colour));
        WrongColorPosition = oddPlace;
        ribbon.Picture = World.Pictures.Get("Textures/Title/" + colour);
        foreach (var thing in Things) thing.Become(new ColouredThing(names.Draw(), thing == Odd ? others.Draw() : colour));
    }

    public void Say(string text) => title.setText(text, LocaleManager.Instance.currentLocale);

    /// <summary>The odd one is gone: the others close up.</summary>
    public void CloseUp()
    {
        Odd.Place.Active = false;
        int i = -1;
        foreach (var thing in Right)
        {
            thing.Place.MoveXTo(i++ * Between, 0.5f).Ease(Ease.InOutQuad);
            if (Basket == null) thing.Node.Play("FadeIN");
        }
    }
}
