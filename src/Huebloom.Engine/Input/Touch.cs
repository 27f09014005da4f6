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

    /// <summary>How far it moved since the last event.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>1 for a single click, 2 for the second one soon after it.</summary>
    public int ClickCount { get; internal set; }

    /// <summary>What lay under the finger when it came down, or none.</summary>
    public Node? Hit { get; internal init; }

    /// <summary>What lies under the finger now, or none.</summary>
    public Node? Over { get; internal set; }

    public bool IsDragging { get; internal set; }

    internal Node? Pressed { get; set; }
    internal Node? Dragged { get; set; }
    internal Node? Entered { get; set; }
    internal bool MayClick { get; set; }
}

// What play objects and controls hear of a finger. Events go to the object hit, or its nearest parent that listens.
// Touching: enter, press. Lifting: release, click, drop, end of drag, leave. Hovering is not touching.
public interface IEnter { void Enter(Touch touch); }

public interface ILeave { void Leave(Touch touch); }

public interface IPress { void Press(Touch touch); }

/// <summary>Always reaches the object that was pressed, whatever is locked, hidden or disabled meanwhile.</summary>
public interface IRelease { void Release(Touch touch); }

public interface IClick { void Click(Touch touch); }

public interface IDragStart { void DragStart(Touch touch); }

public interface IDrag { void Drag(Touch touch); }

/// <summary>Always reaches the object that was dragged, also when the touch was cancelled.</summary>
public interface IDragEnd { void DragEnd(Touch touch); }

/// <summary>Something was let go over this object; <see cref="Touch.Hit"/> says what was taken up.</summary>
public interface IDrop { void Drop(Touch touch); }
