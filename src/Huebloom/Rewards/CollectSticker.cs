using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The child's sticker album. From the strip below, the child carries one more sticker to it; it keeps the place that it was given,
/// and the Next button comes.
/// </summary>
public sealed class CollectSticker : Component, IDragBoard
{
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
        strip.Node.Play("BoardUP");
        yield return 0.78f;
        yield return strip.RollIn();
        if (help.IsDue && !isPlaced && strip.First is { } sticker) help.Carry(sticker.Image, Board.Node, on: HandParent);
    }

    private void OnNextButtonClicked() => Turn(1);

    private void OnPrevButtonClicked() => Turn(-1);

    private void Turn(int pages)
    {
        if (!InputController.canInput || drag.IsBusy) return;
        help.Hide();
        InputController.Instance.LockFor(0.5f);
        AudioManager.Instance.PlayButtonClickSound();
        strip.Turn(pages);
    }

    public Node? OnTouchStart(Node touched)
    {
        if (isPlaced || touched.Get<Sticker>() == null) return null;
        help.Done();
        return touched;
    }

    public bool OnDragObjectEnd(Node held)
    {
        if (drag.Over<StickerAlbum>() == null || Board.FreePlace(held.ScreenPosition) is not { } place)
        {
            InputController.Instance.DisableInputForDelay(0.7f);
            return false;
        }
        isPlaced = true;
        Board.Stick(held.Get<Sticker>()!, place);
        AudioManager.Instance.PlayClip(DropRightSound, 0, SoundType.sfx);
        GamePlay_Lion.Instance?.StickeCollect();
        UserDataManager.Instance.AddStickersIntoXml(place.Name, 0, 0, held.Name);
        Run(Finish());
        return true;
    }

    private IEnumerator<Wait> Finish()
    {
        strip.Node.Play("BoardDOWN");
        yield return 1.2f;
        ScreenManager.Instance.ShowNext();
    }
}
