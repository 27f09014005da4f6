using Huebloom.Engine;

namespace Huebloom;

/// <summary>One layer of the garden's lawn, which is far too wide for one picture. Only the pieces that the window touches are there.</summary>
public sealed class LandPieces : Component, IEachFrame
{
    private const float Width = 1040, Overlap = 2, Height = 900;

    private readonly List<Image> pieces = [];
    private BackGroundMoving garden = null!;

    /// <summary>Its name in the drawings "places/garden_1", "places/garden_2" ...</summary>
    public string Layer { get; set; } = "";

    protected override void OnCreate()
    {
        garden = Node.GetAbove<BackGroundMoving>()!;
        while (pieces.Count * Width < garden.Content.Size.X) pieces.Add(Lay($"places/garden_{pieces.Count + 1}/{Layer}", pieces.Count * Width));
        EachFrame();
    }

    public void EachFrame()
    {
        var (from, to) = garden.View;
        foreach (var piece in pieces)
        {
            float left = piece.Node.X - from, right = left + Width + Overlap, ahead = (to - from) / 2;
            piece.Node.Active = right > 0 && left < to - from;
            // Painted by another thread before it comes into sight.
            if (!piece.Node.Active && right > -ahead && left < to - from + ahead) piece.Prepare();
        }
    }

    private Image Lay(string picture, float x)
    {
        var node = new Node(Layer) { AnchorMin = new(0, 0.5f), AnchorMax = new(0, 0.5f), Pivot = new(0, 0.5f), TakesTouches = false };
        var image = new Image { Picture = World.Pictures.Get(picture) };
        node.Add(image);
        node.SetParent(Node);
        (node.Size, node.X) = (new(Width + Overlap, Height), x);
        return image;
    }
}
