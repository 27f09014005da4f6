using Huebloom.Engine;

namespace Huebloom;

/// <summary>Steers the car: it comes to the finger, lane by lane, and goes where a swipe leads, up or down.</summary>
public sealed class CarInputManager : Component, IEachFrame
{
    /// <summary>How far a finger moves up or down for a swipe, and how many seconds it may take.</summary>
    public float minSwipeDistance = 50, maxSwipeTime = 0.5f;

    /// <summary>Seconds after which a finger to which the car has come doesn't send it away again: a slow hand sinks.</summary>
    private const double QuickSwipe = 0.5;

    [Part("Car")] private CarController carController = null!;
    [Part("Mode_Car")] private Mode_Car game = null!;

    /// <summary>The finger that came last: a hand that only rests on the road gives way to it.</summary>
    private Touch? finger;

    private double touchStartTime;

    /// <summary>The finger came down where the car was.</summary>
    private bool isTaken;

    /// <summary>Where the car was last before it set off.</summary>
    private int laneBefore;

    public void OnPointerDown(Touch touch)
    {
        (finger, touchStartTime, laneBefore) = (touch, World.Clock.Real, carController.currentLane);
        isTaken = touch.Hit?.Index == laneBefore;
        if (isTaken) TouchAnswer.Sparkle(game.Node, touch);
    }

    public void OnPointerUp(Touch touch)
    {
        if (touch != finger) return;
        finger = null;
        float way = touch.Position.Y - touch.Start.Y;
        double seconds = World.Clock.Real - touchStartTime;
        bool isSwipe = Math.Abs(way) >= minSwipeDistance && seconds <= maxSwipeTime;
        if (!isSwipe || game.isLevelComplete || touch.Phase == TouchPhase.Cancelled) return;
        // A quick swipe may begin on another lane, to which the car has just set off, and end further than the car has come.
        int lane = touch.Over?.Parent == Node ? touch.Over.Index : carController.currentLane;
        if (carController.isTransitioning) carController.TurnTo(way > 0 ? Math.Min(laneBefore - 1, lane) : Math.Max(laneBefore + 1, lane));
        else if (touch.Over == touch.Hit && (isTaken || seconds <= QuickSwipe)) carController.TurnTo(carController.currentLane - Math.Sign(way));
    }

    public void EachFrame()
    {
        if (finger?.Over is not { } lane || lane.Parent != Node || game.isLevelComplete) return;
        if (!carController.isTransitioning) laneBefore = carController.currentLane;
        if (lane.Index < carController.currentLane) carController.MoveUp();
        else if (lane.Index > carController.currentLane) carController.MoveDown();
    }
}
