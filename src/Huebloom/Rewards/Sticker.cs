using Huebloom.Engine;

namespace Huebloom;

/// <summary>A sticker, named by its number.</summary>
public sealed class Sticker : Component
{
    [Part] public Image Image = null!;

    /// <summary>How often the child has tapped on it instead of carrying it.</summary>
    public int Taps { get; set; }

    public static Sticker Create(int number, Node parent)
    {
        var sticker = Template.Create("Rewards/Sticker", parent)!.Get<Sticker>()!;
        sticker.Node.Name = $"{number}";
        sticker.Image.Picture = World.Pictures.Get($"Textures/Stickers/{number}");
        return sticker;
    }
}
