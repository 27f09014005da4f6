using Huebloom.Engine;

namespace Huebloom;

/// <summary>For makers who try pictures in a screen: its button leads from one to the next, each in its own size.</summary>
public sealed class AnimateTest : Component
{
    [Part] private Image shape = null!;
    public Picture[] shapesImages = [];
    private int currentIndex;

    private void OnChangeImageButtonPressed()
    {
        if (shapesImages.Length == 0) return;
        currentIndex = (currentIndex + 1) % shapesImages.Length;
        shape.Picture = shapesImages[currentIndex];
        shape.TakeNaturalSize();
    }
}

/// <summary>For makers who wonder when an object comes and goes: the log tells it.</summary>
public sealed class Test : Component
{
    protected override void OnEnable() => Log.Info($"{Node.Path} is shown");

    protected override void OnDisable() => Log.Info($"{Node.Path} is hidden");
}
