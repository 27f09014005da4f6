using Huebloom.Engine;

namespace Huebloom;

/// <summary>Something from the shop: on a shelf, in the hand or in the trolley.</summary>
public sealed class ShopItem : Component
{
    [Part(".")] private Animator body = null!;
    [Part] public Image Picture = null!;

    /// <summary>Its name, as it is spoken: "Apple", "Toy 2".</summary>
    public string Value { get; private set; } = "";

    public void Become(string value)
    {
        Value = value;
        Picture.Picture = ShopGoods.PictureOf(value);
    }

    public void Do(string move) => body.Play(move);
}
