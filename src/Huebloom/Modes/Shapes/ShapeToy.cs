using Huebloom.Engine;

namespace Huebloom;

/// <summary>A thing with a face that lies below the board and belongs on one of its silhouettes.</summary>
public sealed class ShapeToy : Component
{
    [Part("Img-ObjParent")] private Animator body = null!;
    [Part("Img-Obj")] private Image picture = null!;
    [Part("AnimaSmiley")] private Node smiley = null!;
    [Part("Expression_Animation")] public Face Face = null!;

    /// <summary>The picture's object is named after the shape.</summary>
    public string ShapeName => picture.Node.Name;

    public Image Image => picture;

    public bool IsPlaced { get; private set; }

    /// <summary>Shows up as this shape, still without a face. Before that it can't be touched.</summary>
    public void Appear(string shapeName)
    {
        picture.Picture = World.Pictures.Get("Textures/MatchObj/OrignalImage/" + shapeName);
        picture.TakeNaturalSize();
        picture.Node.Name = shapeName;
        Face.Of = "objects/action/Face_" + shapeName;
        Node.Active = true;
        body.Trigger("Intro-HighLight");
    }

    public void ShowFace() => smiley.Active = true;

    /// <summary>What the body does and the face shows.</summary>
    public void Feel(string move, string feeling)
    {
        body.Trigger(move);
        Face.Show(feeling);
    }

    /// <summary>Lies in its silhouette from now on.</summary>
    public void Settle(Node silhouette)
    {
        IsPlaced = true;
        Node.Get<Shape>()?.Enabled = false;
        World.Tweens.Stop(Node);
        Node.SetParent(silhouette, keepScreenPlace: true);
    }
}
