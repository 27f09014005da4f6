using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Shelves with a place for everything there is of a kind. What the child has won stands first, the newest in front; the rest waits behind it
/// in pale grey.
/// </summary>
public abstract class Shelf : Component
{
    private const int Planks = 3;

    /// <summary>Where the middle of each page lies in the row of all pages.</summary>
    public float[] Pages = [];

    /// <summary>How many things stand on each plank, from the upper one of the first page on; after the last number it begins anew.</summary>
    public int[] Across = [];

    /// <summary>From one thing to the next, and from plank to plank.</summary>
    public Vector2 Gap;

    /// <summary>The width and height of a thing.</summary>
    public float Thing = 100;

    [Part(".")] private PagedList list = null!;

    protected abstract IReadOnlyList<(int Number, string Place)> Won { get; }

    protected abstract int Count { get; }

    protected abstract string Pictures { get; }

    protected override void OnStart()
    {
        int[] won = [.. Won.Reverse().Select(thing => thing.Number).Distinct()];
        int[] inOrder = [.. won, .. Enumerable.Range(1, Count).Except(won)];
        foreach (var (number, place) in inOrder.Zip(Places())) ShelfThing.Create(number, $"{Pictures}/{number}", won.Contains(number), place, Thing, list.Content!);
        list.Content!.Get<AnimHandlerToy>()!.PopIn();
    }

    private IEnumerable<Vector2> Places()
    {
        for (int plank = 0; plank < Pages.Length * Planks; plank++)
        {
            int across = Across[plank % Across.Length];
            for (int i = 0; i < across; i++)
                yield return new Vector2(Pages[plank / Planks] + (i - (across - 1) / 2f) * Gap.X, (1 - plank % Planks) * Gap.Y);
        }
    }
}

public sealed class GiftToysShowcase : Shelf
{
    protected override IReadOnlyList<(int Number, string Place)> Won => Collection.Toys;

    protected override int Count => Collection.ToyCount;

    protected override string Pictures => "Textures/Toys";
}

public sealed class StickerShowcase : Shelf
{
    protected override IReadOnlyList<(int Number, string Place)> Won => Collection.Stickers;

    protected override int Count => Collection.StickerCount;

    protected override string Pictures => "Textures/Stickers";
}

public sealed class StampShowcase : Shelf
{
    protected override IReadOnlyList<(int Number, string Place)> Won => Collection.Stamps;

    protected override int Count => Collection.StampCount;

    protected override string Pictures => "Textures/StampPicture";
}
