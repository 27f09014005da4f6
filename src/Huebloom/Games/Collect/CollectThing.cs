using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A thing that the child looks for by its colour. It hangs in its place on the board, until it is carried into the basket.</summary>
public sealed class CollectThing : Component
{
    [Part("Img-Obj")] public Image Picture = null!;
    [Part(".")] private Shape shape = null!;

    public string Colour { get; private set; } = "";

    /// <summary>The child has touched it or put it into the basket, or its board is done: it isn't touched any more.</summary>
    public bool IsFound
    {
        get;
        set
        {
            field = value;
            shape.Enabled = !value;
        }
    }

    /// <summary>Where it belongs on the board.</summary>
    public Node Place { get; private set; } = null!;

    protected override void OnCreate()
    {
        Place = Node.Parent!;
        shape.Enabled = Picture.Node.Active = false;
    }

    public void Become(ColouredThing thing)
    {
        Colour = thing.Colour;
        Picture.Picture = thing.Picture;
        Picture.TakeNaturalSize();
    }

    public void Appear()
    {
        shape.Enabled = Picture.Node.Active = true;
        Node.Play("intro");
    }

    /// <summary>Back from the basket into a place on the board, with a little jump.</summary>
    public void ComeBack(Node to)
    {
        Node.SetParent(Place = to, keepScreenPlace: true);
        Node.MoveTo(Vector2.Zero, 0.5f);
        Node.ScaleTo(1.2f, 0.35f).WhenDone(() => Node.ScaleTo(1, 0.2f).Ease(Ease.Linear));
    }
}
