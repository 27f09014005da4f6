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

    private void AnimatePipkinDabbetFunction()
    {
        if (!doOnce)
        {
            Rise(Pipkin.Node, -500).WhenDone(Pipkin.AnimationSequence);
            Rise(Dabbet.Node, -500).WhenDone(Dabbet.AnimationSequence);
            return;
        }
        // The first time they stand there already.
        doOnce = false;
        Pipkin.AnimationSequence();
        Dabbet.AnimationSequence();
        RibbonAnimator.Enabled = true;
        if (!IsSecondPageAvailable) CallLater(EnableClose, 4);
    }

    private void AnimateFatherMotherFunction()
    {
        Rise(Father.Node, -600).WhenDone(() => Father.Player.Set("Hi_Anim", loop: true));
        Rise(Mother.Node, -600).WhenDone(() => Mother.Player.Set("Hi_Anim", loop: true));
        CallAnew(Reset, 3);
    }

    private static Tween Rise(Node friend, float from)
    {
        var place = friend.Parent ?? friend;
        return place.MoveFrom(place.Position with { Y = from }, 0.5f);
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
