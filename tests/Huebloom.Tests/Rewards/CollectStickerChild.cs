using Huebloom.Drive;

namespace Huebloom.Tests.Rewards;

/// <summary>Puts the first sticker of the strip into the album.</summary>
internal sealed class CollectStickerChild : Child<CollectSticker>
{
    public override Gesture? Next() =>
        Seen<StickerStrip>().FirstOrDefault() is { } strip && strip.First is { Gone: false } sticker && sticker.Node.IsIn(strip.Node)
            ? Gesture.Carry(sticker, Seen<StickerAlbum>().First())
            : null;
}
