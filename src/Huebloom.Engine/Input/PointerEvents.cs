using System.Numerics;

namespace Huebloom.Engine;

/// <summary>Turns the ways of fingers into enter, press, drag, release, click, drop and leave on the objects below them.</summary>
internal sealed class PointerEvents(World world)
{
    private const float DragDistance = 6;

    /// <summary>A finger that is lifted no further from where it came down has tapped what lay there, also when it slipped off.</summary>
    private const float TapDistance = 45;

    private const double DoubleClickTime = 0.3;
    private readonly List<Touch> touches = [];
    private (Node? Node, double Time, int Count) lastClick;

    public IReadOnlyList<Touch> Touches => touches;

    private bool Locked => world.Input.Locked;

    public void BeginFrame()
    {
        for (int i = touches.Count - 1; i >= 0; i--)
        {
            if (touches[i].CancelledBetweenFrames) touches[i].CancelledBetweenFrames = false;
            else if (touches[i].Phase is TouchPhase.Ended or TouchPhase.Cancelled) touches.RemoveAt(i);
            else (touches[i].Phase, touches[i].Delta, touches[i].Before) = (TouchPhase.Held, Vector2.Zero, touches[i].Position);
        }
        if (!Locked) Answer();
    }

    // Who has put a finger on something while touches were locked, and still holds it there, presses it now.
    private void Answer()
    {
        for (int i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (!touch.Waits) continue;
            touch.Waits = false;
            if (touch is { Phase: TouchPhase.Held, Strayed: false } && Below(touch) == touch.Hit) Engage(touch);
        }
    }

    public void Press(int finger, Vector2 at)
    {
        if (Find(finger) is not null) Cancel(finger);
        var hit = world.Scene.Hit(at);
        var touch = new Touch { Finger = finger, Start = at, Position = at, Before = at, Hit = hit, Over = hit, Phase = TouchPhase.Began };
        touches.Add(touch);
        if (Locked) touch.Waits = true;
        else Engage(touch);
    }

    private void Engage(Touch touch)
    {
        var hit = touch.Hit;
        world.Selection.Touched(hit);
        Enter(touch, hit);
        touch.Pressed = Listener<IPress>(hit) ?? Listener<IRelease>(hit) ?? Listener<IClick>(hit);
        touch.MayClick = true;
        touch.Dragged = DragListener(hit);
        // Also a list around the one that was touched stands still.
        for (var node = touch.Dragged; node != null; node = DragListener(node.Parent))
            Send<IDragReady>(node, touch, static (to, t) => to.DragReady(t));
        Send<IPress>(touch.Pressed, touch, static (to, t) => to.Press(t));
    }

    public void Move(int finger, Vector2 to)
    {
        if (Find(finger) is not { } touch || touch.Position == to) return;
        touch.Delta = to - touch.Position;
        touch.Position = to;
        if (touch.Phase != TouchPhase.Began) touch.Phase = TouchPhase.Moved;
        touch.Strayed |= Vector2.Distance(touch.Start, to) >= DragDistance;
        touch.Over = Below(touch);
        if (!Locked || touch.Entered != null) Enter(touch, Locked ? null : touch.Over);
        if (touch.Dragged == null) return;
        if (!touch.IsDragging)
        {
            if (Locked || !(touch.Strayed || touch.DragsAtOnce) || Taker(touch) is not { } taker) return;
            StartDrag(touch, taker);
        }
        Send<IDrag>(touch.Dragged, touch, static (node, t) => node.Drag(t));
    }

    private static void StartDrag(Touch touch, Node taker)
    {
        (touch.IsDragging, touch.Dragged) = (true, taker);
        if (touch.Pressed != touch.Dragged)
        {
            // A list that begins to scroll takes the finger away from the button that it came down on.
            var pressed = touch.Pressed;
            (touch.Pressed, touch.MayClick) = (null, false);
            Send<IRelease>(pressed, touch, static (to, t) => to.Release(t), always: true);
        }
        Send<IDragStart>(touch.Dragged, touch, static (node, t) => node.DragStart(t));
    }

    public void Release(int finger)
    {
        if (Find(finger) is not { } touch) return;
        touch.Phase = TouchPhase.Ended;
        touch.Over = Below(touch);
        Send<IRelease>(touch.Pressed, touch, static (to, t) => to.Release(t), always: true);
        if (!Locked && touch is { MayClick: true, Pressed: not null } && Listener<IClick>(touch.Hit) is { } clicked && IsStillOn(clicked, touch))
        {
            CountClick(touch, clicked);
            Send<IClick>(clicked, touch, static (to, t) => to.Click(t));
        }
        if (touch.IsDragging && touch.Dragged.Alive()) Send<IDrop>(Listener<IDrop>(touch.Over), touch, static (to, t) => to.Drop(t));
        Finish(touch);
    }

    // Or it has slipped off, and nothing has come over what it pressed.
    private bool IsStillOn(Node clicked, Touch touch) =>
        Listener<IClick>(touch.Over) == clicked || Vector2.Distance(touch.Start, touch.Position) <= TapDistance && world.Scene.Hit(touch.Start, touch.Hit) == touch.Hit;

    public void Cancel(int finger)
    {
        if (Find(finger) is not { } touch) return;
        touch.Phase = TouchPhase.Cancelled;
        Send<IRelease>(touch.Pressed, touch, static (to, t) => to.Release(t), always: true);
        Finish(touch);
    }

    public void Wheel(Vector2 at, Vector2 notches)
    {
        if (!Locked) Send<IWheel>(Listener<IWheel>(world.Scene.Hit(at)), new Touch { Position = at, Delta = notches }, static (to, t) => to.Wheel(t.Delta));
    }

    /// <summary>What was pressed is let go without a click, and no list scrolls with this finger any more.</summary>
    public void Take(Touch touch)
    {
        var (pressed, dragged) = (touch.Pressed, touch.IsDragging ? touch.Dragged : null);
        (touch.IsTaken, touch.Pressed, touch.MayClick, touch.Dragged, touch.IsDragging) = (true, null, false, null, false);
        Send<IRelease>(pressed, touch, static (to, t) => to.Release(t), always: true);
        Send<IDragEnd>(dragged, touch, static (to, t) => to.DragEnd(t), always: true);
    }

    /// <summary>Between two frames: the next one still lists the touches as cancelled.</summary>
    public void CancelAll()
    {
        foreach (var touch in touches)
        {
            if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled) continue;
            Cancel(touch.Finger);
            touch.CancelledBetweenFrames = true;
        }
    }

    private void Finish(Touch touch)
    {
        if (touch.IsDragging) Send<IDragEnd>(touch.Dragged, touch, static (to, t) => to.DragEnd(t), always: true);
        touch.IsDragging = false;
        Enter(touch, null);
    }

    // Entering tells the new object and leaving the old one, each by its nearest listener.
    private void Enter(Touch touch, Node? over)
    {
        var listener = Listener<IEnter>(over) ?? Listener<ILeave>(over);
        if (listener == touch.Entered) return;
        var left = touch.Entered;
        touch.Entered = listener;
        Send<ILeave>(left, touch, static (to, t) => to.Leave(t), always: true);
        Send<IEnter>(listener, touch, static (to, t) => to.Enter(t));
    }

    private void CountClick(Touch touch, Node clicked)
    {
        bool again = lastClick.Node == clicked && world.Clock.Real - lastClick.Time < DoubleClickTime;
        touch.ClickCount = again ? lastClick.Count + 1 : 1;
        lastClick = (clicked, world.Clock.Real, touch.ClickCount);
    }

    public bool CameDownNow(int finger) => Find(finger) is { Phase: TouchPhase.Began };

    private Touch? Find(int finger)
    {
        foreach (var touch in touches)
            if (touch.Finger == finger && touch.Phase is not (TouchPhase.Ended or TouchPhase.Cancelled))
                return touch;
        return null;
    }

    private Node? Below(Touch touch) => world.Scene.Hit(touch.Position, resting: touch.Strayed ? null : touch.Hit);

    private static Node? DragListener(Node? node) => Listener<IDragStart>(node) ?? Listener<IDrag>(node) ?? Listener<IDragEnd>(node);

    // The first of the dragged object and those above it that wants a drag in this direction. As long as none does, it may still become a tap.
    private static Node? Taker(Touch touch)
    {
        for (var node = touch.Dragged; node != null; node = DragListener(node.Parent))
            if (node.Get<IDragChoice>() is not { } choice || choice.Takes(touch))
                return node;
        return null;
    }

    private static Node? Listener<T>(Node? node) where T : class
    {
        for (; node != null; node = node.Parent)
            foreach (var component in node.Components)
                if (component is T && component.IsOn)
                    return node;
        return null;
    }

    private static void Send<T>(Node? node, Touch touch, Action<T, Touch> say, bool always = false) where T : class
    {
        if (node == null) return;
        for (int i = 0; i < node.Components.Count; i++)
        {
            var component = node.Components[i];
            if (component is not T listener || component.Gone || (!component.IsOn && !always)) continue;
            try { say(listener, touch); }
            catch (Exception problem) { Log.Problem(problem, $"{typeof(T).Name} of {component}"); }
        }
    }
}
