using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A shelf that glides by: each place that leaves on one side comes back on the other with something else on it.</summary>
public sealed class ShopingObjectMove : Component, IEachFrame
{
    [Part] private RawImage[] Boards = [];
    [Part] private Node Goods = null!;
    private float moved;

    public bool isLtoR { get; set; }

    /// <summary>Seconds that a place takes from one end to the other.</summary>
    public float objMoveTotalTime { get; set; } = 25;

    /// <summary>The distance of two places.</summary>
    public float Step { get; set; } = 233;

    /// <summary>After how many units the picture of the boards repeats itself.</summary>
    public float Repeats { get; set; } = 1400;

    /// <summary>On its way past the middle a thing comes into sight here, and is no new one any more here.</summary>
    public Vector2 ComingIn { get; set; } = new(-485, -100);

    /// <summary>What the child sees and will see for a good while.</summary>
    public IEnumerable<ShopItem> InSight => Items.Where(item => Way(item) >= ComingIn.X && Way(item) <= ComingIn.Y);

    /// <summary>Still hidden where the shelf comes from, if anything is.</summary>
    public ShopItem? ComesNext => Items.Where(item => Way(item) < ComingIn.X).MaxBy(Way);

    private IEnumerable<ShopItem> Items => Goods.AllBelow<ShopItem>();

    private SuperMarketMode Game => Node.GetAbove<SuperMarketMode>()!;

    private float Length => Goods.Children.Count * Step;

    /// <summary>Full of what this department has.</summary>
    public void Fill()
    {
        for (int i = 0; i < Goods.Children.Count; i++)
        {
            Goods.Children[i].X = (i + 0.5f) * Step - Length / 2;
            Restock(Goods.Children[i]);
        }
    }

    public void EachFrame()
    {
        if (Game.IsHoldingStill) return;
        float way = Length / objMoveTotalTime * (float)World.Clock.Delta * (isLtoR ? 1 : -1);
        moved += way;
        foreach (var board in Boards) board.WindowAt = new Vector2(-moved / Repeats, 0);
        foreach (var place in Goods.Children) Move(place, way);
    }

    // How far it has come, seen from the middle.
    private float Way(ShopItem item) => item.Node.Parent!.X * (isLtoR ? 1 : -1);

    private void Move(Node place, float way)
    {
        place.X += way;
        if (Math.Abs(place.X) <= Length / 2) return;
        place.X -= Math.Sign(way) * Length;
        Restock(place);
    }

    private void Restock(Node place)
    {
        var item = place.GetBelow<ShopItem>() ?? Template.Create("Prefabs/GameplayPrefab/Shop/Item", place)!.Get<ShopItem>()!;
        item.Become(Game.GetObjectImage());
    }
}
