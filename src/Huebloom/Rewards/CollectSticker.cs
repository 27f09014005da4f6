/*
 * Lets the child put one sticker into the album and then moves on to the next screen. OnStart
 * fills the album and the strip and runs the opening. A finger goes through OnTouchStart and
 * OnDragObjectEnd, the keys go through Choose, and both end in Place, which records the sticker
 * and runs Finish. Place sets isPlaced, which is not set back here; the ways in and the hint look
 * at it, so that a second sticker isn't taken.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The child's sticker album. From the strip below, the child carries one more sticker to it; it keeps the place that it was given,
/// and the Next button comes. A sticker that is only tapped hops there by itself.
/// </summary>
public sealed class CollectSticker : Component, IDragBoard
{
    private const float Snap = 0.12f, Hop = 0.45f, UntilHelp = 3, UntilAsked = 12;

    [Part] private StickerAlbum Board = null!;
    [Part("Bottom-Board")] private StickerStrip strip = null!;
    [Part("RewardRabbit")] private RabbitStickerAndGift rabbit = null!;
    [Part] private Node HandParent = null!;
    [Part(".")] private FingerDrag drag = null!;
    [Part] public Clip? DropRightSound;
    private readonly FirstTime help = new("stickerHint");
    private bool isPlaced;

    protected override void OnStart()
    {
        InputController.Instance.EnableInput();
        BgmusicChange.instance?.ToyStickerBgMusic();
        Board.ShowWon();
        strip.Offer();
        CallRepeatedly(RabbitStickerBoard, 0.1f, 15);
        Run(StartAnimation());
    }

    private void RabbitStickerBoard() => rabbit.RunAnew(rabbit.StickerCollectRabit(), nameof(RabbitStickerBoard));

    private IEnumerator<Wait> StartAnimation()
    {
        GamePlay_Lion.Instance?.IdleForSTICKERandGIFT();
        yield return 0.5f;
        GamePlay_Lion.Instance?.ShowingAlphabats(0.15f);
        yield return 0.2f;
        Narrator.Say("Pick a sticker");
        CallRepeatedly(AskAgain, UntilAsked, UntilAsked);
        ScreenManager.Instance.OpenWayHome();
        strip.Node.Play("BoardUP");
        yield return 0.78f;
        yield return strip.RollIn();
        // Input has been on since OnStart, so a sticker may already be placed while the strip
        // rolls in. Then there is nothing left to select or to show.
        if (isPlaced) yield break;
        ExplicitKeyboardNavigation.InFront?.BeginWith(strip.First?.Button);
        ShowHelp();
    }

    private void AskAgain() => Narrator.Remind("Pick a sticker");

    private void ShowHelp()
    {
        // If one of these holds, no later try is arranged from here; the next HideHelp does that.
        if (!help.IsDue || isPlaced || drag.IsBusy || strip.First is not { } sticker) return;
        help.Carry(sticker.Image, Board.FreePlace(sticker.Node.ScreenPosition)!, on: HandParent);
    }

    // It comes again until the child has placed a sticker.
    private void HideHelp()
    {
        // Whatever the child does pushes the hint back by three seconds. Once a sticker is placed,
        // the call may still come, but ShowHelp gives up at isPlaced.
        help.Hide();
        CallAnew(ShowHelp, UntilHelp);
    }

    private void OnNextButtonClicked() => Turn(1);

    private void OnPrevButtonClicked() => Turn(-1);

    private void Turn(int pages)
    {
        // A page must not turn under a held sticker. While one is held, Press isn't even asked.
        if (drag.IsBusy || !InputController.Press()) return;
        HideHelp();
        strip.Turn(pages);
    }

    public Node? OnTouchStart(Node touched)
    {
        if (isPlaced || touched.Get<Sticker>() == null) return null;
        HideHelp();
        return touched;
    }

    public bool OnDragObjectEnd(Node held)
    {
        HideHelp();
        // The free place is looked up from the point where the sticker was let go, before it is
        // known whether the sticker stays.
        var (sticker, place) = (held.Get<Sticker>()!, Board.FreePlace(held.ScreenPosition)!);
        if (!drag.IsTap && drag.Over<StickerAlbum>() == null)
        {
            // Dropped beside the album: false refuses the sticker, and input rests for 0.7
            // seconds.
            InputController.Instance.DisableInputForDelay(0.7f);
            return false;
        }
        Place(sticker, place, drag.IsTap ? Hop : Snap);
        return true;
    }

    public void OnDragCancelled(Node held) => HideHelp();

    /// <summary>The child has chosen it with keys.</summary>
    public void Choose(Sticker sticker)
    {
        // Keys don't pass through OnTouchStart, so its check for isPlaced is needed here too, as
        // well as one for a drag that is under way.
        if (isPlaced || drag.IsBusy || !InputController.canInput) return;
        HideHelp();
        Place(sticker, Board.FreePlace(sticker.Node.ScreenPosition)!, Hop);
    }

    private void Place(Sticker sticker, Node place, float seconds)
    {
        // Comes first, so that a hint that is still due finds it set.
        isPlaced = true;
        CancelCall(nameof(AskAgain));
        help.Done();
        Board.Stick(sticker, place, seconds);
        // The sound falls on the last 0.12 seconds of the way: at once for a dropped sticker (0.12
        // - 0.12), after 0.33 seconds for one that hops (0.45 - 0.12).
        AudioManager.Play(DropRightSound, seconds - Snap);
        GamePlay_Lion.Instance?.StickeCollect();
        // Recorded before Finish begins, so the win doesn't depend on the closing animation being
        // played to its end.
        UserDataManager.Instance.AddStickersIntoXml(place.Name, 0, 0, sticker.Node.Name);
        Run(Finish());
    }

    private IEnumerator<Wait> Finish()
    {
        strip.Node.Play("BoardDOWN");
        yield return 1.2f;
        ScreenManager.Instance.ShowNext();
    }
}
