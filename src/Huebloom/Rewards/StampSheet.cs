using Huebloom.Engine;

namespace Huebloom;

/// <summary>A sheet with places for the prints of stamps. The newest print sparkles.</summary>
public sealed class StampSheet : Component
{
    /// <summary>So many of the newest are shown, so that three stamps always find room.</summary>
    private const int Shown = 9;

    [Part("StampParent/*")] private Node[] places = [];
    private Node shine = Node.Nothing;

    public void ShowWon()
    {
        foreach (var (number, name) in Collection.Stamps.Reverse().Take(Shown))
        {
            if (Array.Find(places, place => place.Name == name && IsFree(place)) is not { } place) continue;
            Print(number, place);
            if (!shine.Alive()) Shine(place);
        }
    }

    /// <summary>Any places without a print, if possible not one above another: stamps are high.</summary>
    public Node[] PlacesFor(int stamps)
    {
        Node[] free = [.. places.Where(IsFree)];
        free.Shuffle();
        return [.. free.DistinctBy(place => place.X).Concat(free).Distinct().Take(stamps)];
    }

    public void Print(int number, Node place)
    {
        var print = place.GetBelow<Image>()!;
        print.Picture = World.Pictures.Get($"Textures/StampPicture/{number}");
        print.TakeNaturalSize();
        print.Node.Active = true;
    }

    public void Shine(Node place)
    {
        if (shine.Alive()) ParticleSpawner.ParticlePool.Despawn(shine);
        shine = ParticleSpawner.Spawn("sticker_shine", place);
    }

    private static bool IsFree(Node place) => !place.Children[0].Active;
}
