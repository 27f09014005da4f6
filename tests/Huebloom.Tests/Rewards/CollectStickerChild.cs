using Huebloom.Drive;

namespace Huebloom.Tests.Rewards;

/// <summary>Puts one of the stickers that it sees on the strip into the album.</summary>
internal sealed class CollectStickerChild : Child<CollectSticker>
{
    public override Gesture? Next()
    {
        var strip = Game.Node.Below("StickerBottomScroll")!;
        return Seen<Sticker>().FirstOrDefault(sticker => sticker.Node.IsIn(strip) && strip.Contains(sticker.Node.Centre)) is { } sticker
            ? Gesture.Carry(sticker, Seen<StickerAlbum>().First())
            : null;
    }
}
