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

    /// <summary>How many things stand on each plank, from the upper one on. It is the same on all pages.</summary>
    public int[] Across = [];

    /// <summary>How much room a plank has for its things, and how far it is to the next one.</summary>
    public Vector2 Plank;

    /// <summary>The width and height of a thing.</summary>
    public float Thing = 100;

    [Part(".")] private PagedList list = null!;
    [Part("Dividers")] private Node dividers = null!;

    protected abstract IReadOnlyList<(int Number, string Place)> Won { get; }

    protected abstract int Count { get; }

    protected abstract string Pictures { get; }

    protected override void OnStart()
    {
        PutUpDividers();
        int[] won = [.. Won.Reverse().Select(thing => thing.Number).Distinct()];
        int[] inOrder = [.. won, .. Enumerable.Range(1, Count).Except(won)];
        foreach (var (number, place) in inOrder.Zip(Places())) ShelfThing.Create(number, $"{Pictures}/{number}", won.Contains(number), place, Thing, list.Content!);
        list.Content!.Get<AnimHandlerToy>()!.PopIn(Across.Sum());
    }

    private IEnumerable<Vector2> Places()
    {
        foreach (float page in Pages)
            for (int plank = 0; plank < Planks; plank++)
                for (int i = 0; i < Across[plank]; i++)
                    yield return new Vector2(page + Room(plank) * (i - (Across[plank] - 1) / 2f), Height(plank));
    }

    // Each thing has a compartment of its own.
    private void PutUpDividers()
    {
        for (int plank = 0; plank < Planks; plank++)
            for (int i = 1; i < Across[plank]; i++)
                Template.Create("Showcase/Divider", dividers)!.Position = new Vector2(Room(plank) * (i - Across[plank] / 2f), Height(plank));
    }

    private float Room(int plank) => Plank.X / Across[plank];

    private float Height(int plank) => (1 - plank) * Plank.Y;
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
