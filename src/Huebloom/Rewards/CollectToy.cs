/*
 * Shows one present and opens it at a touch, or after a short wait. OnStart draws the toy while
 * input is off; StartAnimation lets the box land, turns input on and starts the wait. The touch
 * and the timer meet in OpenGiftBox, where the shared flag isGiftBoxPressed lets the first one
 * through. Reveal then plays the show and asks for the next screen.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A single present. The child opens it, or it opens by itself: a new toy jumps out, and Dabbet skates by.</summary>
public sealed class CollectToy : Component, IAppEvents
{
    /// <summary>Whoever has more than these may get a toy for the second time.</summary>
    private const int FewEnough = 22;

    /// <summary>These are in it, from the first one on.</summary>
    private const int LastToy = 24;

    /// <summary>
    /// The first wait begins when the child is allowed to touch; the second replaces it when the
    /// app is paused or its focus changes.
    /// </summary>
    private const float Patience = 1.8f, PatienceAfterReturn = 0.5f;

    [Part] private GiftBox GiftBox = null!;
    [Part] private GiftToy ToyObj = null!;
    [Part] private Node HeaderParent = null!;
    [Part] private Node HandParent = null!;
    [Part("RewardRabbit")] private RabbitStickerAndGift rabbit = null!;
    [Part] public Clip? TapGift, GiftBoxOpen, AudianceCheers;

    protected override void OnStart()
    {
        BgmusicChange.instance?.ToyStickerBgMusic();
        InputController.Instance.DisableInput();
        // Has to come before Keep, which stores the number that is drawn here.
        ToyObj.Draw(1, LastToy, FewEnough);
        Run(StartAnimation());
    }

    /// <summary>
    /// The flag lives outside this component. If it stayed set, the next present would return from
    /// OpenGiftBox at once and stay shut.
    /// </summary>
    protected override void OnDisable() => ConstantData.isGiftBoxPressed.Value = false;

    private IEnumerator<Wait> StartAnimation()
    {
        yield return 0.3f;
        GamePlay_Lion.Instance?.IdleForSTICKERandGIFT();
        GiftBox.Come();
        yield return GiftBox.Landed;
        HeaderParent.Play("Come");
        yield return 0.5f;
        HandParent.Active = true;
        yield return 0.4f;
        InputController.Instance.EnableInput();
        // Started after input is on, so the child has the full 1.8 seconds to be first.
        CallLater(OpenGiftBox, Patience);
    }

    private void OnGiftBoxClick()
    {
        if (InputController.canInput) OpenGiftBox();
    }

    private void OpenGiftBox()
    {
        // Touch and timer can both arrive; the later one ends here, so the toy is kept once and
        // Reveal runs once.
        if (ConstantData.isGiftBoxPressed) return;
        ConstantData.isGiftBoxPressed.Value = true;
        CancelCall(nameof(OpenGiftBox));
        AudioManager.Play(TapGift);
        HandParent.Active = false;
        HeaderParent.Play("Leave");
        // Stored before the box opens, so the child owns the toy even if the screen is left during
        // the show.
        ToyObj.Keep();
        ToyObj.Node.SetParent(GiftBox.Holder);
        rabbit.Run(rabbit.RabbitWithSketing());
        Run(Reveal());
    }

    private IEnumerator<Wait> Reveal()
    {
        // Goes on when the box reports that its lid is up, so the sound and the toy follow the
        // animation and not a fixed time.
        yield return GiftBox.Open();
        AudioManager.Play(GiftBoxOpen);
        Narrator.Say("Wow");
        ParticleSpawner.Spawn("balloon", Node);
        ParticleSpawner.Spawn("balloon-test", Node).Y = -400;
        yield return 0.15f;
        ToyObj.JumpOut();
        GamePlay_Lion.Instance?.GiftCollect();
        yield return 0.4f;
        AudioManager.Play(AudianceCheers);
        yield return 0.1f;
        var rays = ParticleSpawner.Spawn("gift_back_rays", GiftBox.Node);
        (rays.Y, rays.Index) = (240, 0);
        yield return 3.9f;
        ScreenManager.Instance.ShowNext();
    }

    /// <summary>
    /// The argument isn't looked at: going away sets the short wait just as coming back does.
    /// </summary>
    void IAppEvents.Paused(bool paused) => WaitAnew();

    void IAppEvents.Focused(bool focused) => WaitAnew();

    // Whoever was away sees how it opens.
    private void WaitAnew()
    {
        // Nothing happens before the timer was started or after the box was opened. If 1.5 of the
        // 1.8 seconds were left, the box now opens after 0.5.
        if (IsCallPending(nameof(OpenGiftBox))) CallAnew(OpenGiftBox, PatienceAfterReturn);
    }
}
