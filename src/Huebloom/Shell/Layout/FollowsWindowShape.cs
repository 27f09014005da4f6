using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Something about an object that is chosen by the shape of the window, again whenever that changes.</summary>
public abstract class FollowsWindowShape : Component
{
    private const float FullSizeAspect = 1.6f;

    protected static ScreenType Shape => ResolutionDetector.Instance.screenType;

    /// <summary>In tall windows things that should keep their part of the width shrink with it.</summary>
    protected static Vector2 ScaleOfTall => new(ResolutionDetector.Instance.AspectRatio / FullSizeAspect);

    public abstract void UpdateResolution();

    protected override void OnEnable()
    {
        Hear(ResolutionDetector.OnResolutionChangedEvent, OnResolution);
        UpdateResolution();
    }

    private void OnResolution(Vector2 window) => UpdateResolution();
}
