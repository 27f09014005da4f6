using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Lets a child carry a friend or a plant through the garden with one finger: at the edges the land goes by, and a quick hand throws.
/// A free toy under a friend pulses, and gets him if he is let go there, wherever the finger holds him.
/// </summary>
public sealed class FingerCarry : OneFinger
{
    private const string Pulsing = "pulses under a friend";
    // A finger that goes no further has only tapped.
    private const float Tremble = 25;

    private const float SideRoom = 64, Highest = 77, Lowest = -320;
    private const float PushesRight = 1.2f * Canvas.WorldUnit, PushesLeft = 1.5f * Canvas.WorldUnit, LandSpeed = 8 * Canvas.WorldUnit;

    // Whose feet are so far below a toy's ground stands on the lawn in front of it.
    private const float InFront = 160;

    private static readonly Vector2 Foot = new(25, 0);

    // While a toy pulses.
    private const float Grows = 1.05f;

    // How many frames a friend slips into the hand, and how much of the way in each.
    private const int Slips = 30;
    private const float Closes = 0.12f;

    // A hand that has moved less than this within so many frames was slow. Not every frame brings news of a finger.
    private const float Slow = 8;
    private const int Look = 4;

    // World units, and world units a second.
    private const float ThrowBegins = 2, TooFast = 10, Fast = 7, TooFastAbove = 4, FastAbove = 3;

    [Part(".")] private BackGroundMoving garden = null!;
    private ICarried? thing;
    private Node touched = Node.Nothing, pulsing = Node.Nothing;
    private Vector2 came, hold, grip, last, swungFrom, rest;
    private float view;
    private long took, since, looked;
    private bool lingers;

    /// <summary>What hangs from the finger, or none.</summary>
    public ICarried? Held { get; private set; }

    protected override bool IsLost => thing is { Node.Gone: true };

    protected override bool GivesWay => Held == null && base.GivesWay;

    protected override bool Begins(Node touched, Vector2 at)
    {
        if (touched.GetAbove<ICarried>() is not { CanBeCarried: true } found) return false;
        (thing, this.touched, came, hold) = (found, touched, at, touched.Centre - at);
        return true;
    }

    protected override void Moved(Vector2 to)
    {
        if (Held == null && Vector2.Distance(came, to) < Tremble) return;
        if (Held == null) PickUp(came + Vector2.Normalize(to - came) * Tremble);
        Carry(to);
        Pulse(Below is { IsactivityFree: true } toy && (lingers || toy.Node == pulsing) ? toy.Node : Node.Nothing);
    }

    // What both of his feet are on. Else what is under the finger, one of his feet or his belly, and of several the toy before whose middle he is.
    private IGardenActivities? Below
    {
        get
        {
            if (Held is not GardenFriend || Place is not { } finger) return null;
            var feet = Thing.ScreenPosition;
            var (left, right) = (ToyAt(feet - Foot), ToyAt(feet + Foot));
            if (left != null && left == right) return left;
            return new[] { ToyAt(finger), left, right, ToyAt((feet + Thing.Centre) / 2) }.OfType<IGardenActivities>()
                .Where(toy => toy.Node.ScreenPosition.Y < feet.Y + InFront).MinBy(toy => Math.Abs(toy.Node.ScreenPosition.X - feet.X));
        }
    }

    private static IGardenActivities? ToyAt(Vector2 place) => Shape.Nearest<IGardenActivities>(null, place);

    private Node Thing => thing!.Node;

    private void PickUp(Vector2 finger)
    {
        (Held, lingers) = (thing, false);
        garden.StopGliding();
        garden.EnableDisbaleScrollHandle(false, this);
        thing!.PickedUp(touched);
        (grip, took) = (Thing.ScreenPosition - finger, World.Clock.Frame);
        BeginSwing();
    }

    private void Carry(Vector2 to)
    {
        FollowSwing();
        SlipIntoHand();
        float side = garden.Hand.Size.X / 2;
        var wanted = garden.Hand.FromScreen(to + grip);
        wanted = Vector2.Clamp(wanted, new(-side + SideRoom, Lowest), new(side - SideRoom, Highest));
        Thing.ScreenPosition = garden.Hand.ToScreen(wanted);
        if (wanted.X >= side - PushesRight) garden.MoveBy(LandSpeed * (float)World.Clock.Delta);
        else if (wanted.X < -side + PushesLeft) garden.MoveBy(-LandSpeed * (float)World.Clock.Delta);
        thing!.Carried();
    }

    // He rode or walked on under the finger before it took him along, or lay askew: where it touched him it holds him.
    private void SlipIntoHand()
    {
        if (World.Clock.Frame > took + Slips) return;
        var hangs = touched.Centre - Thing.ScreenPosition;
        grip = Vector2.Lerp(grip, hold - hangs, Closes);
    }

    // A swing is measured from the last place where the hand was slow.
    private void BeginSwing() => (swungFrom, since, last, looked) = (Thing.ScreenPosition, World.Clock.Frame, Thing.ScreenPosition, World.Clock.Frame);

    private void FollowSwing()
    {
        if (World.Clock.Frame < looked + Look) return;
        bool isSlow = Vector2.Distance(Thing.ScreenPosition, last) < Slow;
        // Toys that the land brings by under a hand at its edge are only passed.
        (lingers, view) = (isSlow && garden.View.From == view, garden.View.From);
        if (isSlow) BeginSwing();
        else (last, looked) = (Thing.ScreenPosition, World.Clock.Frame);
    }

    protected override void Ended() => garden.EnableDisbaleScrollHandle(true, this);

    protected override void Lifted()
    {
        var (held, toy) = (Held, IsFlungUp && Over<IGardenActivities>() == null ? null : Below);
        Forget();
        if (held == null) thing!.Tapped();
        else if (toy is { IsactivityFree: true }) held.DroppedOn(toy);
        else LetGo(held, toy?.Node);
        thing = null;
    }

    protected override void Cancelled()
    {
        var held = Held;
        Forget();
        if (!IsLost) held?.SetDown();
        thing = null;
    }

    private void Forget()
    {
        Pulse(Node.Nothing);
        Held = null;
    }

    private Vector2 Swing => (Thing.ScreenPosition - swungFrom) / Canvas.WorldUnit;

    private float Speed => Swing.Length() / (Math.Max(1, World.Clock.Frame - since) * (float)Clock.FrameTime);

    // He is to fly, whatever stands behind him.
    private bool IsFlungUp => Held != null && Swing.Y > Math.Max(ThrowBegins, 2 * Math.Abs(Swing.X)) && Speed > TooFast;

    private void LetGo(ICarried held, Node? busy)
    {
        if (Swing.Length() <= ThrowBegins)
        {
            held.SetDown(busy);
            return;
        }
        float speed = Speed > TooFast ? Fast : Speed;
        if (speed > TooFastAbove && garden.InLand(Thing.ScreenPosition).Y > garden.Bands[0].Height) speed = FastAbove;
        held.Thrown(Vector2.Normalize(Swing) * speed);
    }

    private void Pulse(Node toy)
    {
        if (toy == pulsing) return;
        if (pulsing.Alive())
        {
            World.Tweens.Stop(pulsing, Pulsing);
            pulsing.ScaleTo(rest, 0.2f).Named(Pulsing).Ease(Ease.Linear);
        }
        pulsing = toy;
        if (toy == Node.Nothing) return;
        // It may still be on its way back from the last time.
        World.Tweens.Stop(toy, Pulsing, complete: true);
        rest = toy.Scale;
        toy.ScaleTo(rest * Grows, 0.3f).Named(Pulsing).Ease(Ease.Linear).Yoyo();
    }
}
