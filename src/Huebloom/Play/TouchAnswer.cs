using Huebloom.Engine;

namespace Huebloom;

/// <summary>On home, games and what a family sees first. Who slaps beside everything is answered, too: a finger that finds nothing leaves a few sparkles, and Pipkin giggles when it was he.</summary>
public sealed class TouchAnswer : Component, IEachFrame
{
    void IEachFrame.EachFrame()
    {
        var touches = World.Input.Touches;
        for (int i = 0; i < touches.Count; i++)
            if (touches[i].Phase == TouchPhase.Began && IsInVain(touches[i]) && StackManager.Instance.IsInFront(Node))
                Answer(touches[i]);
    }

    /// <summary>Neither a control nor anything on the board of a game hears of it.</summary>
    private static bool IsInVain(Touch touch) =>
        !touch.IsTaken && touch.Hit?.GetAbove<IPress>() == null && Shape.Reached(touch.Position)?.Node.GetAbove<OneFinger>() == null;

    private void Answer(Touch touch)
    {
        ParticleSpawner.Spawn("touch_sparkles", Node).ScreenPosition = touch.Position;
        if (GamePlay_Lion.Instance is { } pipkin && pipkin.IsAt(touch.Position)) pipkin.Tickle();
    }
}
