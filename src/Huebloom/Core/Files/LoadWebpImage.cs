using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>Shows a photo that lies as a WebP file among the resources; everything drawn is an SVG instead.</summary>
public sealed class LoadWebpImage : Component
{
    [Part(".")] private RawImage image = null!;

    /// <summary>The photo's path below the resources, without extension.</summary>
    public string AssignBytesFile = "";

    protected override void OnEnable() => image.Made ??= BytesToTexture(AssignBytesFile);

    protected override void OnDestroy()
    {
        image.Made?.Dispose();
        image.Made = null;
    }

    /// <summary>None when there is no such photo, or when it is broken.</summary>
    public static SKImage? BytesToTexture(string PathForLoad)
    {
        if (World.Content.Find("resources/" + PathForLoad, ".webp") is { } file && SKImage.FromEncodedData(file) is { } photo) return photo;
        Log.Once($"There is no photo resources/{PathForLoad}.webp");
        return null;
    }
}
