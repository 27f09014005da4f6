using Huebloom.Engine;

namespace Huebloom;

/// <summary>Steers the car: it goes one lane towards the lane that the child touches, or where the child swipes, up or down.</summary>
public sealed class CarInputManager : Component
{
    private const float minSwipeDistance = 50, maxSwipeTime = 0.5f;

    [Part("Car")] private CarController carController = null!;
    [Part("Mode_Car")] private Mode_Car game = null!;
    private readonly Dictionary<int, double> touchStartTime = [];

    public void OnPointerDown(Touch touch)
    {
        touchStartTime[touch.Finger] = World.Clock.Real;
        if (game.isLevelComplete) return;
        int lane = touch.Hit!.Index;
        if (lane < carController.currentLane) carController.MoveUp();
        else if (lane > carController.currentLane) carController.MoveDown();
    }

    public void OnPointerUp(Touch touch)
    {
        float way = touch.Position.Y - touch.Start.Y;
        bool isSwipe = Math.Abs(way) >= minSwipeDistance && World.Clock.Real - touchStartTime.GetValueOrDefault(touch.Finger) <= maxSwipeTime;
        if (!isSwipe || game.isLevelComplete || touch.Phase == TouchPhase.Cancelled) return;
        if (way > 0) carController.MoveUp();
        else carController.MoveDown();
    }
}
