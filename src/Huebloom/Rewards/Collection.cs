using System.Globalization;
using System.Xml.Linq;

namespace Huebloom;

/// <summary>
/// What the current child has won, oldest first: the number of each thing, and the place on its board. Records that somebody has
/// changed to what doesn't exist are passed over; they stay in the file.
/// </summary>
public static class Collection
{
    public const int ToyCount = 45, StickerCount = 91, StampCount = 37;

    /// <summary>So many of the newest rewards of each kind are kept, doubles too.</summary>
    private const int Kept = 50;

    public static IReadOnlyList<(int Number, string Place)> Toys => Read("Gifts", "Toy", "name", "", ToyCount);

    public static IReadOnlyList<(int Number, string Place)> Stickers => Read("Stickers", "sticker", "name", "parent", StickerCount);

    public static IReadOnlyList<(int Number, string Place)> Stamps => Read("Stamps", "Stamp", "ImageName", "name", StampCount);

    /// <summary>A child who has played for years has won many things several times: the oldest doubles are forgotten, and never the last of a thing.</summary>
    public static void ForgetOldDoubles()
    {
        UserDataManager.ForgetOldDoubles("Gifts", "Toy", "name", Kept);
        UserDataManager.ForgetOldDoubles("Stickers", "sticker", "name", Kept);
        UserDataManager.ForgetOldDoubles("Stamps", "Stamp", "ImageName", Kept);
    }

    private static IReadOnlyList<(int Number, string Place)> Read(string shelf, string kind, string number, string place, int count) =>
        [.. from record in UserDataManager.GetToyArrayData(shelf, kind) ?? []
            let thing = Number(record.Attribute(number)?.Value)
            where thing >= 1 && thing <= count
            select (thing, place == "" ? "" : record.Attribute(place)?.Value ?? "")];

    private static int Number(string? text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
