using Huebloom.Engine;

namespace Huebloom;

/// <summary>A sticker, named by its number.</summary>
public sealed class Sticker : Component
{
    [Part("Image")] private Image image = null!;

    public Picture? Picture => image.Picture;

    public static Sticker Create(int number, Node parent)
    {
        var sticker = Template.Create("Rewards/Sticker", parent)!.Get<Sticker>()!;
        sticker.Node.Name = $"{number}";
        sticker.image.Picture = World.Pictures.Get($"Textures/Stickers/{number}");
        return sticker;
    }
}
