/*
 * Hands what a finger or the selection does to an object on to a handler that is set from outside.
 * Each sealed class implements one engine interface, so an object reacts only to the events whose
 * components it carries. The touch travels along as the argument, and with no handler set the
 * event passes without effect.
 */
namespace Huebloom.Engine;

/// <summary>Calls a method of the screen when a finger does something to this object: <c>&lt;OnPress call="OnPointerDown"/&gt;</c>.</summary>
public abstract class TouchCall : Component
{
    public Handler? Call { get; set; }
}

public sealed class OnEnter : TouchCall, IEnter { void IEnter.Enter(Touch touch) => Call?.Call(touch); }

public sealed class OnLeave : TouchCall, ILeave { void ILeave.Leave(Touch touch) => Call?.Call(touch); }

public sealed class OnPress : TouchCall, IPress { void IPress.Press(Touch touch) => Call?.Call(touch); }

public sealed class OnRelease : TouchCall, IRelease { void IRelease.Release(Touch touch) => Call?.Call(touch); }

public sealed class OnClick : TouchCall, IClick { void IClick.Click(Touch touch) => Call?.Call(touch); }

public sealed class OnDragStart : TouchCall, IDragStart { void IDragStart.DragStart(Touch touch) => Call?.Call(touch); }

public sealed class OnDrag : TouchCall, IDrag { void IDrag.Drag(Touch touch) => Call?.Call(touch); }

public sealed class OnDragEnd : TouchCall, IDragEnd { void IDragEnd.DragEnd(Touch touch) => Call?.Call(touch); }

public sealed class OnDrop : TouchCall, IDrop { void IDrop.Drop(Touch touch) => Call?.Call(touch); }

/// <summary>
/// Selecting has no touch to hand over, so the handler is called without an argument, as it is for
/// submitting.
/// </summary>
public sealed class OnSelect : TouchCall, ISelected { void ISelected.Selected() => Call?.Call(); }

public sealed class OnSubmit : TouchCall, ISubmit { void ISubmit.Submitted() => Call?.Call(); }
