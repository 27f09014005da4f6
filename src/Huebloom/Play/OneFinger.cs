using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Follows one finger on the board of a game, from its coming down to its end, whatever others do: a <see cref="FingerDrag"/> carries
/// things, a <see cref="FingerStroke"/> draws. A lock of input stops only the next touch, never one that has begun.
/// </summary>
public abstract class OneFinger : Component, IEachFrame
{
    [Part("GamePlayClose/Slider", Optional = true)] public Node? slider;
    private Touch? finger;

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

    protected override void OnDisable() => Interrupt();

    public void EachFrame()
    {
        if (IsLost) Interrupt();
        var touches = World.Input.Touches;
        for (int i = 0; i < touches.Count; i++)
            if (touches[i] == finger) Follow(finger);
            else if (finger == null && MayBegin(touches[i]) && Shape.Reached(touches[i].Position) is { } shape) Begin(touches[i], shape.Node);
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

    /// <summary>A finger came down on something of the board. False: it has nothing to do here.</summary>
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
        touch is { Phase: TouchPhase.Began, IsTaken: false } && InputController.canInput && !ConstantData.isClosePressed
        && !(ScreenManager.Instance.SpwnedScreenName is { Gone: false } reward && !Node.IsIn(reward));

    private void Begin(Touch touch, Node touched)
    {
        if (!touched.IsIn(Node) || !Begins(touched, touch.Position)) return;
        World.Input.Take(touch);
        Place = touch.Position;
        Engage(touch);
        Started(touch.Position);
    }

    private void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Cancelled)
        {
            Interrupt();
            return;
        }
        Place = touch.Position;
        if (touch.Position != touch.Start) Moved(touch.Position);
        if (touch.Phase != TouchPhase.Ended || !IsBusy) return;
        LetGo();
        Lifted();
        Place = null;
    }

    private void LetGo()
    {
        Engage(null);
        Ended();
    }

    // Pipkin doesn't disturb, and a second finger can't pull the slider that leads home.
    private void Engage(Touch? by)
    {
        finger = by;
        GamePlay_Lion.Instance?.userIntract = IsBusy;
        slider?.TakesTouches = !IsBusy;
        ShowHint();
    }

    private void ShowHint()
    {
        if (Hint.Alive()) Hint.Alpha = IsBusy ? 0 : 1;
    }
}
