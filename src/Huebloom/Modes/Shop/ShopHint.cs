using Huebloom.Engine;

namespace Huebloom;

/// <summary>Shows how the thing that Pipkin wishes for is carried into his trolley: a hand does it, with a shadow of the thing.</summary>
public sealed class ShopHint : Component
{
    private const float SecondsOfQuiet = 15, Reach = 260;

    [Part("hand")] private Node hand = null!;
    [Part] private Image Ghost = null!;

    /// <summary>The shelves stand still for it.</summary>
    public bool IsShowing { get; private set; }

    private SuperMarketMode Game => Node.GetAbove<SuperMarketMode>()!;

    /// <summary>Comes when nobody has touched anything for a while.</summary>
    public void ShowLater(float? after = null)
    {
        Hide();
        RunAnew(Show(after ?? SecondsOfQuiet), nameof(Show));
    }

    public void Hide()
    {
        StopTask(nameof(Show));
        World.Tweens.Stop(hand);
        hand.Active = IsShowing = false;
    }

    private IEnumerator<Wait> Show(float after)
    {
        yield return after;
        while (true)
        {
            yield return Until(() => Game.CanTake && Wished() != null);
            IsShowing = true;
            yield return Run(Carry(Wished()!));
            IsShowing = false;
            yield return 3;
        }
    }

    private ShopItem? Wished() => Game.Node.AllBelow<ShopItem>().FirstOrDefault(item => item.Value == Game.Wish && item.Node.Parent!.Get<DropZoneSuperMarket>() == null && Math.Abs(item.Node.Parent!.X) < Reach);

    private IEnumerator<Wait> Carry(ShopItem item)
    {
        Ghost.Picture = item.Seen;
        hand.ScreenPosition = item.Node.ScreenPosition;
        hand.Alpha = 0;
        hand.Active = true;
        yield return hand.FadeTo(1, 0.3f);
        yield return hand.ScreenMoveTo(Game.Node.GetBelow<DropZoneSuperMarket>()!.Node.Centre, 1.8f);
        yield return hand.FadeTo(0, 0.4f);
        hand.Active = false;
    }
}
