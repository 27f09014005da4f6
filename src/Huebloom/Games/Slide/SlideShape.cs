using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A coloured shape with a face on the lower board. The child carries it to its silhouette, where it stays.</summary>
public sealed class SlideShape : Component
{
    private enum Look { Calm = 1, Glad, Sad }

    [Part] public Image Image = null!;
    private Node row = null!;
    private Vector2 home;

    public ShapeInfo Info { get; private set; } = new("", "");

    public bool IsPlaced { get; private set; }

    protected override void OnCreate() => (row, home) = (Node.Parent!, Node.Position);

    /// <summary>Lies on the lower board again, too small to be seen.</summary>
    public void PutBack()
    {
        IsPlaced = false;
        World.Tweens.Stop(Node);
        Node.SetParent(row);
        (Node.Position, Node.Scale, Node.Order, Image.Node.Scale) = (home, Vector2.One, null, Vector2.Zero);
        Node.Get<Shape>()!.Enabled = true;
    }

    public void Become(ShapeInfo info)
    {
        Info = info;
        Show(Look.Calm);
    }

    public void Appear() => Image.Node.Play("Intro-HighLight");

    public void BeSad()
    {
        Show(Look.Sad);
        Image.Node.Play("Sad");
    }

    private void CalmDown()
    {
        if (!IsPlaced) Show(Look.Calm);
    }

    /// <summary>Glides into its silhouette and is at home there.</summary>
    public void Settle(SlidePlace place)
    {
        IsPlaced = true;
        Node.Get<Shape>()!.Enabled = false;
        World.Tweens.Stop(Node);
        Node.SetParent(place.Node, keepScreenPlace: true);
        Node.ScaleTo(1, 0.2f);
        Node.MoveTo(Vector2.Zero, 0.2f).Ease(Ease.Linear).WhenDone(() =>
        {
            Show(Look.Glad);
            Image.Node.Play("Happy");
            place.Fill();
        });
    }

    private void Show(Look look)
    {
        Image.Picture = World.Pictures.Get($"Textures/WaterSlide/{Info.ShapeName}_{Info.ShapeColor}_{(int)look}");
        Image.TakeNaturalSize();
    }
}
