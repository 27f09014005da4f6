using Huebloom.Engine;

namespace Huebloom;

/// <summary>Shows how the thing that Pipkin wishes for is carried into his trolley: a hand does it again and again.</summary>
public sealed class ShopHint : Component
{
    private const float SecondsOfShowing = 3.3f, Reach = 260;

    [Part("hand_click")] private CarryingHand hand = null!;

    private bool isWanted;

    /// <summary>The shelves stand still for it.</summary>
    public bool IsShowing { get; private set; }

    private SuperMarketMode Game => Node.GetAbove<SuperMarketMode>()!;

    /// <summary>From now on, until the child takes something.</summary>
    public void Show()
    {
        if (isWanted || !Game.CanTake) return;
        isWanted = true;
        Run(ShowAgainAndAgain(), nameof(Show));
    }

    public void Hide()
    {
        StopTask(nameof(Show));
        hand.Node.Active = IsShowing = isWanted = false;
    }

    private IEnumerator<Wait> ShowAgainAndAgain()
    {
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
