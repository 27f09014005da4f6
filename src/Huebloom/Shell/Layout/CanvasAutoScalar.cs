using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Makes the canvas higher on windows that are narrower than the layout, so that nothing is cut off.</summary>
public sealed class CanvasAutoScalar : Component, IEachFrame
{
    private const float screenDefaultAspect = 1.775f;
    private static readonly Registered<CanvasAutoScalar> registered = new();

    /// <summary>The height that screens can count on.</summary>
    public static readonly Shared<float> currentCanvasScalerHeight = new(Canvas.Height);

    [Part(".")] public Canvas _canvasScaler = null!;

    public static CanvasAutoScalar? Instance => registered.Value;

    /// <summary>The shape of the picture: that of the window, less the bars beside it.</summary>
    public float screenAspect { get; private set; } = screenDefaultAspect;

    protected override void OnCreate()
    {
        registered.Register(this);
        UpdateCanvasScale();
    }

    public void EachFrame()
    {
        if (Surroundings.Present is { FixedCanvas: true }) ResetToDefaultPosition();
        else UpdateCanvasScale();
    }

    public void UpdateCanvasScale()
    {
        var picture = World.Root.Size;
        screenAspect = picture.X / picture.Y;
        Apply(screenAspect < screenDefaultAspect ? Canvas.Width / screenAspect : Canvas.Height);
    }

    /// <summary>Back to 1136 x 640, for screens that need just that.</summary>
    public void ResetToDefaultPosition() => Apply(Canvas.Height);

    private void Apply(float height)
    {
        if (currentCanvasScalerHeight == height && _canvasScaler.Reference.Y == height) return;
        _canvasScaler.Reference = new Vector2(Canvas.Width, height);
        currentCanvasScalerHeight.Value = height;
    }
}
