/*
 * Create builds a sticker from a template, with one number for both its node's name and its
 * picture; when submitted, it offers itself to the CollectSticker above it, if there is one.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A sticker, named by its number.</summary>
public sealed class Sticker : Component, ISubmit
{
    [Part] public Image Image = null!;

    /// <summary>For keys: fingers carry it.</summary>
    [Part(".")] public Button Button = null!;

    void ISubmit.Submitted() => Node.GetAbove<CollectSticker>()?.Choose(this);

    public static Sticker Create(int number, Node parent)
    {
        var sticker = Template.Create("Rewards/Sticker", parent)!.Get<Sticker>()!;
        sticker.Node.Name = $"{number}";
        sticker.Image.Picture = World.Pictures.Get($"Textures/Stickers/{number}");
        return sticker;
    }
}
