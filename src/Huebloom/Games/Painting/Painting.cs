using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A picture to paint: a thing in its colour.</summary>
/// <param name="Colour">At once the id of the colour's text and the narrator's word for it.</param>
/// <param name="Text">The id of the title.</param>
/// <param name="Clip">The narrator's word for the thing.</param>
public sealed record Painting(string Colour, string Thing, string Text, string Clip)
{
    private const string NextColour = "Color";
    private const int Orange = 4, Purple = 5;

    private static readonly Shared<Painting[][]> all = new(Read);

    public static IEnumerable<Painting> All => all.Value.SelectMany(colour => colour);

    public Picture? Picture => World.Current.Pictures.Get($"Textures/Mode-4/{Colour}/{Thing}");

    /// <summary>What lies over it until it is brushed away.</summary>
    public Picture? Blank => World.Current.Pictures.Get($"Textures/Mode-4/Blank/{Thing}");

    /// <summary>The colours take turns, and each child goes on where it left off. Some languages leave one out.</summary>
    public static Painting Next()
    {
        var colours = all.Value;
        int colour = UserDataManager.GetPrefsValueInt(NextColour);
        if (colour < 0 || colour >= colours.Length) colour = 0;
        var language = LocaleManager.Instance.currentLocale;
        if (colour == Orange && language.IsWithoutOrange || colour == Purple && language.Is("IN")) colour++;
        GoOnWith(colour + 1);
        return colours[colour].Pick();
    }

    /// <summary>A child who paints for the first time gets the first one, again and again until it has finished it.</summary>
    public static Painting First => all.Value[0][0];

    public static void GoOnWith(int colour) => UserDataManager.Instance.SetPrefsValue(NextColour, $"{colour % all.Value.Length}");

    private static Painting[][] Read() =>
    [
        .. from colour in XMLParser.ParseXML("DataFiles/Paintings")?.Root?.Elements("colour") ?? []
           select colour.Elements("thing").Select(thing => Of((string)colour.Attribute("name")!, thing)).ToArray(),
    ];

    private static Painting Of(string colour, XElement thing)
    {
        string name = (string)thing.Attribute("name")!;
        return new Painting(colour, name, $"txt_{(string?)thing.Attribute("text") ?? name}", (string?)thing.Attribute("clip") ?? name);
    }
}
