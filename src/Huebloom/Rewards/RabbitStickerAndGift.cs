using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Dabbet on two reward screens: she leans in to see the sticker board, or skates by and throws confetti over a present.</summary>
public sealed class RabbitStickerAndGift : Component
{
    private const float Large = 30, Skating = 28;
    private static readonly Vector2 Left = new(0, 28), Seen = new(112, 28), Away = new(-120, 28), Right = new(900, -50);
    private static readonly Registered<RabbitStickerAndGift> registered = new();

    [Part] public Node Rabbit = null!;
    [Part("Rabbit/Dabbet")] private Skeleton RabbitToySkelaton = null!;

    public static RabbitStickerAndGift? instance => registered.Value;

    protected override void OnCreate() => registered.Register(this);

    protected override void OnStart()
    {
        RabbitToySkelaton.Player.Reached += (_, cue) =>
        {
            if (cue == "Confetti_Start") ThrowConfetti();
            else AudioManager.PlayAgain(World.Clips.For(nameof(RabbitStickerAndGift), cue));
        };
    }

    /// <summary>Leans in from the left edge, has a look, laughs and goes.</summary>
    public IEnumerator<Wait> StickerCollectRabit()
    {
        yield return 2;
        (Rabbit.LocalPosition, Rabbit.Turn, Rabbit.Scale, Rabbit.Order) = (Left, -50, new Vector2(-Large, Large), 2);
        Rabbit.MoveTo(Seen, 0.5f).Ease(Ease.Linear);
        yield return 0.3f;
        Rabbit.Active = true;
        yield return RabbitToySkelaton.Do("Look at the stickers");
        yield return Rabbit.MoveTo(Away, 0.5f).Ease(Ease.Linear);
        Rabbit.Active = false;
    }

    /// <summary>Waits beyond the right edge.</summary>
    public void RabbitForGiftScreen() => (Rabbit.Position, Rabbit.Turn, Rabbit.Scale) = (Right, 0, new Vector2(-Large, Large));

    /// <summary>Skates by from right to left.</summary>
    public IEnumerator<Wait> RabbitWithSketing()
    {
        Rabbit.Active = false;
        yield return 0.5f;
        (Rabbit.Position, Rabbit.Turn, Rabbit.Scale, Rabbit.Order) = (Right, 0, new Vector2(Skating), 6);
        Rabbit.Active = true;
        Rabbit.LocalMoveXTo(-1000, 7.3f);
        RabbitToySkelaton.Do("Skate by");
    }

    private void ThrowConfetti()
    {
        foreach (float side in new[] { 95, -95 })
            if (Template.Create("Prefabs/RabbitSpine/rabbit_throw_confetti", Node) is { } confetti)
                confetti.LocalPosition = new Vector2(side, 120);
    }
}
