using Huebloom.Drive;

namespace Huebloom.Tests.Games;

/// <summary>Lays into the trolley what Pipkin thinks of.</summary>
internal sealed class ShopChild : Child<SuperMarketMode>
{
    public override object? Level => Game.currentCategory;

    public override Gesture? Next() =>
        Game.CanTake && Seen<ShopItem>().FirstOrDefault(item => item.Value == Game.Wish && item.Node.GetAbove<DropZoneSuperMarket>() == null && IsWhole(item)) is { } wished
            ? Gesture.Carry(wished, Seen<DropZoneSuperMarket>().Single())
            : null;

    // Not half behind the edge of the cabinet.
    private static bool IsWhole(ShopItem item) => Math.Abs(item.Node.Parent!.X) < 330;
}
