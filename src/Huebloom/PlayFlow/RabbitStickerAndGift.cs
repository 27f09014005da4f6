/*
 * Runs the rabbit's two shows on one node and one skeleton. The coroutines for the sticker board
 * and for skating set animationState, place her and start a first clip. From there GoOnAfter,
 * called when a clip completes, picks the next step from the state and the ended clip's name.
 * OnStart has to connect the player's events first, or a show stops after its first clip.
 */
using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Dabbet on two reward screens: she leans in to see the sticker board, or skates by and throws confetti over a present.</summary>
public sealed class RabbitStickerAndGift : Component
{
    private enum State { Normal, Sticker, Gift }

    private const int Kicks = 2;
    private const float Large = 38, Skating = 28;
    private static readonly Vector2 Left = new(0, 75), Seen = new(140, 75), Away = new(-120, 75), Right = new(900, -50);
    private static readonly Registered<RabbitStickerAndGift> registered = new();

    [Part] public Node Rabbit = null!;
    [Part("Rabbit/Dabbet")] private Skeleton RabbitToySkelaton = null!;
    [Part] public Clip? GiftConfitteSound;
    [Part] public Clip? GiftHappySound;
    [Part] public Clip? StickerLaughSound;
    /// <summary>
    /// Keeps a clip end of one show from driving the other; in Normal, its first value, GoOnAfter
    /// does nothing.
    /// </summary>
    private State animationState;
    private int skateCount;

    public static RabbitStickerAndGift? instance => registered.Value;

    protected override void OnCreate() => registered.Register(this);

    protected override void OnStart()
    {
        RabbitToySkelaton.Player.Completed += ended => GoOnAfter(ended.Name);
        RabbitToySkelaton.Player.Reached += (_, moment) =>
        {
            if (moment == "Confetti_Start") ThrowConfetti();
        };
    }

    /// <summary>Leans in from the left edge, has a look, laughs and goes.</summary>
    public IEnumerator<Wait> StickerCollectRabit()
    {
        animationState = State.Sticker;
        yield return 2;
        (Rabbit.LocalPosition, Rabbit.Turn, Rabbit.Scale, Rabbit.Order) = (Left, -50, new Vector2(-Large, Large), 2);
        // The move is not waited for: 0.3 s into its 0.5 s she is switched on, so she appears
        // already on her way.
        Rabbit.MoveTo(Seen, 0.5f).Ease(Ease.Linear);
        yield return 0.3f;
        Rabbit.Active = true;
        RabbitToySkelaton.Player.Set("Sticker_Board");
        AudioManager.Instance.PlayClip(StickerLaughSound, 0, SoundType.sfx);
    }

    /// <summary>Waits beyond the right edge.</summary>
    public void RabbitForGiftScreen()
    {
        // A sticker clip that ends after this no longer sends her away.
        animationState = State.Gift;
        (Rabbit.Position, Rabbit.Turn, Rabbit.Scale) = (Right, 0, new Vector2(-Large, Large));
    }

    /// <summary>Skates by from right to left.</summary>
    public IEnumerator<Wait> RabbitWithSketing()
    {
        (animationState, skateCount) = (State.Gift, 0);
        Rabbit.Active = false;
        yield return 0.5f;
        (Rabbit.Position, Rabbit.Turn, Rabbit.Scale, Rabbit.Order) = (Right, 0, new Vector2(Skating), 6);
        Rabbit.Active = true;
        Rabbit.LocalMoveXTo(-1000, 7.3f);
        RabbitToySkelaton.Player.Set("Sketboard_Loop");
    }

    /// <summary>
    /// The gift show by skateCount: the loop ends at 0, she throws; the throw ends, 1, first kick;
    /// that ends, 2, second kick; that ends at 2 and the loop repeats. A loop ending then matches
    /// no case, so she throws once a show.
    /// </summary>
    private void GoOnAfter(string ended)
    {
        switch (animationState, ended)
        {
            case (State.Sticker, "Sticker_Board"):
                Rabbit.MoveTo(Away, 0.5f).Ease(Ease.Linear).WhenDone(() => Rabbit.Active = false);
                break;
            case (State.Gift, "Sketboard_Loop") when skateCount == 0:
                RabbitToySkelaton.Player.Set("Throw_Confetti");
                AudioManager.Instance.PlayClip(GiftConfitteSound, 0.2f, SoundType.sfx);
                AudioManager.Instance.PlayClip(GiftHappySound, 0.6f, SoundType.sfx);
                break;
            case (State.Gift, "Throw_Confetti" or "Sketboard_Kick") when skateCount < Kicks:
                skateCount++;
                RabbitToySkelaton.Player.Set("Sketboard_Kick");
                break;
            case (State.Gift, "Sketboard_Kick"):
                RabbitToySkelaton.Player.Set("Sketboard_Loop", loop: true);
                break;
        }
    }

    private void ThrowConfetti()
    {
        // Both hang on this component's own node, not on Rabbit, so they don't skate along with
        // her.
        foreach (float side in new[] { 95, -95 })
            if (Template.Create("Prefabs/RabbitSpine/rabbit_throw_confetti", Node) is { } confetti)
                confetti.LocalPosition = new Vector2(side, 120);
    }
}
