using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Keeps a picture just large enough to cover its canvas, whatever the window's shape.</summary>
public sealed class FillImageCover : Component, ILayout
{
    [Part(".")] public INaturalSize image = null!;

    /// <summary>On most windows the picture keeps its own size, which is drawn fastest; what is too much lies outside.</summary>
    public bool NeverSmaller;

    private (Vector2 Picture, Vector2 Room) fitted;

    protected override void OnCreate() => (Node.AnchorMin, Node.AnchorMax, Node.Pivot) = (new(0.5f), new(0.5f), new(0.5f));

    public bool Arrange()
    {
        if (image.NaturalSize is not { } picture || Node.GetAbove<Canvas>() is not { } canvas) return false;
        var room = canvas.Node.Size;
        if (fitted == (picture, room)) return false;
        fitted = (picture, room);
        float scale = Math.Max(room.X / picture.X, room.Y / picture.Y);
        if (NeverSmaller) scale = Math.Max(1, scale);
        Node.SizeDelta = picture * scale;
        Node.Position = Vector2.Zero;
        return true;
    }
}
