using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>Opens photos, which lie as WebP files among the resources; everything drawn is an SVG instead.</summary>
public static class WebPController
{
    /// <summary>None when there is no such photo, or when it is broken.</summary>
    public static SKImage? BytesToTexture(string PathForLoad)
    {
        if (getTExtassetFromPath(PathForLoad) is { } file && SKImage.FromEncodedData(file) is { } photo) return photo;
        Log.Once($"There is no photo resources/{PathForLoad}.webp");
        return null;
    }

    /// <summary>The photo's file, by its path below the resources without extension.</summary>
    public static string? getTExtassetFromPath(string PathForLoad) => World.Current.Content.Find("resources/" + PathForLoad, ".webp");
}
