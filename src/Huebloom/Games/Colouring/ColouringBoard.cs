using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>The board with the drawing, and three stars that count the finished ones before the next board comes.</summary>
public sealed class ColouringBoard : Component
{
    private const string Sheet = "Prefabs/GameplayPrefab/FillTheColor/Drawing";

    [Part(".")] public SlidingBoard Slider = null!;
    [Part] private Node Drawings = null!;
    [Part("Dots")] private Node dots = null!;

    /// <summary>The drawing that lies there now.</summary>
    public PaintPaper Drawing { get; private set; } = null!;

    /// <summary>The next drawing is made ready, still hidden.</summary>
    /// <param name="name">That of its picture.</param>
    public void TakeDrawing(string name, SKColor ink)
    {
        Drawing = Template.Create(Sheet, Drawings)!.Get<PaintPaper>()!;
        Drawing.Ink = ink;
        Drawing.Picture = World.Pictures.Get($"objects/fill/{name}");
        var (room, size) = (Drawings.Size, Drawing.NaturalSize ?? Vector2.One);
        Drawing.Node.Size = size * Math.Min(room.X / size.X, room.Y / size.Y);
        Drawing.Prepare();
    }

    public void ShowDots(int count)
    {
        for (int i = 0; i < dots.Children.Count; i++) dots.Children[i].Child("Image")!.Active = i < count;
    }
}
