using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// On every screen for children: who slaps beside everything is answered, too. A finger that finds nothing leaves a few
/// sparkles, and Pipkin giggles when it was he.
/// </summary>
public sealed class TouchAnswer : Component, IEachFrame
{
    void IEachFrame.EachFrame()
    {
        var touches = World.Input.Touches;
        for (int i = 0; i < touches.Count; i++)
            if (touches[i].Phase == TouchPhase.Began && IsInVain(touches[i]) && StackManager.Instance.IsInFront(Node))
                Answer(touches[i]);
    }

    /// <summary>For a control that has nothing to do just now.</summary>
    public static void Sparkle(Node on, Touch touch) => ParticleSpawner.Spawn("touch_sparkles", on).ScreenPosition = touch.Position;

    /// <summary>It has neither pressed a control nor begun anything on the board of a game.</summary>
    public static bool IsInVain(Touch touch) => !touch.IsTaken && touch.Hit?.GetAbove<IPress>() is null or Selectable { Interactable: false, IsPressed: false };

    private void Answer(Touch touch)
    {
        Sparkle(Node, touch);
        if (GamePlay_Lion.Instance is { } pipkin && pipkin.IsAt(touch.Position)) pipkin.Tickle();
    }
}
