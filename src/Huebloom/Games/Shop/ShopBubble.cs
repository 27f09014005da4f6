/*
 * Shows the wish of SuperMarketMode as a picture: Open once per department, Change when the wish
 * changes within it, Close before Pipkin leaves.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The thing that Pipkin thinks of in the shop.</summary>
public sealed class ShopBubble : Component
{
    [Part] private Image Wish = null!;

    public void Open(string value)
    {
        Wish.Picture = ShopGoods.PictureOf(value);
        Node.Active = true;
        Node.Play("ThinkBubble_Open");
    }

    /// <summary>He thinks of something else.</summary>
    public IEnumerator<Wait> Change(string value)
    {
        yield return Wish.Node.ScaleTo(1.15f, 0.16f);
        yield return Wish.Node.ScaleTo(0, 0.16f);
        // Swapped while shrunk to nothing, so the jump is unseen; it then grows past full size and
        // settles at 1.
        Wish.Picture = ShopGoods.PictureOf(value);
        yield return Wish.Node.ScaleTo(1.2f, 0.16f);
        yield return Wish.Node.ScaleTo(1, 0.16f);
    }

    public void Close() => Node.Play("ThinkBubble_Close");
}
