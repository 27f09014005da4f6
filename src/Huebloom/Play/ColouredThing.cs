using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>A thing in one of the colours that children learn, such as a red kite. Its picture's name tells both: Kite_Red_U.</summary>
/// <param name="Thing">The name of its drawing.</param>
/// <param name="Colour">At once the name of the narrator's clip and of the text.</param>
public sealed record ColouredThing(string Thing, string Colour)
{
    private const string Folder = "Textures/Mode-5/Upper Images";

    private static readonly string[] colours = ["Yellow", "Purple", "Red", "Orange", "Brown", "Blue", "Green", "Pink"];

    /// <summary>The colours in which things are shown to a child of the language that is played in.</summary>
    public static IReadOnlyList<string> Colours =>
        LocaleManager.Instance.currentLocale.IsWithoutOrange ? [.. colours.Where(colour => colour != "Orange")] : colours;

    public Picture? Picture => World.Current.Pictures.Get($"{Folder}/{Thing}_{Colour}_U");

    /// <summary>For lines, drops and whatever else belongs to it.</summary>
    public SKColor Ink => World.Current.Pictures.ColourOf($"things/{Colour}");

    /// <summary>The narrator's clip that names the thing.</summary>
    public string Clip => Thing is "Shirt" or "Tshirt" ? "TShirt" : Thing;

    /// <summary>The text that names the thing.</summary>
    public string TextId => Thing is "Shirt" or "Tshirt" ? "txt_T-Shirt" : $"txt_{Thing}";

    /// <summary>What a picture shows; none when it is no thing in a colour.</summary>
    public static ColouredThing? In(Picture? picture) => picture?.Name.Split('_') is [var thing, var colour, "U"] ? new ColouredThing(thing, colour) : null;
}
