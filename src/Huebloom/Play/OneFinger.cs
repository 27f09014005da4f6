using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Follows one finger on the board of a game, from its beginning to its end, whatever others do: a <see cref="FingerDrag"/> carries
/// things, a <see cref="FingerStroke"/> draws. A lock of input never ends what has begun, and a finger that came down meanwhile begins
/// when the lock ends. A hand that only rests on the board gives way to one that does something.
/// </summary>
public abstract class OneFinger : Component, IEachFrame
{
    /// <summary>A finger that stays for so long within so little room only rests.</summary>
    private const float RestSeconds = 0.3f, Tremble = 6;

    /// <summary>Fingers that come down so soon after one another are a flat hand, and do one thing.</summary>
    private const float OneHand = 0.1f;

    // What fingers came down on that have had no answer yet, as while touches are locked.
    private readonly Dictionary<Touch, Node> wanted = [];
    [Part("GamePlayClose/Slider", Optional = true)] public Node? slider;
    private Touch? finger;
    private Vector2 rest;
    private double restsSince, begun;

    /// <summary>What shows the child how to play, such as a hand: it is out of the way while the child does it.</summary>
    public Node? Hint
    {
        get;
        set
        {
            field = value;
            ShowHint();
        }
    }

    /// <summary>A finger is at work.</summary>
    public bool IsBusy => finger != null;

    /// <summary>Where the finger is, or has just been lifted; none when there is none or it was taken away.</summary>
    protected Vector2? Place { get; set; }

    protected bool IsResting => World.Clock.Real >= restsSince + RestSeconds;

    /// <summary>Another one may take its place: it only rests where it came down.</summary>
    protected virtual bool GivesWay => IsResting && rest == finger?.Start;

    protected override void OnDisable()
    {
        Interrupt();
        wanted.Clear();
    }

    public void EachFrame()
    {
        if (IsLost) Interrupt();
        var touches = World.Input.Touches;
        for (int i = 0; i < touches.Count; i++)
            if (touches[i] == finger) Follow(finger);
            else if (!touches[i].IsTaken) Watch(touches[i], MayBegin(touches[i]));
    }

    /// <summary>The place of this kind under the finger, or under what it carries; of several the nearest. Also while the finger is just being lifted.</summary>
    public virtual T? Over<T>() where T : class => Place is { } place ? Shape.Nearest<T>(null, place) : null;

    /// <summary>The game ends it while the finger is still down, as a basket does that takes a thing. This finger is followed no further.</summary>
    public void Finish()
    {
        if (!IsBusy) return;
        LetGo();
        Place = null;
    }

    /// <summary>Ends it as if the finger had been taken away: nothing is judged.</summary>
    public void Interrupt()
    {
        if (!IsBusy) return;
        LetGo();
        Place = null;
        Cancelled();
    }

    /// <summary>A finger that does nothing yet. As soon as it may, it begins with what it came down on, or with nothing.</summary>
    protected virtual void Watch(Touch touch, bool mayBegin)
    {
        if (touch.Phase == TouchPhase.Began && !IsSameHand && Shape.Reached(touch.Start) is { } shape) wanted[touch] = shape.Node;
        if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled) wanted.Remove(touch);
        if (mayBegin && wanted.Remove(touch, out var thing) && IsReached(thing, touch.Position)) Begin(touch, thing, touch.Start);
    }

    private bool IsSameHand => IsBusy && World.Clock.Real < begun + OneHand;

    // A finger that has waited may have gone on meanwhile, and something may lie over the thing now.
    private static bool IsReached(Node thing, Vector2 finger) => Shape.Reached(finger)?.Node == thing || Shape.Reached(thing.Centre)?.Node == thing;

    /// <summary>The game lets somebody begin now.</summary>
    protected virtual bool IsOpen => true;

    /// <summary>A finger is on something of the board. False: it has nothing to do here.</summary>
    protected abstract bool Begins(Node touched, Vector2 at);

    protected virtual void Started(Vector2 at) { }

    protected abstract void Moved(Vector2 to);

    /// <summary>However it ends, before anything else is told.</summary>
    protected virtual void Ended() { }

    /// <summary>The child has lifted its finger.</summary>
    protected abstract void Lifted();

    /// <summary>The finger was taken away, as when the window loses its focus or the screen is hidden.</summary>
    protected abstract void Cancelled();

    /// <summary>What the finger works on is not there any more.</summary>
    protected virtual bool IsLost => false;

    // The one place that says whether a touch may begin something on a board. A reward that lies over the game has fingers of its own.
    private bool MayBegin(Touch touch) =>
        touch is { IsDragging: false, Phase: not TouchPhase.Cancelled } && (finger == null || GivesWay && touch.Phase is TouchPhase.Began or TouchPhase.Moved)
        && IsOpen && InputController.canInput && !ConstantData.isClosePressed
        && !(ScreenManager.Instance.SpwnedScreenName is { Gone: false } reward && !Node.IsIn(reward));

    /// <summary>A finger begins with what it has touched at a place, and goes on from there. False: nothing begins.</summary>
    protected bool Begin(Touch touch, Node touched, Vector2 at)
    {
        if (!touched.IsIn(Node) || !Begins(touched, at)) return false;
        if (finger != null) World.Input.Free(finger);
        World.Input.Take(touch);
        Place = at;
        (rest, restsSince) = (touch.Position, World.Clock.Real);
        if (touch.Phase == TouchPhase.Began) begun = restsSince;
        Engage(touch);
        Started(at);
        if (finger == touch && (touch.Position != at || touch.Phase == TouchPhase.Ended)) Follow(touch);
        return true;
    }

    private void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Cancelled)
        {
            Interrupt();
            return;
        }
        Place = touch.Position;
        if (Vector2.Distance(rest, touch.Position) > Tremble) (rest, restsSince) = (touch.Position, World.Clock.Real);
        slider?.TakesTouches = GivesWay;
        if (touch.Position != touch.Start) Moved(touch.Position);
        if (touch.Phase != TouchPhase.Ended || !IsBusy) return;
        LetGo();
        Lifted();
        Place = null;
    }

    private void LetGo()
    {
        World.Input.Free(finger!);
        Engage(null);
        Ended();
    }

    // Pipkin doesn't disturb, and a second finger can't pull the slider that leads home, unless the first one only rests.
    private void Engage(Touch? by)
    {
        finger = by;
        GamePlay_Lion.Instance?.userIntract = IsBusy;
        slider?.TakesTouches = !IsBusy;
        ShowHint(softly: !IsBusy);
    }

    // Softly: when what the child held is back in its place.
    private void ShowHint(bool softly = false)
    {
        if (!Hint.Alive()) return;
        World.Tweens.Stop(Hint, nameof(Hint));
        if (softly) Hint.FadeTo(1, 0.3f).After(0.5f).Named(nameof(Hint));
        else Hint.Alpha = IsBusy ? 0 : 1;
    }
}
