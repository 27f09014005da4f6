using Huebloom.Engine;

namespace Huebloom;

/// <summary>Shows how the thing that Pipkin wishes for is carried into his trolley: a hand does it again and again.</summary>
public sealed class ShopHint : Component
{
    private const float SecondsOfQuiet = 15, SecondsOfShowing = 3.3f, Reach = 260;

    [Part("hand_click")] private CarryingHand hand = null!;

    /// <summary>The shelves stand still for it.</summary>
    public bool IsShowing { get; private set; }

    private SuperMarketMode Game => Node.GetAbove<SuperMarketMode>()!;

    /// <summary>Comes when nobody has touched anything for a while.</summary>
    public void ShowLater(float? after = null)
    {
        Hide();
        if (ConstantData.IsShowHintEverytime) RunAnew(Show(after ?? SecondsOfQuiet), nameof(Show));
    }

    public void Hide()
    {
        StopTask(nameof(Show));
        hand.Node.Active = IsShowing = false;
    }

    private IEnumerator<Wait> Show(float after)
    {
        yield return after;
        while (true)
        {
            yield return Until(() => Game.CanTake && Wished() != null);
            hand.Node.Active = IsShowing = true;
            hand.Show(Wished()!.Picture, Game.Node.GetBelow<DropZoneSuperMarket>()!.Node);
            yield return SecondsOfShowing;
            hand.Node.Active = IsShowing = false;
            yield return 3;
        }
    }

    private ShopItem? Wished() => Game.Node.AllBelow<ShopItem>().FirstOrDefault(item =>
        item.Value == Game.Wish && item.Node.GetAbove<DropZoneSuperMarket>() == null && Math.Abs(item.Node.Parent!.X) < Reach);
}
