using Huebloom.Engine;

namespace Huebloom;

/// <summary>Where a wheel of the car touches the road: water splashes when it drives through a puddle.</summary>
public sealed class CarWheel : Component, IEachFrame
{
    /// <summary>Of both wheels, one after the other.</summary>
    public Clip? Splash;

    [Part("Car")] private CarController car = null!;
    [Part("Ground")] private UVScrollingBackground road = null!;
    private bool isWet;

    public void EachFrame()
    {
        bool wasWet = isWet;
        isWet = road.Way > 0 && !car.isTransitioning && road.IsWet(car.currentLane, Node.ScreenPosition.X);
        if (!isWet || wasWet) return;
        ParticleSpawner.Spawn("puddle_splash", Node);
        AudioManager.PlayAgain(Splash);
    }
}
