/*
 * Runs a balloon popping game from Pipkin's entrance to the closing of the screen. OnStart colours
 * the balloons and starts StartAnimation, which borrows Pipkin, sets the timer for PopRest and
 * shows the balloons one by one. Touches and the timer both pop through RightBalloonPop, whose
 * count starts Finish with the last balloon. Finish gives Pipkin back before it closes the screen.
 */
using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin stands among twelve balloons, and the child pops them. When it stops, the others pop by themselves, and the game goes on.</summary>
public sealed class PipkinBalloonPopScreen : Component
{
    private const float Patience = 10;
    private static readonly Vector2 BelowScreen = new(0, -500);
    private static readonly string[] Colours = ["Red", "Orange", "Yellow", "Green", "Blue", "Purple", "Pink", "Turquoise"];

    /// <summary>With these of its balloons the child makes Pipkin look up.</summary>
    private static readonly int[] Surprising = [4, 10];

    [Part("BalloonParent/*")] private ShapeBalloon[] balloons = [];
    [Part("Main-Board")] private Node place = null!;
    [Part] private Node Bubble = null!;
    [Part("Bubble/Ball")] private Node ball = null!;
    [Part] public Clip[] lstPopSounds = [];
    private PipkinLoan? loan;
    private int popSoundCounter, popedBalloonsCount;

    protected override void OnStart()
    {
        BgmusicChange.instance?.StopBackgroundForFunActivities();
        InputController.Instance.EnableInput();
        // The colours start over after the eighth: index 8 gives 8 % 8 = 0, Red again.
        for (int i = 0; i < balloons.Length; i++) balloons[i].Colour = Colours[i % Colours.Length];
        Run(StartAnimation());
    }

    private IEnumerator<Wait> StartAnimation()
    {
        GamePlay_Lion.Instance?.DanceReverse();
        yield return 0.4f;
        yield return GamePlay_Lion.Instance?.SideStepOut(0) ?? Wait.Frame;
        loan = MainScreen_Pipkin.Instance.Lend(place, _PipkinState.BalloonPop);
        loan.Pipkin.Node.MoveFrom(BelowScreen, 0.3f).Ease(Ease.OutBack);
        loan.Pipkin.Play("Intro/Pk_Woow_Pop_Bubble");
        Bubble.Active = true;
        // Set before the balloons appear, so the first wait is 11 seconds instead of 10.
        CallLater(PopRest, Patience + 1);
        yield return 0.5f;
        balloons.Shuffle();
        foreach (var balloon in balloons)
        {
            balloon.Node.Active = true;
            yield return 0.1f;
        }
    }

    // The bubble bursts on Pipkin's paw.
    private void PlayDefaultBalloonSound()
    {
        AudioManager.Play(lstPopSounds[popSoundCounter]);
        ParticleSpawner.Spawn("sticker_effect", ball);
    }

    private void OnBalloonTouched(ShapeBalloon balloon)
    {
        if (!RightBalloonPop(balloon)) return;
        // The count already includes this balloon, so 4 means the fourth pop.
        if (Surprising.Contains(popedBalloonsCount) && loan is { Gone: false }) loan.Pipkin.Play("Intro/Pk_Look_Bubble");
        // A pop by touch starts the 10 seconds over, but only while the call is still waiting:
        // once PopRest has run, touches don't bring a second round.
        if (IsCallPending(nameof(PopRest))) CallAnew(PopRest, Patience);
    }

    private bool RightBalloonPop(ShapeBalloon balloon)
    {
        // A balloon that is gone or not yet shown stops here uncounted, so the count reaches the
        // length just once and Finish runs once.
        if (!balloon.Pop()) return false;
        AudioManager.Play(lstPopSounds[popSoundCounter]);
        popSoundCounter = (popSoundCounter + 1) % lstPopSounds.Length;
        if (++popedBalloonsCount == balloons.Length) Run(Finish());
        return true;
    }

    private void PopRest() => Run(PopOneByOne());

    private IEnumerator<Wait> PopOneByOne()
    {
        foreach (var balloon in balloons)
        {
            yield return 0.2f;
            RightBalloonPop(balloon);
        }
    }

    private IEnumerator<Wait> Finish()
    {
        CancelCall(nameof(PopRest));
        GamePlay_Lion.Instance?.SideStepIn(0);
        yield return Node.FadeTo(0, 0.5f);
        loan?.GiveBack();
        ScreenManager.Instance.OnCloseButtonPressed();
    }
}
