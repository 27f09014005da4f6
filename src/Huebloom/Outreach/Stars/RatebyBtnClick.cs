using Huebloom.Engine;

namespace Huebloom;

/// <summary>Asks people who like the game for a word on the page where they found it.</summary>
public sealed class RatebyBtnClick : Popup
{
    private const float LockOfHint = 2, SecondsUntilHand = 1;

    [Part] private Node Hand = null!;

    protected override void OnEnable()
    {
        World.Keys.Set(NativeReview_Manager.IsDue, 0);
        InputController.Instance.DisableInputForDelay(LockOfHint);
        CallLater(PointAtButton, SecondsUntilHand);
    }

    private void PointAtButton() => Hand.Active = true;

    private void RatebtnClick() => Press(() =>
    {
        CloseInvoke();
        StackManager.Instance.OpenRateUS();
    });

    private void OnCloseButtonPressed() => Press(() =>
    {
        if (World.Keys.GetInt(StarForGame.Given) == StarForGame.AllStars) StarForGame.AskAgainLater();
        CloseInvoke();
    }, 0);
}
