using Huebloom.Engine;

namespace Huebloom;

/// <summary>The trolley: what is laid into it stays there until the next department.</summary>
public sealed class DropZoneSuperMarket : Component
{
    /// <summary>Nobody takes a thing from its shelf by moving it less than this.</summary>
    private const float Carried = 90;

    [Part] private Node[] Places = [];
    [Part] private Node Around = null!;

    /// <summary>It lies on the edge, or on the heap of those that are in already.</summary>
    public bool IsTouchedBy(ShopItem item) => item.Node.Position.Length() > Carried && Around.Contains(item.Node.Centre);

    /// <summary>Takes the thing into the first free place.</summary>
    public void Take(ShopItem item)
    {
        var place = Places.First(place => place.Children.Count == 0);
        item.Node.SetParent(place, keepScreenPlace: true);
        item.Node.Get<Shape>()?.Enabled = false;
        item.Node.ScaleTo(0.62f, 0.4f);
        item.Node.MoveTo(default, 0.2f).Ease(Ease.Linear);
        item.Node.TurnTo(World.Random.Next(5, 20), 0.2f);
    }

    public void Empty()
    {
        foreach (var place in Places)
            foreach (var item in place.Children.ToArray())
                item.Destroy();
    }
}
