/*
 * Plays a hiding game with boxes that ends when Pipkin is found. StartAnimation brings the boxes
 * in and runs ShuffleGiftBoxes, which settles who will be found, turns input on and starts the
 * timers. A touch or Autoclick leads to Open, which stops the timers, turns input off and runs
 * FindDabbet or FindPipkin. FindDabbet goes back to the shuffle; FindPipkin closes the screen.
 * userTouchCount and DoCallDabbet carry the state from one round to the next and let Dabbet appear
 * once at most.
 */
using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Pipkin hides in one of three boxes, and they are shuffled. The first box that the child touches may hold Dabbet, who shakes her head;
/// he is in the next one. A box that opens by itself always holds him.
/// </summary>
public sealed class FindPipkinGiftScreen : Component
{
    private const float Patience = 10, Swaps = 5;

    [Part("AllBoxParent/*")] private GiftBox[] boxes = [];
    [Part] private Node hand_clickParent = null!;
    [Part] private Skeleton Rabbit = null!;
    [Part] public Clip? Gift_Entry, Gift_Shake, Gift_Shake_Haha_1, Box_Tap, Box_Close, Box_Close_All, Gift_ShuffleSound, IntroVocalSounds;
    [Part] public Clip? Gift_OpenDabbett, Dabbett_NoNo, Gift_OpenPipkin, Cheering, Lion_Surprise;
    private readonly FirstTime hint = new("GiftHint", ofComputer: true);
    private int userTouchCount;
    /// <summary>
    /// Nobody sits in a particular box. This says who comes out of whichever box is opened, so the
    /// shuffle has no influence on the result.
    /// </summary>
    private bool DoCallDabbet;

    protected override void OnStart()
    {
        BgmusicChange.instance?.StopBackgroundForFunActivities();
        InputController.Instance.DisableInput();
        Run(StartAnimation());
    }

    private IEnumerator<Wait> StartAnimation()
    {
        GamePlay_Lion.Instance?.DanceReverse();
        yield return 1;
        GamePlay_Lion.Instance?.SideStepOut(0);
        yield return 0.9f;
        foreach (var box in boxes)
        {
            box.Come();
            yield return box.Landed;
            AudioManager.Play(Gift_Entry);
            yield return 0.5f;
        }
        // The spoken introduction is for English; in other languages a pause of 1.5 seconds stands
        // in its place.
        if (LocaleManager.IsEnglish) yield return Narrator.Say(IntroVocalSounds);
        else yield return 1.5f;
        yield return Run(ShuffleGiftBoxes());
    }

    /// <summary>Two boxes at a time change places, one in front of the other. Then the child may choose.</summary>
    private IEnumerator<Wait> ShuffleGiftBoxes()
    {
        AudioManager.Play(Gift_ShuffleSound);
        for (int swap = 0; swap < Swaps; swap++)
        {
            // Shuffling the array moves nothing on the screen. It picks the two boxes that change
            // places next, so the index of a box says nothing about where it stands.
            boxes.Shuffle();
            // Both calls read the positions before either box has moved, so each gets the other's
            // old place. They take equally long, so waiting for the second is enough.
            Pass(boxes[0], boxes[1], front: true);
            yield return Pass(boxes[1], boxes[0], front: false);
        }
        // Drawn while nobody has touched a box yet. After Dabbet the count is 1, the flag stays as
        // it was, and the next touch clears it.
        if (userTouchCount == 0) DoCallDabbet = World.Random.Next(2) == 0;
        InputController.Instance.EnableInput();
        if (hint.Once()) ShowHint();
        CallAnew(Autoclick, Patience);
        // Half of the patience: a box shakes after 5 seconds, and one opens by itself after 10.
        CallAnew(ShakeOnIdle, Patience / 2);
    }

    // Somebody giggles in there.
    private void ShakeOnIdle()
    {
        boxes[World.Random.Next(boxes.Length)].Node.Play("Shake");
        AudioManager.Play(Gift_Shake);
        AudioManager.Play(Gift_Shake_Haha_1);
    }

    private static Tween Pass(GiftBox box, GiftBox other, bool front)
    {
        // Start and goal are fixed here, because the other box moves at the same time and its X
        // would change during the tween.
        var (node, from, to) = (box.Node, box.Node.X, other.Node.X);
        node.Order = front ? 7 : 6;
        // Halfway the sine is 1. The box in front is then at Y -46 with scale 1.12, the one behind
        // at Y 46 with scale 0.88, which looks like near and far. At both ends the arc is about 0,
        // so they stand in line again at full size.
        float way = front ? -1 : 1;
        return Tween.Value(0, 1, 0.42f, t =>
        {
            float arc = MathF.Sin(t * MathF.PI) * way;
            node.Position = new Vector2(from + (to - from) * t, 46 * arc);
            node.Scale = new Vector2(1 - 0.12f * arc);
        }).On(node).Ease(Ease.InOutQuad).WhenDone(() => node.Order = null);
    }

    private void ShowHint()
    {
        hand_clickParent.Active = true;
        // Runs under its name so that Open can stop it by the same name.
        RunAnew(PointAtBoxes(), nameof(PointAtBoxes));
    }

    private IEnumerator<Wait> PointAtBoxes()
    {
        // Has no end of its own: the hand goes from box to box, and back to the first, until Open
        // stops the task.
        for (int next = 0; ; next = (next + 1) % boxes.Length)
        {
            // The hand and the boxes have different parents, so the place of the box is taken from
            // the screen into the coordinates of the hand's parent.
            hand_clickParent.X = hand_clickParent.Parent!.FromScreen(boxes[next].Node.ScreenPosition).X;
            hand_clickParent.Alpha = 1;
            yield return 1.5f;
            hand_clickParent.Alpha = 0;
            yield return 0.5f;
        }
    }

    // A touch that comes too early changes nothing: the box that opens by itself is still to come.
    private void OnGiftBoxClick(GiftBox box)
    {
        if (!InputController.canInput) return;
        userTouchCount++;
        // From the second touch on it is Pipkin, whatever was drawn.
        if (userTouchCount > 1) DoCallDabbet = false;
        Open(box);
    }

    private void Autoclick()
    {
        // Without a touch the count stays as it is, so the flag has to be cleared here.
        DoCallDabbet = false;
        Open(boxes[World.Random.Next(boxes.Length)]);
    }

    private void Open(GiftBox box)
    {
        // Both timers must go before the box opens, or a second box could open or shake during the
        // scene. Input stays off until the next shuffle is over or Pipkin's scene ends.
        CancelCall(nameof(Autoclick));
        CancelCall(nameof(ShakeOnIdle));
        StopTask(nameof(PointAtBoxes));
        hand_clickParent.Active = false;
        hint.Done();
        InputController.Instance.DisableInput();
        AudioManager.Play(Box_Tap);
        AudioManager.Play(Gift_Shake, 0.15f);
        Run(DoCallDabbet ? FindDabbet(box) : FindPipkin(box));
    }

    private IEnumerator<Wait> FindDabbet(GiftBox box)
    {
        yield return box.Open();
        Celebrate(box);
        AudioManager.Play(Gift_OpenDabbett);
        Rabbit.Node.SetParent(box.Holder);
        Rabbit.Node.Active = true;
        Rabbit.Node.Play("Rise");
        yield return 0.44f;
        Rabbit.Do("R_Saying_No");
        Narrator.Say(Dabbett_NoNo);
        yield return 2.5f;
        yield return Run(Hide(box, Rabbit.Node));
        Rabbit.Node.Active = false;
        yield return 1.2f;
        // Another round with the same count: the next box, touched or not, holds Pipkin.
        yield return Run(ShuffleGiftBoxes());
    }

    private IEnumerator<Wait> FindPipkin(GiftBox box)
    {
        yield return box.Open();
        Celebrate(box);
        AudioManager.Play(Gift_OpenPipkin);
        AudioManager.Play(Cheering);
        var loan = MainScreen_Pipkin.Instance.Lend(box.Holder, _PipkinState.FindPipkinInGift);
        var pipkin = loan.Pipkin;
        pipkin.Play("Intro/Pk_Surprise");
        // He starts at nothing and low in the box, so that the two tweens let him grow and rise
        // out of it together.
        pipkin.Node.Scale = Vector2.Zero;
        pipkin.Node.Y = -100;
        pipkin.Node.ScaleTo(0.9f, 0.3f).Ease(Ease.OutBack);
        pipkin.Node.MoveYTo(-40, 0.3f).Ease(Ease.OutBack);
        yield return 0.3f;
        Narrator.Say(Lion_Surprise);
        yield return 2.7f;
        if (loan.Gone) yield break; // he was called away: this game is being left
        yield return Run(Hide(box, pipkin.Node));
        // Given back after Hide, when he has shrunk to nothing, so he isn't seen leaving the box's
        // holder.
        loan.GiveBack();
        AudioManager.Play(Box_Close_All);
        foreach (var each in boxes) each.Node.Play("Exit");
        yield return 1;
        GamePlay_Lion.Instance?.SideStepIn(0);
        yield return 1;
        // Open turned input off, and no shuffle follows here to turn it on again.
        InputController.Instance.EnableInput();
        ScreenManager.Instance.OnCloseButtonPressed();
    }

    // Whoever is in the box ducks down, and the lid closes.
    private IEnumerator<Wait> Hide(GiftBox box, Node who)
    {
        who.ScaleTo(0, 0.3f).Ease(Ease.InQuad);
        who.MoveYTo(-100, 0.3f).Ease(Ease.InQuad);
        // The lid starts to close 0.1 seconds before the ducking is over, so the two motions
        // overlap.
        yield return 0.2f;
        box.Node.Play("Close");
        AudioManager.Play(Box_Close);
        yield return 0.4f;
    }

    private static void Celebrate(GiftBox box)
    {
        ParticleSpawner.Spawn("gift open confetti", box.Holder);
        ParticleSpawner.Spawn("giftBalloons_particle", box.Holder);
    }
}
