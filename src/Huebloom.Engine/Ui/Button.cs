using System.Numerics;

namespace Huebloom.Engine;

/// <summary>A button: it gives way under the finger like something soft, and springs back when it is let go.</summary>
public class Button : Selectable, IClick
{
    private static readonly Vector2 Flat = new(1.05f, 0.9f);

    private Tween? squash;

    public event Action? Clicked;

    /// <summary>The method of the screen that a click calls.</summary>
    public Handler? Click { get; set; }

    /// <summary>Switched off, the button keeps its shape under the finger. Things as large as half the screen always do.</summary>
    public bool Soft { get; set; } = true;

    /// <summary>A thing of a game: it answers as soon as a finger comes down, also one that wipes on. What leads elsewhere waits until it is lifted.</summary>
    public bool AtOnce { get; set; }

    void IClick.Click(Touch touch)
    {
        if (Interactable && !AtOnce) OnClick();
    }

    protected override void OnSubmit()
    {
        Squash(Flat, 0.05f, Ease.OutQuad).WhenDone(Released);
        OnClick();
    }

    /// <summary>A click, or Enter on the focused button.</summary>
    protected virtual void OnClick()
    {
        Listeners.Call(Clicked, static each => ((Action)each)());
        Click?.Call();
    }

    protected override void Pressed()
    {
        Squash(Flat, 0.06f, Ease.OutQuad);
        if (AtOnce) OnClick();
    }

    protected override void Released() => Squash(Vector2.One, 0.4f, Ease.OutElastic);

    protected internal override void OnDisable()
    {
        squash?.Stop();
        Node.Squash = Vector2.One;
    }

    private Tween Squash(Vector2 to, float seconds, Ease ease)
    {
        squash?.Stop();
        var size = Node.Size;
        if (!Soft || size.X > Canvas.Width / 2 || size.Y > Canvas.Height / 2) to = Vector2.One;
        var from = Node.Squash;
        return squash = Tween.Value(0, 1, seconds, t => Node.Squash = t == 1 ? to : Vector2.Lerp(from, to, t)).Ease(ease);
    }
}
