using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Makes a picture just large enough to cover its canvas, whatever the window's shape.</summary>
public sealed class FillImageCover : Component, IResized
{
    [Part(".")] public INaturalSize image = null!;

    /// <summary>On most windows the picture keeps its own size, which is drawn fastest; what is too much lies outside.</summary>
    public bool NeverSmaller;

    protected override void OnCreate() => (Node.AnchorMin, Node.AnchorMax, Node.Pivot) = (new(0.5f), new(0.5f), new(0.5f));

    protected override void OnStart() => FitImageCover();

    public void Resized() => FitImageCover();

    public static void RefreshAllFillImageCovers()
    {
        foreach (var cover in World.Root.AllBelow<FillImageCover>(hiddenToo: false)) cover.FitImageCover();
    }

    public void FitImageCover()
    {
        if (image.NaturalSize is not { } picture || Node.GetAbove<Canvas>() is not { } canvas) return;
        var room = canvas.Node.Size;
        float scale = Math.Max(room.X / picture.X, room.Y / picture.Y);
        if (NeverSmaller) scale = Math.Max(1, scale);
        Node.SizeDelta = picture * scale;
        Node.Position = Vector2.Zero;
    }
}
