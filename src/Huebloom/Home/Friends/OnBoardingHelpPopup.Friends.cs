using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// Who comes up beside the pages: the children's friends on the first one, their parents on the second.
public sealed partial class OnBoardingHelpPopup
{
    [Part] private OnboardingCharacters Pipkin = null!;
    [Part] private OnboardingCharacters Dabbet = null!;
    [Part("Father_Hi_Pose")] private Skeleton Father = null!;
    [Part("Mom")] private Skeleton Mother = null!;
    [Part("Ribbon")] private Animator RibbonAnimator = null!;
    [Part] private Node ConfettiMiddle = null!;

    private bool doOnce = true;

    // The first time they stand there already.
    private void AnimatePipkinDabbetFunction()
    {
        var (from, seconds) = doOnce ? (-150, 0) : (-500, 0.5f);
        Rise(Pipkin.Node, new Vector2(-420, -150), from, seconds).WhenDone(Pipkin.AnimationSequence);
        Rise(Dabbet.Node, new Vector2(420, -150), from, seconds).WhenDone(Dabbet.AnimationSequence);
        if (!doOnce) return;
        doOnce = false;
        RibbonAnimator.Enabled = true;
        if (!IsSecondPageAvailable) CallLater(EnableClose, 4);
    }

    private void AnimateFatherMotherFunction()
    {
        Rise(Father.Node, new Vector2(455, -130), -600, 0.5f).WhenDone(() => Father.Player.Set("Hi_Anim", loop: true));
        Rise(Mother.Node, new Vector2(-400, -110), -600, 0.5f).WhenDone(() => Mother.Player.Set("Hi_Anim", loop: true));
        CancelCall(nameof(Reset));
        CallLater(Reset, 3);
    }

    private static Tween Rise(Node friend, Vector2 to, float from, float seconds)
    {
        var place = friend.Parent ?? friend;
        place.Position = to with { Y = from };
        return place.MoveYTo(to.Y, seconds);
    }

    // The parents have waved enough.
    private void Reset()
    {
        Father.Player.Set("Idle", loop: true);
        Mother.Player.Set("Idle", loop: true);
    }

    // Nobody is there twice: those at home wait until the popup has gone.
    private static void ShowHome(bool isShown) => MainScreen.Present?.mainmenu_SafeAreaCanvasGroup.FadeTo(isShown ? 1 : 0, 0.35f);

    private void EnableClose() => closeButtonIcon.Active = true;

    private void EndWelcome()
    {
        ConfettiMiddle.Destroy();
        RibbonAnimator.Enabled = false;
    }
}
