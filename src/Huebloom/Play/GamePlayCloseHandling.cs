using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// The frame of every game: the slider that leads home when a child pulls its handle to the end, so that no stray tap ends a game,
/// and the Next button. Whoever only taps on the handle is shown for a while where it leads.
/// </summary>
public sealed class GamePlayCloseHandling : Component, IAppEvents
{
    private const string HandAnim = "HandAnim";
    private const float End = 0.95f, BelowScreen = -610, SecondsToLook = 3;

    /// <summary>The slider is held (true) or was let go.</summary>
    public static readonly SharedEvent<bool> allowLetterColoringInput = new();

    [Part] public Node NextButton = null!;
    [Part("BlackBackGround")] public Node BlackBackground = null!;
    [Part("Slider/HandImage")] public Node HandObj = null!;
    [Part("Slider")] private Slider slidermenu = null!;
    [Part("Slider/Background")] private Node track = null!;
    [Part("Slider/CloseTargetImage")] private Node endMark = null!;

    /// <summary>Says where the handle leads while the track is not seen.</summary>
    [Part("Handle/Home")] private Node homeMark = null!;

    /// <summary>A board comes.</summary>
    [Part] public Clip? NextBoardSound;

    private Vector2 handPlace;

    /// <summary>From the press of the slider until it is let go or has led home.</summary>
    public bool isCloseClicked { get; private set; }

    protected override void OnCreate()
    {
        handPlace = HandObj.Position;
        NextButton.Active = false;
    }

    /// <summary>The slider is away while a board comes and goes.</summary>
    public void ShowSlider(bool shown) => slidermenu.Node.Active = shown;

    /// <summary>The board is done: the Next button comes up from below, and can be pressed whatever the game has locked.</summary>
    public void ShowNext(float height = 45, float seconds = 0.45f)
    {
        InputController.Instance.EndLock();
        World.Tweens.Stop(NextButton);
        NextButton.Active = true;
        NextButton.MoveYTo(height, seconds).Ease(Ease.Linear).Snap().WhenDone(() =>
        {
            ExplicitKeyboardNavigation.InFront?.Offer(NextButton.Get<Button>());
            NextButton.Get<Animator>()?.Play("NextHighlight");
        });
    }

    public void HideNext()
    {
        World.Tweens.Stop(NextButton);
        NextButton.LocalMoveYTo(BelowScreen, 0.2f).Ease(Ease.Linear).Snap().WhenDone(() => NextButton.Active = false);
    }

    private void OnNextPressed() => Node.GetAbove<PlayScreen>()?.OnNext();

    // The slider is pressed: the hand shows the way until the child pulls.
    private void OnPointerEnter()
    {
        // A flat hand presses it once.
        if (!InputController.canInput || isCloseClicked) return;
        allowLetterColoringInput.Raise(true);
        AudioManager.Instance.PlayButtonClickSound();
        ConstantData.isClosePressed.Value = isCloseClicked = true;
        CancelCall(nameof(Rest));
        HideHand();
        ShowTrack(true);
        ShowHand(true);
        HandObj.ScreenMoveXTo(endMark.ScreenPosition.X, 1.5f).Loop().Named(HandAnim);
    }

    private void OnDragBegin() => HideHand();

    private void OnDRagingEnd() => Rest();

    private void OnPointerExit()
    {
        allowLetterColoringInput.Raise(false);
        if (!StackManager.Instance.IsCloseUsingSlider) InputController.Instance.LockFor(0.5f);
        if (HandObj.Active) LetLook();
        else Rest();
    }

    // It was only tapped: the way home stays to be seen, and the game goes on.
    private void LetLook()
    {
        ConstantData.isClosePressed.Value = isCloseClicked = BlackBackground.Active = track.TakesTouches = false;
        CallAnew(Rest, SecondsToLook);
    }

    private void OnCloseSlider(float value)
    {
        if (!InputController.canInput) return;
        if (value > 0 && !isCloseClicked) ShowTrackForKeys();
        if (value < End) return;
        InputController.Instance.DisableInputForDelay(1);
        StackManager.Instance.IsCloseUsingSlider = true;
        StackManager.Instance.OnBackButtonPressed(true);
        isCloseClicked = false;
        BlackBackground.Active = false;
    }

    void IAppEvents.Paused(bool paused) => Rest();

    private void Rest()
    {
        CancelCall(nameof(Rest));
        HideHand();
        slidermenu.Value = 0;
        ShowTrack(false);
        ConstantData.isClosePressed.Value = isCloseClicked = false;
    }

    // The arrow keys pull it too; left alone it goes back.
    private void ShowTrackForKeys()
    {
        ShowTrack(true);
        CallAnew(Rest, 2);
    }

    private void ShowTrack(bool held)
    {
        track.Active = track.TakesTouches = endMark.Active = BlackBackground.Active = held;
        homeMark.Active = !held;
    }

    private void HideHand()
    {
        World.Tweens.Stop(HandObj, HandAnim);
        ShowHand(false);
        HandObj.Position = handPlace;
    }

    // One hand at a time: the game's own gives way, with what it carries.
    private void ShowHand(bool shown)
    {
        HandObj.Active = shown;
        var picture = HandObj.Get<Image>()!.Picture;
        foreach (var hand in Node.Parent!.AllBelow<Image>().Where(image => image.Picture == picture && image.Node != HandObj))
            foreach (var part in (hand.Node.GetAbove<CarryingHand>()?.Node ?? hand.Node).AllBelow<Graphic>()) part.Enabled = !shown;
    }
}
