using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The open album with its places. The newest sticker sparkles.</summary>
public sealed class StickerAlbum : Component
{
    /// <summary>So many of the newest are shown, so that there is always room for one more.</summary>
    private const int Shown = 13;

    private const int InFront = 8;

    [Part("ParentObject/*")] private Node[] places = [];
    private Node shine = Node.Nothing;

    /// <summary>Shows what the child has won, in the places that it chose.</summary>
    public void ShowWon()
    {
        foreach (var (number, place) in Collection.Stickers.Reverse().Take(Shown))
        {
            if (Array.Find(places, each => each.Name == place && IsFree(each)) is not { } free) continue;
            Sticker.Create(number, free);
            if (!shine.Alive()) Shine(free);
        }
    }

    /// <summary>The nearest place without a sticker.</summary>
    public Node? FreePlace(Vector2 to) => places.Where(IsFree).MinBy(place => Vector2.Distance(place.ScreenPosition, to));

    /// <summary>It gets there in front of everything, and sparkles as it lands.</summary>
    public void Stick(Sticker sticker, Node place, float seconds)
    {
        var node = sticker.Node;
        node.SetParent(place, keepScreenPlace: true);
        node.Order = InFront;
        sticker.Button.Interactable = false;
        node.MoveXTo(0, seconds).Ease(Ease.Linear);
        node.MoveYTo(0, seconds).Ease(Ease.OutBack);
        node.ScaleTo(1, seconds).WhenDone(() =>
        {
            node.Order = null;
            node.PunchScale(new Vector2(0.4f), 0.8f);
            ParticleSpawner.Spawn("toy_back_effect_New", place);
            Shine(place);
        });
    }

    private static bool IsFree(Node place) => place.GetBelow<Sticker>() == null;

    private void Shine(Node place)
    {
        if (shine.Alive()) ParticleSpawner.ParticlePool.Despawn(shine);
        shine = ParticleSpawner.Spawn("sticker_shine", place);
    }
}
