using System.Numerics;

namespace Huebloom.Engine;

public enum TouchPhase { Began, Moved, Held, Ended, Cancelled }

/// <summary>One finger on the screen, or the mouse with its button down (finger 0). Places are those of the screen, as of <see cref="Node.ScreenPosition"/>.</summary>
public sealed class Touch
{
    /// <summary>The finger's number, from 0; -1 is none.</summary>
    public int Finger { get; internal init; }

    public TouchPhase Phase { get; internal set; }
    public Vector2 Start { get; internal init; }
    public Vector2 Position { get; internal set; }

    /// <summary>Where it was in the frame before; at first where it came down.</summary>
    public Vector2 Before { get; internal set; }

    /// <summary>How far it moved since the last event.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>1 for a single click, 2 for the second one soon after it.</summary>
    public int ClickCount { get; internal set; }

    /// <summary>What lay under the finger when it came down, or none.</summary>
    public Node? Hit { get; internal init; }

    /// <summary>What lies under the finger now, or none.</summary>
    public Node? Over { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>The game follows this finger itself, from <see cref="Input.Take"/> to <see cref="Input.Free"/>.</summary>
    public bool IsTaken { get; internal set; }

    internal Node? Pressed { get; set; }
    internal Node? Dragged { get; set; }
    internal Node? Entered { get; set; }
    internal bool MayClick { get; set; }
    internal bool CancelledBetweenFrames { get; set; }

    /// <summary>It has left the place where it came down by more than a finger trembles.</summary>
    internal bool Strayed { get; set; }

    /// <summary>It came down while touches were locked, and nothing has heard of it yet.</summary>
    internal bool Waits { get; set; }

    /// <summary>Set by what is pulled, such as a slider's handle: a drag begins with the first movement.</summary>
    internal bool DragsAtOnce { get; set; }
}

// What play objects and controls hear of a finger. Events go to the object hit, or its nearest parent that listens.
// Touching: enter, press. Lifting: release, click, drop, end of drag, leave. Hovering is not touching.
public interface IEnter { void Enter(Touch touch); }

public interface ILeave { void Leave(Touch touch); }

public interface IPress { void Press(Touch touch); }

/// <summary>Always reaches the object that was pressed, whatever is locked, hidden or disabled meanwhile; a list that begins to scroll lets it go at once.</summary>
public interface IRelease { void Release(Touch touch); }

public interface IClick { void Click(Touch touch); }

/// <summary>A finger came down that may become a drag.</summary>
public interface IDragReady { void DragReady(Touch touch); }

/// <summary>Leaves drags in other directions to the objects above, as a list in a row of lists does.</summary>
public interface IDragChoice { bool Takes(Touch touch); }

public interface IDragStart { void DragStart(Touch touch); }

public interface IDrag { void Drag(Touch touch); }

/// <summary>Always reaches the object that was dragged, also when the touch was cancelled.</summary>
public interface IDragEnd { void DragEnd(Touch touch); }

/// <summary>Something was let go over this object; <see cref="Touch.Hit"/> says what was taken up.</summary>
public interface IDrop { void Drop(Touch touch); }

/// <summary>The mouse wheel was turned over this object: notches to the right and up.</summary>
public interface IWheel { void Wheel(Vector2 notches); }
