using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Every drawing, and every picture that a recipe makes: as large as the room allows, and as small as children see most things.</summary>
public sealed class PictureRoom : GalleryRoom
{
    [Part] private Image Large = null!;
    [Part] private Image Small = null!;

    public override IEnumerable<string> Things => World.Pictures.Paths.Distinct(StringComparer.OrdinalIgnoreCase);

    public override Picture? PictureOf(string thing) => World.Pictures.Get(thing);

    public override string Show(string thing)
    {
        if (World.Pictures.Get(thing) is not { } picture) return "";
        foreach (var image in new[] { Large, Small })
        {
            image.Picture = picture;
            var room = image.Node.Parent!.Size;
            image.Node.Size = new Vector2(picture.Width, picture.Height) * Math.Min(room.X / picture.Width, room.Y / picture.Height);
        }
        return $"{thing}   {picture.Width:0} x {picture.Height:0}";
    }
}
